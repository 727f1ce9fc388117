import { chevronForward } from 'ionicons/icons';
import { useState } from 'react';
import { requestUrl } from '~/core/backend/client';
import { rowsOf } from '~/core/backend/reply';
import { inDong } from '~/core/format/numbers';
import { AppLink } from '~/core/screen/AppLink';
import { useVisit } from '~/core/screen/frame';
import { back, link } from '~/core/screen/navigation';
import { Rows } from '~/core/screen/Rows';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { usePagedList } from '~/core/screen/usePagedList';
import { NETWORK_CALM } from '~/core/texts';
import { ShipperHomeButton } from '~/core/widgets/badges';
import { Icon } from '~/core/widgets/Icon';
import { PagedRows } from '~/core/widgets/PagedRows';
import type { Count } from '~/marketplace/notices/count';
import { OrderSection } from '~/marketplace/orders/OrderCard';
import './reports.css';

/** A delivery with which the courier also did repairs. */
export interface ServiceHistoryRow {
  banhang_id: Count;
  ten?: string;
  ngaygiaohang: string;
  sodichvu: Count;
  doanhthu: Count;
}

const ROUTE = '/shipperhistoryservice';

export default function ShipperHistoryServicePage() {
  // Whoever comes back from a delivery finds the place that they left.
  const { entry, start } = useVisit(ROUTE);
  const id = useSignedInId('shipper');
  const dialogs = useDialogs();
  const [income, setIncome] = useState<{ start: number; total?: Count }>({ start: -1 });

  const list = usePagedList<ServiceHistoryRow>({
    key: entry && id ? `${id} ${start}` : null,
    revision: entry,
    size: 20,
    covered: true,
    async load(page) {
      const reply = await requestUrl<ServiceHistoryRow[], { total: Count; thunhap: Count }>(
        'history-order-services-shipper.php',
        'post',
        { shipper_id: id, ...page },
      );
      const items = rowsOf(reply);
      // Each page tells the income of all. One of an earlier visit may come late.
      setIncome((known) => (known.start > start ? known : { start, total: reply.thunhap ?? 0 }));
      return { items, total: reply.total };
    },
    idOf: ({ banhang_id }) => banhang_id,
    failed: () => void dialogs.message(NETWORK_CALM, 'Thông Báo'),
  });

  const isKnown = income.start === start;
  return (
    <Screen
      title="Lịch sử dịch vụ"
      back={() => back('/shipperhome', { linknavigate: 'shipperhistoryservice' })}
      end={<ShipperHomeButton />}
      header={
        <p className="row wraps history-sums">
          <span className="grow">
            Dịch vụ: <strong>{isKnown && list.items.length}</strong>
          </span>
          <span>
            Thu nhập: <strong className="price">{isKnown && inDong(income.total)}</strong>
          </span>
        </p>
      }
    >
      <PagedRows list={list}>
        <OrderSection title="Lịch sử dịch vụ">
          <Rows items={list.items} keyOf={({ banhang_id }) => banhang_id} draw={drawOrder} />
        </OrderSection>
      </PagedRows>
    </Screen>
  );
}

const drawOrder = ({ banhang_id, ten, ngaygiaohang, sodichvu, doanhthu }: ServiceHistoryRow) => (
  <AppLink to={link('/shipperoderdetailinforeport', { banhang_id })} className="plain row history-row">
    <span className="grow">
      <strong>#{ten?.toUpperCase()}</strong>
      <span className="muted">{ngaygiaohang}</span>
      <span>{sodichvu} Dịch vụ</span>
      <span className="price">{inDong(doanhthu)}</span>
    </span>
    <Icon icon={chevronForward} className="muted" />
  </AppLink>
);
