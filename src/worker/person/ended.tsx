import { IonButton } from '@ionic/react';
import { EndedOrder } from '~/marketplace/provider/EndedOrder';
import { OrderScreen } from '~/marketplace/provider/OrderScreen';
import { useProviderOrder } from '~/marketplace/provider/useProviderOrder';
import { Waybill } from '~/marketplace/provider/Waybill';
import type { WorkerCancelInfo } from '~/marketplace/provider/workerOrders';
import { unbroken } from '~/marketplace/vehicles/vehicles';
import { cancelledJob, doneJob } from './settings';
import { useMoreServices } from './useMoreServices';

/** A job that is done. What else was done there can be added. */
export function RepairworkerShippedOrderDetailPersonPage() {
  const order = useProviderOrder(doneJob);
  const { data } = order;
  const addServices = useMoreServices(order, '0');
  return (
    <OrderScreen
      order={order}
      footer={
        <div className="actions">
          <IonButton onClick={addServices}>Thêm dịch vụ</IonButton>
        </div>
      }
    >
      <Waybill
        band={data && 'Thực hiện dịch vụ thành công'}
        qrcode={data?.qrcode}
        code={data?.ten}
        from={{ name: data?.shop_name, address: data?.diachishop }}
        to={{ name: data?.tennguoinhan, address: data?.diachi }}
        facts={[
          ['Thời gian thực hiện:', data?.ngaygiaohang],
          ['Phương tiện:', unbroken(data?.vehicle_name)],
          ['Chi tiết dịch vụ:', data?.service?.map(({ id, name }) => <p key={id}>{name}</p>)],
        ]}
      />
    </OrderScreen>
  );
}

const endedBy = ({ id_thosuachua }: WorkerCancelInfo) => (id_thosuachua === undefined ? 'Người mua' : 'Thợ sửa chữa');

export const RepairworkerCancelOrderDetailPersonPage = () => <EndedOrder settings={cancelledJob} endedBy={endedBy} />;
