import { repairIcons } from '~/marketplace/orders/tabIcons';
import type { WorkerOrderTab } from '../WorkerOrderList';

/** A company’s orders by their stage: lists, and the tiles that lead to them. */
export const tabs: [WorkerOrderTab, ...WorkerOrderTab[]] = [
  {
    tab: 'waitConfirmOrder',
    label: 'Chờ xác nhận',
    icon: repairIcons.waitConfirmOrder,
    counter: 'numOrderWaitConfirm',
    atZero: true,
    opens: '/repairworkerneworderdetail',
  },
  {
    tab: 'repairWorkerConfirm',
    label: 'Thợ xác nhận',
    icon: repairIcons.repairWorkerConfirm,
    counter: 'numRepairWorkerConfirm',
    atZero: true,
    opens: '/repairworkerneworderconfirm',
  },
  {
    tab: 'deliveryingOrder',
    label: 'Đang thực hiện',
    icon: repairIcons.deliveryingOrder,
    counter: 'numOrderDelivery',
    atZero: true,
    opens: '/repairworkerdeliveringorderdetail',
  },
  {
    tab: 'shippedOrder',
    label: 'Đã thực hiện',
    icon: repairIcons.shippedOrder,
    counter: 'numOrder',
    atZero: true,
    opens: '/repairworkershippedorderdetail',
  },
  {
    tab: 'cancelOrder',
    label: 'Đã hủy',
    icon: repairIcons.cancelOrder,
    counter: 'numOrderCancel',
    total: 'numOrderCancelAll',
    opens: '/repairworkercancelorderdetail',
  },
  {
    tab: 'refundOrder',
    label: 'Hoàn tiền',
    icon: repairIcons.refundOrder,
    counter: 'numOrderRefund',
    total: 'numOrderRefundAll',
    opens: '/repairworkerrefundorderdetail',
  },
];
