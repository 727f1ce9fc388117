import { IonButton } from '@ionic/react';
import { uploaded } from '~/core/backend/pictures';
import { isSet } from '~/core/backend/reply';
import { discounted } from '~/core/format/numbers';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { amount } from '~/marketplace/orders/MoneyRows';
import { OrderLineRow } from '~/marketplace/orders/OrderCard';
import type { OrderLine } from '~/marketplace/orders/records';
import { OrderBody } from '~/marketplace/provider/OrderBody';
import { OrderScreen } from '~/marketplace/provider/OrderScreen';
import { cancelling, useCancelOrder } from '~/marketplace/provider/useCancelOrder';
import { useProviderOrder } from '~/marketplace/provider/useProviderOrder';
import { cancelOrder, handOver, loadCancelInfo } from './api';
import { listOf, newOrder } from './frames';
import { sellerMoney } from './money';

/** An order that waits for its shop: it packs it, or refuses it with a reason. */
export function SellerNewOrderDetailPage() {
  const order = useProviderOrder(newOrder);
  const { data } = order;
  const dialogs = useDialogs();
  const work = useWork();
  const cancel = useCancelOrder(order, {
    ...{ ...cancelling.order, send: cancelOrder, ending: loadCancelInfo, next: listOf('cancelOrder') },
  });

  const prepare = async () => {
    if (!(await dialogs.confirm('Đồng ý xác nhận đơn hàng này ?'))) return;
    await work.run(() => order.change({ send: handOver, leadsTo: [1, 2, 3], next: listOf('waitGetOrder') }));
  };

  return (
    <OrderScreen
      order={order}
      footer={
        <div className="actions">
          <IonButton fill="outline" color="dark" onClick={cancel}>
            Hủy đơn
          </IonButton>
          <IonButton onClick={prepare}>Chuẩn bị hàng</IonButton>
        </div>
      }
    >
      <OrderBody
        band="Chờ xác nhận"
        code={{ label: 'Mã đơn hàng', value: data?.ten }}
        place={{
          label: 'Địa chỉ nhận hàng',
          name: data?.tennguoinhan,
          phone: data?.sdt_nguoinhan,
          address: data?.diachi,
        }}
        payment={{ method: data?.tenloaithanhtoan }}
        facts={[['Thời gian giao:', data?.ngaygiao_dukien]]}
        lines={data?.service?.map((line, index) => <SellerOrderItemRow key={index} line={line} />)}
        money={sellerMoney(data)}
      />
    </OrderScreen>
  );
}

const SellerOrderItemRow = ({ line }: { line: OrderLine }) => (
  <OrderLineRow
    picture={uploaded(line.imageCourse)}
    count={`${line.soluong}x`}
    name={line.title}
    facts={[isSet(line.services_other_id) && line.services_other_name]}
    price={amount(discounted(line.dongia, line.discount))}
  />
);
