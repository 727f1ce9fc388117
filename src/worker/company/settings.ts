import { link, type RouteState, returnAddress } from '~/core/screen/navigation';
import type { OrderTab } from '~/marketplace/orders/records';
import type { ProviderOrderSettings } from '~/marketplace/provider/useProviderOrder';
import {
  loadWorkerCancelInfo,
  loadWorkerOrder,
  loadWorkerRefund,
  type WorkerCancelInfo,
  type WorkerOrderDetail,
} from '~/marketplace/provider/workerOrders';

export const listOf = (type?: OrderTab): string => link('/repairworkerorderlist', { type });

/** Back to whoever led here, or to the list in which the order is. */
const to = (tab: OrderTab) => (state: RouteState) => returnAddress(state.linknavigate, listOf(tab));

const order = (
  settings: Omit<ProviderOrderSettings<WorkerOrderDetail>, 'role' | 'load'>,
): ProviderOrderSettings<WorkerOrderDetail> => ({ role: 'worker', load: loadWorkerOrder, ...settings });

const ending = (
  settings: Omit<ProviderOrderSettings<WorkerCancelInfo>, 'role' | 'tellsRefusal'>,
): ProviderOrderSettings<WorkerCancelInfo> => ({ role: 'worker', tellsRefusal: true, ...settings });

export const newOrder = order({
  route: '/repairworkerneworderdetail',
  title: 'Chi tiết dịch vụ',
  back: () => listOf(),
  covered: true,
  tellsRefusal: true,
});

export const assignedOrder = order({
  route: '/repairworkerneworderconfirm',
  title: 'Chi tiết dịch vụ',
  back: () => listOf(),
  covered: true,
  tellsRefusal: true,
});

export const orderInProgress = order({
  route: '/repairworkerdeliveringorderdetail',
  title: 'Chi tiết đơn đang đến',
  back: to('deliveryingOrder'),
});

export const completedOrder = order({
  route: '/repairworkershippedorderdetail',
  title: 'Chi tiết dịch vụ đã thực hiện',
  back: to('shippedOrder'),
  covered: true,
  tellsRefusal: true,
});

export const cancelledOrder = ending({
  route: '/repairworkercancelorderdetail',
  title: 'Chi tiết dịch vụ đã hủy',
  load: loadWorkerCancelInfo,
  back: to('cancelOrder'),
});

export const refundedOrder = ending({
  route: '/repairworkerrefundorderdetail',
  title: 'Chi tiết đơn hoàn tiền',
  load: loadWorkerRefund,
  back: to('refundOrder'),
});
