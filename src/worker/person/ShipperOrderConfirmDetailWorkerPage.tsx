import { IonButton } from '@ionic/react';
import { useVisit } from '~/core/screen/frame';
import { finish } from '~/core/screen/navigation';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { NETWORK_CALM } from '~/core/texts';
import { InfoNote } from '~/core/widgets/InfoNote';
import { OrderSection } from '~/marketplace/orders/OrderCard';
import { Stage } from '~/marketplace/orders/records';
import { OrderScreen } from '~/marketplace/provider/OrderScreen';
import { cancelling, useCancelOrder } from '~/marketplace/provider/useCancelOrder';
import { useProviderOrder } from '~/marketplace/provider/useProviderOrder';
import { PlaceCard } from '~/marketplace/road/PlaceCard';
import { ScanTile } from '~/marketplace/road/ScanTile';
import { usePickupScan } from '~/marketplace/road/usePickupScan';
import { unbroken } from '~/marketplace/vehicles/vehicles';
import { loadJobToBegin, start, startByCode } from './api';
import { beforeJob, listOf, startOfJob } from './settings';
import { useSecondStep } from './useNextStep';

/** A worker begins a job, by the code that the customer shows or by saying so; or refuses it after all. */
export default function ShipperOrderConfirmDetailWorkerPage() {
  const { query } = useVisit(startOfJob.route);
  const job = useProviderOrder(startOfJob);
  const { id, account, data } = job;
  const dialogs = useDialogs();
  const work = useWork();
  const canStart = !query.detailtype;
  const next = useSecondStep(job);

  const scan = usePickupScan({
    fits: (code) => code === data?.ten,
    async send(code) {
      await startByCode(account, code);
      return next;
    },
    find: async () => Boolean(id && account && (await loadJobToBegin(id, account)).isPast) && next,
    lead: (address) => finish(address, undefined, beforeJob),
  });
  const cancel = useCancelOrder(job, {
    ...cancelling.repair,
    question: 'Bạn muốn hủy giao đơn hàng này ?',
    no: 'Đóng',
    next: listOf('cancelOrder'),
    over: beforeJob,
  });

  const begin = async () => {
    if (id && !job.ready()) return;
    if (!(await dialogs.confirm('Đã lấy hàng thành công ?', { no: 'Đóng' }))) return;
    if (!id) return dialogs.message('Vui lòng chọn đơn hàng');
    await work.run(() =>
      job.change({ send: start, leadsTo: [Stage.underWay], failure: NETWORK_CALM, next, over: beforeJob }),
    );
  };

  return (
    <OrderScreen
      order={job}
      footer={
        canStart && (
          <div className="actions">
            <IonButton onClick={begin}>Đã lấy hàng</IonButton>
          </div>
        )
      }
    >
      {canStart && <ScanTile onScan={() => job.ready() && scan()} />}
      <PlaceCard
        title="Địa chỉ lấy hàng"
        end={
          <IonButton fill="clear" color="danger" onClick={cancel}>
            Hủy
          </IonButton>
        }
        name={data?.shop_name}
        phone={data?.sdt_shop}
        grouped
        address={data?.diachishop}
      />
      <PlaceCard
        title="Thông tin giao"
        end={data && <span className="small danger">Thời gian giao ({data.delivery_time})</span>}
        name={data?.tennguoinhan}
        phone={data?.sdt_nguoinhan}
        grouped
        address={data?.diachi}
      />
      <OrderSection title="Thông tin dịch vụ">
        {data?.service?.map(({ id, name = '' }) => (
          <div key={id}>
            <p className="row">
              <span className="grow">{name}</span>
              <InfoNote about={name} text="Thông tin đang cập nhật" />
            </p>
            <p>
              <span className="muted">Phương tiện</span> {unbroken(data.vehicle_name)}
            </p>
          </div>
        ))}
      </OrderSection>
    </OrderScreen>
  );
}
