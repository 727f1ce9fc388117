import { finish, link, type RouteState, returnAddress } from '~/core/screen/navigation';
import type { OrderTab } from '~/marketplace/orders/records';
import { backForWorker } from '~/marketplace/profile/workerHome';
import type { ProviderOrderSettings } from '~/marketplace/provider/useProviderOrder';
import {
  loadWorkerCancelInfo,
  loadWorkerOrder,
  type WorkerCancelInfo,
  type WorkerOrderDetail,
} from '~/marketplace/provider/workerOrders';
import { type JobAtStage, loadJobToBegin, loadJobToEnd } from './api';

export const listOf = (type?: OrderTab): string => link('/repairworkerorderlistperson', { type });
export const step = (path: string, id: string | undefined, more = {}): string => link(path, { id, ...more });

/** Back to whoever led here, or to the list of the worker's kind: companies read these screens, too. */
const toList = (type: OrderTab) => (state: RouteState) =>
  state.linknavigate
    ? returnAddress(state.linknavigate, '')
    : () => void backForWorker((company) => (company ? link('/repairworkerorderlist', { type }) : listOf(type)));

export const newJob: ProviderOrderSettings<JobAtStage> = {
  role: 'worker',
  load: loadJobToBegin,
  covered: true,
  route: '/repairworkerneworderdetailperson',
  title: 'Chi tiết dịch vụ',
  back: () => listOf(),
  tellsRefusal: true,
};

export const doneJob: ProviderOrderSettings<WorkerOrderDetail> = {
  role: 'worker',
  load: loadWorkerOrder,
  covered: true,
  route: '/repairworkershippedorderdetailperson',
  title: 'Chi tiết dịch vụ đã thực hiện',
  back: toList('shippedOrder'),
  tellsRefusal: true,
};

export const cancelledJob: ProviderOrderSettings<WorkerCancelInfo> = {
  load: loadWorkerCancelInfo,
  route: '/repairworkercancelorderdetailperson',
  tellsRefusal: true,
  role: 'worker',
  title: 'Chi tiết dịch vụ đã hủy',
  back: (state: RouteState) => returnAddress(state.linknavigate, listOf('cancelOrder')),
};

const onTheWay = { role: 'worker', idKey: 'id', optional: true, covered: 'first', tellsRefusal: true } as const;

export const wayToPickUp: ProviderOrderSettings<JobAtStage> = {
  ...onTheWay,
  load: loadJobToBegin,
  route: '/shipperorderdetailworker',
  title: '1. Lấy hàng',
  back: () => '/repairworkershipper',
};

export const startOfJob: ProviderOrderSettings<JobAtStage> = {
  ...onTheWay,
  load: loadJobToBegin,
  route: '/shipperorderconfirmdetailworker',
  title: 'Thông tin đơn hàng',
  back: (_, id) => step('/shipperorderdetailworker', id),
};

/** What a job that has begun no longer needs. */
export const beforeJob = [newJob.route, wayToPickUp.route];

export const wayToCustomer: ProviderOrderSettings<WorkerOrderDetail> = {
  ...onTheWay,
  load: loadWorkerOrder,
  route: '/shipperordershippingworker',
  title: '2. Giao hàng',
  // The steps before would only lead here again.
  back: () => () => void finish('/repairworkershipper'),
};

export const jobInProgress: ProviderOrderSettings<JobAtStage> = {
  role: 'worker',
  load: loadJobToEnd,
  covered: true,
  route: '/repairworkerdeliveringorderdetailperson',
  title: 'Chi tiết đơn đang đến',
  back: toList('deliveryingOrder'),
};
