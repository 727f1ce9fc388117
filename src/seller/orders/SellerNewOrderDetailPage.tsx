import { isSet } from '~/core/backend/reply';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { Stage } from '~/marketplace/orders/records';
import { cancelling, useCancelOrder } from '~/marketplace/provider/useCancelOrder';
import { useProviderOrder } from '~/marketplace/provider/useProviderOrder';
import { cancelOrder, handOver, loadCancelInfo } from './api';
import { sellerMoney } from './money';
import { NewOrderScreen } from './NewOrderScreen';
import { listOf, newOrder } from './settings';

/** An order that waits for its shop: it packs it, or refuses it with a reason. */
export function SellerNewOrderDetailPage() {
  const order = useProviderOrder(newOrder);
  const { data } = order;
  const dialogs = useDialogs();
  const work = useWork();
  const cancel = useCancelOrder(order, {
    ...cancelling.order,
    send: cancelOrder,
    async reasonOf(order_id, account) {
      const { id_nguoilienhe, lydohuy } = await loadCancelInfo(order_id, account);
      return isSet(id_nguoilienhe) ? undefined : lydohuy;
    },
    next: listOf('cancelOrder'),
    refunded: listOf('refundOrder'),
  });

  const prepare = async () => {
    if (!(await dialogs.confirm('Đồng ý xác nhận đơn hàng này ?'))) return;
    await work.run(() =>
      order.change({
        send: handOver,
        leadsTo: [Stage.accepted, Stage.underWay, Stage.done],
        next: listOf('waitGetOrder'),
      }),
    );
  };

  return (
    <NewOrderScreen
      order={order}
      to={{ name: data?.tennguoinhan, phone: data?.sdt_nguoinhan }}
      due={data?.ngaygiao_dukien}
      money={sellerMoney(data)}
      onCancel={cancel}
      onPrepare={prepare}
    />
  );
}
