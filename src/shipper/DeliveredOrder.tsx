import { checkmarkDoneOutline } from 'ionicons/icons';
import { Screen } from '~/core/screen/Screen';
import { ShipperHomeButton } from '~/core/widgets/badges';
import { Icon } from '~/core/widgets/Icon';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderSection } from '~/marketplace/orders/OrderCard';
import { Waybill } from '~/marketplace/provider/Waybill';
import { courierMoney, Parcels, ServicePrices } from './contents';
import { loadDelivery, servicesOf } from './delivery';
import { useCourierOrder } from './useCourierOrder';
import './delivery.css';

interface Props {
  route: string;
  /** The list from which one came; also where a visit without an order goes. */
  list: string;
  /** What the courier's income is called. */
  income: string;
  /** The order itself explains its fees. */
  explained?: boolean;
}

/** What is left of a delivery: its slip, and what the courier earned with it. */
export function DeliveredOrder({ route, list, income, explained }: Props) {
  const { order, retry } = useCourierOrder(route, loadDelivery, list);
  const services = servicesOf(order);

  return (
    <Screen title="Thông tin đơn đã giao" back={list} end={<ShipperHomeButton />}>
      {retry ? (
        <RetryNotice onRetry={retry} />
      ) : (
        <Waybill
          band={
            <p className="card row wraps">
              <span className="grow">Trạng thái</span>
              <span className="accent">
                <Icon icon={checkmarkDoneOutline} /> {order?.giaidoan}
              </span>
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
          {services && (
            <OrderSection title="Thông tin dịch vụ">
              <ServicePrices services={services} />
            </OrderSection>
          )}
          <OrderSection>
            <Parcels of={order} />
          </OrderSection>
          <OrderSection>
            <MoneyRows rows={courierMoney(order, { services: 'Tổng tiền dịch vụ', income, explained })} />
          </OrderSection>
        </Waybill>
      )}
    </Screen>
  );
}
