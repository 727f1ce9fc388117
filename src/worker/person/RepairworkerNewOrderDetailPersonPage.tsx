import { IonButton } from '@ionic/react';
import { open } from '~/core/screen/navigation';
import { useDialogs } from '~/core/screen/useDialogs';
import { useVisitState } from '~/core/screen/useVisitState';
import { OrderScreen } from '~/marketplace/provider/OrderScreen';
import { cancelling, useCancelOrder } from '~/marketplace/provider/useCancelOrder';
import { useProviderOrder } from '~/marketplace/provider/useProviderOrder';
import type { WorkerStaff } from '~/marketplace/provider/workerOrders';
import { chooseWorker, useStaff } from '../chooseStaff';
import { WorkerOrderBody } from '../WorkerOrderBody';
import { handOver } from './api';
import { listOf, newJob, step } from './settings';
import { useSecondStep } from './useNextStep';

/** A job that waits for its worker, who sets out for it, gives it to someone else or refuses it. */
export default function RepairworkerNewOrderDetailPersonPage() {
  const order = useProviderOrder(newJob);
  useSecondStep(order);
  const { id, entry, account, data } = order;
  const dialogs = useDialogs();
  const staff = useStaff(order);
  const [worker, setWorker] = useVisitState<WorkerStaff | undefined>(entry, undefined);
  const cancel = useCancelOrder(order, { ...cancelling.repair, next: listOf('cancelOrder') });

  const giveAway = async (chosen: number | string | undefined) => {
    if (chosen === undefined) {
      void dialogs.message('Vui lòng chọn thợ cần đổi!');
      return false;
    }
    return order.change({
      send: (id, account) => handOver(id, account, chosen),
      leadsTo: 'others',
      told: 'Đổi thợ thành công',
      next: listOf(),
    });
  };

  return (
    <OrderScreen
      order={order}
      footer={
        <div className="actions">
          <IonButton
            fill="outline"
            onClick={() =>
              order.ready() &&
              chooseWorker({ staff, account, chosen: worker }, { submit: giveAway, onChoose: setWorker })
            }
          >
            Đổi thợ
          </IonButton>
          <IonButton onClick={() => open(step('/shipperorderdetailworker', id))}>Xác nhận</IonButton>
        </div>
      }
    >
      <WorkerOrderBody
        order={data}
        band="Chờ xác nhận"
        viewer="worker"
        end={
          <IonButton fill="clear" color="danger" onClick={cancel}>
            Hủy
          </IonButton>
        }
      />
    </OrderScreen>
  );
}
