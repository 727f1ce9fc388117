/*
 * Holds the stages of a shop's orders, each with its label, icon, counter and detail page, and a
 * way to derive changed copies. The order of the entries matters: the first one serves as the
 * fallback where a stage is not recognised. The last two entries leave out `atZero`, so code that
 * needs it there must add it.
 */
import { goodsIcons } from '~/marketplace/orders/tabIcons';
import type { ProviderOrderTab } from '~/marketplace/provider/ProviderOrderList';

/** A shop’s orders by their stage: lists, and the tiles that lead to them. */
export const tabs: [ProviderOrderTab, ...ProviderOrderTab[]] = [
  {
    tab: 'waitConfirmOrder',
    label: 'Chờ xác nhận',
    icon: goodsIcons.waitConfirmOrder,
    counter: 'numOrderWaitConfirm',
    atZero: true,
    opens: '/sellerneworderdetail',
  },
  {
    tab: 'waitGetOrder',
    label: 'Chờ lấy hàng',
    icon: goodsIcons.waitGetOrder,
    counter: 'numOrderWaitDelivery',
    atZero: true,
    opens: '/sellerwaitgetorderdetail',
  },
  {
    tab: 'deliveryingOrder',
    label: 'Đang giao',
    icon: goodsIcons.deliveryingOrder,
    counter: 'numOrderDelivery',
    atZero: true,
    opens: '/sellerdeliveringorderdetail',
  },
  {
    tab: 'shippedOrder',
    label: 'Đã giao',
    icon: goodsIcons.shippedOrder,
    counter: 'numOrder',
    atZero: true,
    opens: '/sellershippedorderdetail',
  },
  {
    tab: 'cancelOrder',
    label: 'Đã hủy',
    icon: goodsIcons.cancelOrder,
    counter: 'numOrderCancel',
    opens: '/sellercancelorderdetail',
  },
  {
    tab: 'refundOrder',
    label: 'Trả hàng / hoàn tiền',
    icon: goodsIcons.refundOrder,
    counter: 'numOrderRefund',
    opens: '/sellerrefundorderdetail',
  },
];

/** The same stages for a list that shows them in another way, or leads elsewhere. */
export function tabsWith(changes: (tab: ProviderOrderTab) => Partial<ProviderOrderTab>): typeof tabs {
  // Taking the first tab apart lets the result keep its type of a list that is never empty, which
  // a plain `map` over `tabs` would lose.
  const [first, ...others] = tabs;
  // Changes are spread last, so they win over the tab's own values, and fields they don't mention
  // stay. The result is a new object; the shared `tabs` are not altered.
  const changed = (tab: ProviderOrderTab) => ({ ...tab, ...changes(tab) });
  return [changed(first), ...others.map(changed)];
}
