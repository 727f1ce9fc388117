import { IonButton } from '@ionic/react';
import { link, open } from '~/core/screen/navigation';
import { positionOf } from '~/marketplace/orders/useDeliveryTracking';
import { useProviderOrder } from '~/marketplace/provider/useProviderOrder';
import { PlaceCard } from '~/marketplace/road/PlaceCard';
import { TravelPage } from '~/marketplace/road/TravelPage';
import { bookedTime } from '../WorkerOrderBody';
import { step, wayToCustomer, wayToPickUp } from './settings';
import { useJobTravel } from './useJobTravel';
import { useSecondStep } from './useNextStep';

const START = '/shipperorderconfirmdetailworker';

/** The first step of a job: to where it begins. */
export function ShipperOrderDetailWorkerPage() {
  const job = useProviderOrder(wayToPickUp);
  const { id, data } = job;
  useSecondStep(job);
  const page = useJobTravel(wayToPickUp.route, job, data && positionOf(data.lat_shop, data.lng_shop));
  return (
    <TravelPage {...page} footer={<IonButton onClick={() => open(step(START, id))}>Lấy hàng</IonButton>}>
      <PlaceCard
        title="Địa chỉ lấy hàng"
        name={data?.shop_name}
        phone={data?.sdt_shop}
        grouped
        address={data?.diachishop}
        to={step(START, id, { detailtype: 'nobutton' })}
      />
    </TravelPage>
  );
}

/** The second step: to the customer. */
export function ShipperOrderShippingWorkerPage() {
  const job = useProviderOrder(wayToCustomer);
  const { id, data } = job;
  const page = useJobTravel(wayToCustomer.route, job, data && positionOf(data.lat_khachhang, data.lng_khachhang));
  const next = link('/repairworkerdeliveringorderdetailperson', { order_id: id });
  return (
    <TravelPage {...page} footer={<IonButton onClick={() => open(next)}>Đang thực hiện</IonButton>}>
      <PlaceCard
        title="Thông tin giao"
        end={<span className="small">Thời gian thực hiện: {bookedTime(data)}</span>}
        name={data?.tennguoinhan}
        phone={data?.sdt_nguoinhan}
        grouped
        address={data?.diachi}
      >
        <p className="accent order-end">Kèm dịch vụ</p>
      </PlaceCard>
    </TravelPage>
  );
}
