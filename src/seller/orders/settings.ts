/*
 * Describes, for each detail page of a shop's order, its address, title, loader and way back.
 * `useProviderOrder` takes one of these objects, and the route table holds the same addresses as
 * separate strings, so both must change together. Most ways back use the name of the page that led
 * here and fall back to a tab of the present list.
 */
import { link, type RouteState, returnAddress } from '~/core/screen/navigation';
import type { OrderTab } from '~/marketplace/orders/records';
import type { ProviderOrderSettings } from '~/marketplace/provider/useProviderOrder';
import {
  type CancelInfo,
  loadCancelInfo,
  loadRefund,
  loadSellerOrder,
  type SellerOrderDetail,
  type SellerRefundDetail,
} from './api';

export const listOf = (type?: OrderTab): string => link('/sellerorderlist', { type });

/** Back to whoever led here, or to the list in which the order is. */
const to = (list: string) => (state: RouteState) => returnAddress(state.linknavigate, list);
/** As `to`, for details that a list opens with its own name. */
const toNamed = (otherwise?: OrderTab) => (state: RouteState) =>
  returnAddress(state.linknavigate, listOf((state.type as OrderTab | undefined) ?? otherwise));

type Settings<T> = Omit<ProviderOrderSettings<T>, 'role'>;

/**
 * Fills in the role and the loader that ordinary orders share. The parameter type leaves both out,
 * so a page can't set them by accident.
 */
const order = (settings: Omit<Settings<SellerOrderDetail>, 'load'>): ProviderOrderSettings<SellerOrderDetail> => ({
  role: 'seller',
  load: loadSellerOrder,
  ...settings,
});

export const newOrder = order({
  route: '/sellerneworderdetail',
  title: 'Chi tiết đơn hàng',
  back: toNamed(),
});

/** The two details of new orders that shops had before. */
export const earlierOrder = order({
  route: '/sellerneworderdetail1',
  title: 'Chi tiết đơn hàng',
  // Returns to the earlier list at the tab that the visit names, without looking at who led here.
  back: ({ type }) => link('/sellerorderlist1', { type: type as OrderTab | undefined }),
});

export const secondOrder = order({
  route: '/sellerneworderdetail2',
  title: 'Chi tiết đơn hàng',
  back: () => listOf(),
});

export const waitingOrder = order({
  route: '/sellerwaitgetorderdetail',
  title: 'Chi tiết đơn hàng',
  back: to(listOf('waitGetOrder')),
});

export const deliveringOrder = order({
  route: '/sellerdeliveringorderdetail',
  title: 'Chi tiết đơn đang giao',
  back: to(listOf('deliveryingOrder')),
});

export const shippedOrder = order({
  route: '/sellershippedorderdetail',
  title: 'Chi tiết đơn đã giao',
  back: to(listOf('shippedOrder')),
});

/**
 * Written out in full because its loader yields another type than `order` allows.
 */
export const cancelledOrder: ProviderOrderSettings<CancelInfo> = {
  route: '/sellercancelorderdetail',
  title: 'Chi tiết đơn hủy',
  role: 'seller',
  load: loadCancelInfo,
  back: to(listOf('cancelOrder')),
};

/**
 * A `type` in the visit's state wins; without one the way back leads to the refund tab.
 */
export const refundedOrder: ProviderOrderSettings<SellerRefundDetail> = {
  route: '/sellerrefundorderdetail',
  title: 'Chi tiết đơn hoàn tiền',
  role: 'seller',
  load: loadRefund,
  back: toNamed('refundOrder'),
};
