import { IonButton } from '@ionic/react';
import { link } from '~/core/screen/navigation';
import { useWork } from '~/core/screen/useWork';
import { OrderSection } from '~/marketplace/orders/OrderCard';
import { Stage } from '~/marketplace/orders/records';
import { positionOf } from '~/marketplace/orders/useDeliveryTracking';
import { useProviderOrder } from '~/marketplace/provider/useProviderOrder';
import { PlaceText } from '~/marketplace/road/PlaceCard';
import { TravelPage } from '~/marketplace/road/TravelPage';
import { bookedTime } from '../WorkerOrderBody';
import { complete } from './api';
import { jobInProgress, wayToCustomer } from './settings';
import { useJobTravel } from './useJobTravel';
import { useMoreServices } from './useMoreServices';
import { useNextStep } from './useNextStep';

/** A job that a worker is at: it is ended here, and what else was done can be added. */
export default function RepairworkerDeliveringOrderDetailPersonPage() {
  const job = useProviderOrder(jobInProgress);
  const { id, data } = job;
  const work = useWork();
  const addServices = useMoreServices(job, '');
  const page = useJobTravel(jobInProgress.route, job, data && positionOf(data.lat_khachhang, data.lng_khachhang));

  const next = link('/repairworkershippedorderdetailperson', { order_id: id });
  const over = [wayToCustomer.route];
  useNextStep(job, next, over);

  const end = () =>
    work.run(() =>
      job.change({ send: complete, leadsTo: [Stage.done], told: 'Hoàn thành đơn hàng thành công', next, over }),
    );

  return (
    <TravelPage
      {...page}
      footer={
        <>
          <IonButton color="medium" onClick={() => job.ready() && end()}>
            Kêt thúc
          </IonButton>
          <IonButton onClick={addServices}>Thêm dịch vụ</IonButton>
        </>
      }
    >
      <OrderSection>
        <p>
          <PlaceText name={data?.tennguoinhan} phone={data?.sdt_nguoinhan} grouped address={data?.diachi} />
        </p>
      </OrderSection>
      <OrderSection title="Thông tin dịch vụ">
        {data?.service?.map(({ id, name, vehicle }) => (
          <p key={id} className="row order-row">
            <span className="grow">{name}</span>
            <span className="muted order-end">{vehicle}</span>
          </p>
        ))}
      </OrderSection>
      <OrderSection>
        <p>
          <span className="muted">Thời gian thực hiện:</span> {bookedTime(data)}
        </p>
      </OrderSection>
    </TravelPage>
  );
}
