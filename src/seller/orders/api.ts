import { requestUrl } from '~/core/backend/client';
import { accepted, dataOf, type Id, listOf, Refused, succeeded, withLists } from '~/core/backend/reply';
import type { FeeBreakdown, OrderCounts, OrderLine, OrderTab } from '~/marketplace/orders/records';
import { askFor } from '~/marketplace/provider/earner';

/** An order as the shop's lists have it. Numbers may arrive as text, dates are as people read them. */
export interface SellerOrderSummary {
  idbh: Id;
  /** Its code. */
  ten: string;
  date: string;
  tenkhachhangcanhan: string;
  ngaygiao_dukien: string;
  ngaygiaohang?: string;
  sotien: Id;
  shipper_name?: string;
  /** 0 while the shop hasn't looked at an order that was cancelled. */
  seller_viewed: Id;
  service?: OrderLine[];
}

/** An order with all that the shop needs to know. */
export interface SellerOrderDetail extends FeeBreakdown {
  ten: string;
  /** The stage in words. */
  giaidoan: string;
  tennguoinhan: string;
  sdt_nguoinhan: string;
  /** Who ordered it, who needn't be the one who receives it. */
  tenkhachhangcanhan: string;
  sdt_khachhang: string;
  diachi: string;
  tenloaithanhtoan: string;
  ngaygiao_dukien: string;
  shop_name: string;
  diachishop: string;
  /** The picture's whole address. */
  qrcode?: string;
  /** In kg. */
  weight: Id;
  shipper_name?: string;
  sdt_shipper?: string;
  avatar?: string;
  sotien: Id;
  service?: OrderLine[];
}

/** Who ended an order, why and when. */
export interface CancelInfo {
  tongtienbaogia: Id;
  /** The buyer's id when the buyer ended it, nothing when the shop did. */
  id_nguoilienhe?: Id;
  lydohuy: string;
  thoigianhuy: string;
}

export interface SellerRefundDetail extends CancelInfo {
  tongtiensanpham: Id;
  /** Of the repairs that were ordered with the goods. */
  price_service: Id;
  phivanchuyen: Id;
}

const nothing: OrderCounts = {
  numOrderWaitConfirm: 0,
  numOrderWaitDelivery: 0,
  numOrderDelivery: 0,
  numOrder: 0,
  numOrderCancel: 0,
  numOrderRefund: 0,
};

/** One of the shop's lists, and how many orders all of them have. None for a shop that isn't shown any. */
export async function loadSellerOrders(
  nametab: OrderTab,
  sellerID: string | null,
): Promise<{ orders: SellerOrderSummary[]; counts: OrderCounts }> {
  try {
    const { data, status, message, ...counts } = accepted(
      await requestUrl<SellerOrderSummary[], OrderCounts>('ListOrderSeller.php', 'post', { nametab, sellerID }),
    );
    return { orders: listOf(data).map((order) => withLists(order, 'service')), counts: counts as OrderCounts };
  } catch (error) {
    if (error instanceof Refused) return { orders: [], counts: nothing };
    throw error;
  }
}

/** How many orders each list has, asked for by itself. */
export async function loadOrderCounts(sellerID: string | null): Promise<OrderCounts> {
  const reply = await askFor<OrderCounts>('CountOrder.php', 'seller', sellerID);
  return succeeded(reply) ? dataOf(reply) : nothing;
}

const ofOrder =
  <T extends object>(script: string, ...lists: (keyof T)[]) =>
  async (order_id: string, sellerID: string): Promise<T> =>
    withLists(dataOf(await requestUrl<T>(script, 'post', { order_id, sellerID })), ...lists);

export const loadSellerOrder = ofOrder<SellerOrderDetail>('Order-Detail-Seller.php', 'service');
export const loadCancelInfo = ofOrder<CancelInfo>('DetailCancelOrderSeller.php');
export const loadRefund = ofOrder<SellerRefundDetail>('DetailRefundOrderSeller.php');

/** Says that an order is packed: couriers are asked to fetch it. */
export const handOver = async (order_id: string, sellerID: string) =>
  accepted(await requestUrl('deliverOrderToShipper.php', 'post', { order_id, sellerID }));

export const cancelOrder = async (order_id: string, sellerID: string, reasonCancelOrder: string) =>
  accepted(await requestUrl('SellerCancelOrder.php', 'post', { order_id, sellerID, reasonCancelOrder }));
