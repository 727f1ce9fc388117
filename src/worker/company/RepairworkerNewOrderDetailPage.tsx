import { IonButton } from '@ionic/react';
import { equals } from '~/core/backend/reply';
import { useDialogs } from '~/core/screen/useDialogs';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { OrderCardRow } from '~/marketplace/orders/OrderCard';
import { PersonName } from '~/marketplace/orders/PersonRow';
import { Stage } from '~/marketplace/orders/records';
import { OrderScreen } from '~/marketplace/provider/OrderScreen';
import { cancelling, useCancelOrder } from '~/marketplace/provider/useCancelOrder';
import { useProviderOrder } from '~/marketplace/provider/useProviderOrder';
import type { WorkerStaff } from '~/marketplace/provider/workerOrders';
import { chooseWorker, useStaff } from '../chooseStaff';
import { WorkerOrderBody } from '../WorkerOrderBody';
import { assignWorker } from './api';
import { listOf, newOrder } from './settings';

/** A repair that waits for its company: it puts a worker on it, or refuses it with a reason. */
export function RepairworkerNewOrderDetailPage() {
  const order = useProviderOrder(newOrder);
  const { entry, account, data } = order;
  const dialogs = useDialogs();
  const work = useWork();
  const staff = useStaff(order);
  const [worker, setWorker] = useVisitState<WorkerStaff | undefined>(entry, undefined);
  const cancel = useCancelOrder(order, {
    ...cancelling.repair,
    next: listOf('cancelOrder'),
    refunded: listOf('refundOrder'),
  });

  const choose = async () => {
    const chosen = await chooseWorker({ staff, account, chosen: worker });
    if (chosen) setWorker(chosen);
  };

  const assign = async () => {
    if (!(await dialogs.confirm('Đồng ý xác nhận đơn này ?')) || !order.exists()) return;
    if (!worker) return void dialogs.message('Vui lòng chọn thợ sửa chữa!');
    await work.run(() =>
      order.change({
        send: (id, account) => assignWorker(id, account, worker.id),
        leadsTo: [Stage.accepted, Stage.underWay, Stage.done],
        asChosen: ({ tsc_sodienthoai }) => equals(tsc_sodienthoai, worker.sdt),
        told: 'Chuyển đơn hàng thành công',
        next: listOf('repairWorkerConfirm'),
      }),
    );
  };

  return (
    <OrderScreen
      order={order}
      footer={
        <div className="actions">
          <IonButton onClick={assign}>Xác nhận</IonButton>
        </div>
      }
    >
      <WorkerOrderBody
        order={data}
        band="Chờ xác nhận"
        viewer="company"
        end={
          <IonButton fill="clear" color="danger" onClick={cancel}>
            Hủy
          </IonButton>
        }
      >
        <section className="card">
          <OrderCardRow
            end={worker ? <PersonName of={worker.hoten} /> : <span className="muted">Thêm người</span>}
            onOpen={choose}
          >
            <strong>Nhân viên sửa chữa</strong>
          </OrderCardRow>
        </section>
      </WorkerOrderBody>
    </OrderScreen>
  );
}
