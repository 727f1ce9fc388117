import { personOutline, receiptOutline } from 'ionicons/icons';
import { useRef } from 'react';
import { uploaded } from '~/core/backend/pictures';
import { Refused } from '~/core/backend/reply';
import { inDong } from '~/core/format/numbers';
import { useDialogs } from '~/core/screen/useDialogs';
import { usePagedList } from '~/core/screen/usePagedList';
import { useVisitState } from '~/core/screen/useVisitState';
import { NETWORK } from '~/core/texts';
import { PagedEnd } from '~/core/widgets/PagedEnd';
import { serviceFallbackImage } from '~/core/widgets/pictures';
import { OrderLineRow } from '~/marketplace/orders/OrderCard';
import { PersonName } from '~/marketplace/orders/PersonRow';
import type { OrderCounts, OrderTab } from '~/marketplace/orders/records';
import type { OrderCardView } from '~/marketplace/provider/ProviderOrderCard';
import {
  ProviderOrderList,
  type ProviderOrderListSetting,
  type ProviderOrderTab,
  useOrderTab,
} from '~/marketplace/provider/ProviderOrderList';
import { loadWorkerOrders, type WorkerOrderSummary } from '~/marketplace/provider/workerOrders';
import { unbroken } from '~/marketplace/vehicles/vehicles';
import { bookedTime, timesOf } from './WorkerOrderBody';

export interface WorkerOrderTab extends ProviderOrderTab {
  /** The counter of all its orders, where the badge counts only some. */
  total?: string;
}

const SIZE = 4;

/** The repairs of a company, or of someone who works alone, by their stage. */
export function WorkerOrderList({ setting }: { setting: ProviderOrderListSetting<WorkerOrderTab> }) {
  const chosen = useOrderTab(setting);
  const { account, tab, asked } = chosen;
  const dialogs = useDialogs();
  const [counts, setCounts] = useVisitState<OrderCounts>(account, {});
  const newest = useRef(0);

  const list = usePagedList({
    key: account && `${account} ${tab.tab}`,
    revision: asked,
    size: SIZE,
    covered: !setting.silent,
    browsed: false,
    async load(page) {
      const request = ++newest.current;
      // Each reply tells the counts of all tabs, so the newest one is right for all.
      const count = (counts: OrderCounts) => request === newest.current && setCounts(counts);
      try {
        const { orders, counts } = await loadWorkerOrders(tab.tab, page, account ?? '');
        count(counts);
        return { items: orders, total: counts[tab.total ?? tab.counter] };
      } catch (error) {
        if (!(error instanceof Refused)) throw error;
        // What has been shown stays, and there is no more of it.
        if (page.offset === 0) count(Object.fromEntries(setting.tabs.map(({ counter }) => [counter, 0])));
        return { items: [], total: 0 };
      }
    },
    idOf: ({ idbh }) => idbh,
    failed: () => void (setting.silent || dialogs.message(NETWORK)),
  });

  const waiting = list.loading && !list.items.length;
  const orders = list.missing ? null : waiting ? undefined : list.items;
  return (
    <ProviderOrderList
      setting={setting}
      chosen={chosen}
      counts={counts}
      orders={orders}
      onRetry={list.reload}
      cardOf={cardOf}
    >
      {setting.silent && waiting && <p className="muted empty-notice">Đang tải...</p>}
      <PagedEnd list={list} />
    </ProviderOrderList>
  );
}

/** What the card of an order says above its lines, by the list in which it is. */
function peopleOf({ tenkhachhangcanhan, hotenthosuachua }: WorkerOrderSummary, tab: OrderTab): OrderCardView['rows'] {
  switch (tab) {
    case 'deliveryingOrder':
    case 'shippedOrder':
      return [
        { text: 'Khách hàng', end: <PersonName of={tenkhachhangcanhan} /> },
        { text: 'Thợ sửa chữa', end: <PersonName of={hotenthosuachua} /> },
      ];
    case 'cancelOrder':
      return [{ icon: personOutline, text: tenkhachhangcanhan, end: <span className="accent">Đã hủy</span> }];
    case 'refundOrder':
      return [
        { icon: personOutline, text: tenkhachhangcanhan, end: <span className="accent">Hoàn tiền thành công</span> },
      ];
    default:
      return [];
  }
}

function cardOf(order: WorkerOrderSummary, tab: OrderTab): OrderCardView {
  const { ten, date, ngaygiaohang, service = [], vehicle_name, sotien } = order;
  return {
    rows: [
      { icon: receiptOutline, text: ten, end: tab === 'shippedOrder' ? ngaygiaohang : date },
      ...peopleOf(order, tab),
    ],
    lines: service.map(({ id, image, name, price_services_other, soluong }) => (
      <OrderLineRow
        key={id}
        picture={uploaded(image)}
        fallback={serviceFallbackImage}
        name={name}
        price={inDong(price_services_other)}
        times={`${timesOf(soluong)} dịch vụ`}
        facts={[
          `Phương tiện: ${unbroken(vehicle_name)}`,
          tab !== 'cancelOrder' && `Thời gian dự kiến đến: ${bookedTime(order)}`,
        ]}
      />
    )),
    sum: {
      count: `${service.length} dịch vụ`,
      label: tab === 'refundOrder' ? 'Số tiền hoàn lại:' : 'Tổng thanh toán:',
      amount: inDong(sotien),
    },
  };
}
