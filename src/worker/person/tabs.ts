import { repairIcons } from '~/marketplace/orders/tabIcons';
import type { WorkerOrderTab } from '../WorkerOrderList';

/** A single worker's jobs by their stage: lists, and the tiles that lead to them. */
export const tabs: [WorkerOrderTab, ...WorkerOrderTab[]] = [
  {
    tab: 'repairWorkerConfirm',
    label: 'Chờ xác nhận',
    icon: repairIcons.waitConfirmOrder,
    counter: 'numRepairWorkerConfirm',
    atZero: true,
    opens: '/repairworkerneworderdetailperson',
  },
  {
    tab: 'deliveryingOrder',
    label: 'Đang thực hiện',
    icon: repairIcons.deliveryingOrder,
    counter: 'numOrderDelivery',
    atZero: true,
    opens: '/repairworkerdeliveringorderdetailperson',
  },
  {
    tab: 'shippedOrder',
    label: 'Đã thực hiện',
    icon: repairIcons.shippedOrder,
    counter: 'numOrder',
    atZero: true,
    opens: '/repairworkershippedorderdetailperson',
  },
  {
    tab: 'cancelOrder',
    label: 'Đã hủy',
    icon: repairIcons.cancelOrder,
    counter: 'numOrderCancel',
    total: 'numOrderCancelAll',
    opens: '/repairworkercancelorderdetailperson',
  },
];
