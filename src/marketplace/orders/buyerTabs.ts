import type { OrderTabSetting } from './OrderTabs';
import { goodsIcons } from './tabIcons';

/** The stages of what a buyer has ordered. */
export const buyerTabs: OrderTabSetting[] = [
  { tab: 'waitConfirmOrder', label: 'Chờ xác nhận', icon: goodsIcons.waitConfirmOrder, counter: 'total_waitConfirm' },
  { tab: 'waitGetOrder', label: 'Chờ lấy hàng', icon: goodsIcons.waitGetOrder, counter: 'total_waitGet' },
  { tab: 'deliveryingOrder', label: 'Đang giao', icon: goodsIcons.deliveryingOrder, counter: 'total_deliverying' },
  { tab: 'shippedOrder', label: 'Đã giao', icon: goodsIcons.shippedOrder, counter: 'total_shipped' },
  { tab: 'cancelOrder', label: 'Đã hủy', icon: goodsIcons.cancelOrder, counter: 'total_cancel' },
  { tab: 'refundOrder', label: 'Trả hàng / hoàn tiền', icon: goodsIcons.refundOrder, counter: 'total_refund' },
];
