import { IonIcon } from '@ionic/react';
import { checkmarkDoneOutline } from 'ionicons/icons';
import { useEffect } from 'react';
import { equals } from '~/core/backend/reply';
import { formatPrice } from '~/core/format/numbers';
import { isShown, useVisit } from '~/core/screen/frame';
import { replace } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { ShipperHomeButton } from '~/core/widgets/badges';
import { NO_CONNECTION } from '~/core/widgets/RetryNotice';
import { amount, deduction, feeRow, MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderSection } from '~/marketplace/orders/OrderCard';
import { Waybill } from '~/marketplace/provider/Waybill';
import { loadDelivery } from './delivery';
import { Parcel } from './Parcel';
import './delivery.css';

interface Props {
  route: string;
  /** The list from which one came; also where a visit without an order goes. */
  list: string;
  /** What the courier's income is called. */
  income: string;
  /** The order itself explains its fees. */
  explains?: boolean;
}

/** What is left of a delivery: its slip, and what the courier earned with it. */
export function DeliveredOrder({ route, list, income, explains = false }: Props) {
  const { entry, query } = useVisit(route);
  const id = query.banhang_id;
  const dialogs = useDialogs();

  useEffect(() => {
    if (entry && !id && isShown(route)) replace(list);
  }, [entry, id, route, list]);

  const { data: order } = useRecord({
    key: id ? `${id} ${entry}` : null,
    load: () => loadDelivery(id),
    failed: () => void dialogs.message(NO_CONNECTION, 'Thông Báo'),
    covered: true,
  });
  const { services = [] } = order ?? {};
  const done = services.filter(({ services_other_id }) => !equals(services_other_id ?? 0, 0));
  const notes = explains ? { fixed: order?.labelphicodinh, payment: order?.labelphithanhtoan } : undefined;
  const fees = feeRow(order, notes);

  return (
    <Screen title="Thông tin đơn đã giao" back={list} end={<ShipperHomeButton />}>
      <Waybill
        band={
          <p className="card row">
            <span className="grow">Trạng thái</span>
            <IonIcon icon={checkmarkDoneOutline} color="primary" aria-hidden="true" />
            <strong className="delivery-stage">{order?.giaidoan}</strong>
          </p>
        }
        qrcode={order?.qrcode}
        from={{ name: order?.shop_name, address: order?.diachishop }}
        to={{ name: order?.fullname, address: order?.diachi, phone: order?.phone }}
        facts={[
          ['Thời gian giao:', order?.ngaygiao],
          [
            'Người giao / Thợ sửa chữa:',
            <span key="name" className="person-name">
              {order?.ship_name}
            </span>,
          ],
        ]}
      >
        {equals(order?.is_dichvu, 1) && (
          <OrderSection title="Thông tin dịch vụ">
            {done.map(({ id, services_other_name, price_services_other }) => (
              <p key={id} className="row">
                <span className="grow">{services_other_name}</span>
                <span className="price">{formatPrice(price_services_other)}</span>
              </p>
            ))}
          </OrderSection>
        )}
        <OrderSection>
          {services.map((line) => (
            <Parcel key={`${line.id} ${line.service_capacitor_id}`} line={line} />
          ))}
        </OrderSection>
        <OrderSection>
          <MoneyRows
            rows={[
              { label: 'Tổng tiền dịch vụ', amount: amount(order?.tiendichvu) },
              { label: 'Phí vận chuyển (không tính trợ giá)', amount: amount(order?.phivanchuyen) },
              {
                ...fees,
                parts: [
                  ...(fees.parts ?? []),
                  { label: 'Thuế thu nhập cá nhân', amount: deduction(order?.thuethunhap) },
                ],
              },
              { label: income, amount: amount(order?.doanhthu), total: true },
            ]}
          />
        </OrderSection>
      </Waybill>
    </Screen>
  );
}
