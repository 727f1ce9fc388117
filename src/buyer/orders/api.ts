import { get, type Params, post, requestUrl } from '~/core/backend/client';
import { accepted, answered, dataOf, type Id, listOf, rowsOf, withLists } from '~/core/backend/reply';
import type { ItemKind, OrderCounts, OrderLine, OrderStage, OrderTab } from '~/marketplace/orders/records';

/** An order as the buyer's lists have it. Numbers may arrive as text. */
export interface BuyerOrderSummary {
  /** Of its quote. Some calls name the order by it. */
  id: Id;
  /** Of the order itself. */
  idbh: Id;
  /** Its code. */
  ten: string;
  is_product: ItemKind | string;
  id_ctn?: Id;
  shop_name?: string;
  thosuachua_id?: Id;
  thosuachua?: string;
  /** As shown. */
  date: string;
  /** When it is to come: of products, and of services. */
  ngdk?: string;
  delivery_time?: string;
  /** Its stage in words. */
  giaidoan: string;
  sotien: Id;
  /** The courier, or the worker who does the job. */
  ship_name?: string;
  ship_sdt?: string;
  tsc_name?: string;
  tsc_sdt?: string;
  status: OrderStage | string;
  /** 1 once the buyer has confirmed that it is there. */
  danhan: Id;
  /** 1 once the money has been asked back. */
  yeucau_trahang: Id;
  ngaygiaohang?: string;
  ngayketthuc?: string;
  /** Whether it may be rated. */
  checkShowPreview?: boolean | Id;
  service?: OrderLine[];
}

/** One order with all that its buyer is told. Numbers may arrive as text. */
export interface BuyerOrderDetail {
  /** Of its quote, and of the order itself. */
  id: Id;
  idbh: Id;
  /** Its code. */
  ten: string;
  status: OrderStage | string;
  /** Its stage in words. */
  giaidoan: string;
  /** A complete address. */
  qrcode?: string;
  fullname: string;
  phone: string;
  diachi: string;
  tenloaithanhtoan: string;
  shopid?: Id;
  shop_name?: string;
  /** The repair worker who was ordered from. */
  id_tsc?: Id;
  thosuachua?: string;
  ship_name?: string;
  ship_sdt?: string;
  ship_avatar?: string;
  tsc_name?: string;
  tsc_sdt?: string;
  tsc_avatar?: string;
  /** When it is to come: of products "HH:mm, DD/MM/YYYY", and of services. */
  ngdk?: string;
  delivery_time?: string;
  /** When it was completed, and when it was cancelled. */
  date?: string;
  ngayketthuc?: string;
  /** The buyer's note. */
  mota?: string;
  /** What a voucher took off, in đồng. */
  voucher?: { muc_gia_km: Id } | '';
  sotien: Id;
  service?: OrderLine[];
}

export interface BuyerOrders {
  orders: BuyerOrderSummary[];
  counts: OrderCounts;
}

/** One of the buyer's lists, and how many orders all of them have. */
export async function loadOrders(nametab: OrderTab, nguoilienhe: string | null): Promise<BuyerOrders> {
  const [script, params] =
    nametab === 'cancelOrder'
      ? ['List-Order-Cancel.php', { nguoilienhe }]
      : ['List-Order-Pending.php', { nguoilienhe, nametab }];
  const { data, status, message, ...counts } = accepted(
    await requestUrl<BuyerOrderSummary[], OrderCounts>(script, 'post', params),
  );
  return { orders: listOf(data).map((order) => withLists(order, 'service')), counts: counts as OrderCounts };
}

/** The scripts answer alike, each for its own kinds of order. */
export const loadOrder = async <Detail = BuyerOrderDetail>(
  script: string,
  nguoilienhe: string,
  banhang_id: string,
): Promise<Detail> => {
  type Order = Detail & Pick<BuyerOrderDetail, 'service'>;
  return withLists(dataOf(await requestUrl<Order>(script, 'post', { nguoilienhe, banhang_id })), 'service');
};

/** Resolves with the push token of the provider's device, where there is one. */
export const cancelOrder = async (fields: Params): Promise<string | undefined> =>
  accepted(await requestUrl<string>('Cancel-Order.php', 'post', fields)).data || undefined;

export const loadCancelReasons = async (): Promise<string[]> =>
  rowsOf(await get<{ reason: string }[]>({ func: 'gReasonCancelOrder' })).map(({ reason }) => reason);

/** Who ended an order, why and when. Without an id it was the seller. */
export interface CancelInfo {
  lydohuy?: string;
  id_nguoilienhe?: Id;
  date_cancel?: string;
}

export const loadCancelInfo = async (banhang_id: string): Promise<CancelInfo | undefined> =>
  rowsOf(await get<CancelInfo[]>({ func: 'GreasonCancelbybanhang', banhang_id }))[0];

/** `ngdk` is "HH:mm, DD/MM/YYYY". */
export async function changeDeliveryTime(banhang_id: Id, ngdk: string): Promise<void> {
  accepted(await post({ func: 'upngaygiao_dukien', ngdk, banhang_id }));
}

/** `order_id` is that of the quote. */
export const markOrderViewed = (order_id: Id) => post({ func: 'upViewedOrderByidbh', order_id, status_viewed: 1 });

export const markCancelledOrdersViewed = (nguoilienhe: string | null) =>
  post({ func: 'upviewedOrderCancel', nguoilienhe });

/** `order_id` is that of the quote. */
export async function confirmReceipt(order_id: Id): Promise<void> {
  accepted(await post({ func: 'upDanhandonhang', order_id }));
}

/** Tells on which day, "DD-MM-YYYY", an order that was received has come to its end. */
export async function closeOrder(banhang_id: Id, ngayketthuc: string): Promise<void> {
  answered(await post({ func: 'updatengayketthucorder', banhang_id, ngayketthuc }));
}

export async function requestRefund(order: BuyerOrderSummary, nguoilienhe: string | null): Promise<void> {
  const { id, idbh, ten, is_product, id_ctn, thosuachua_id } = order;
  const shopID = Number(is_product) === 1 ? id_ctn : thosuachua_id;
  accepted(
    await requestUrl('refundOrder.php', 'post', {
      baogia_id: id,
      banhang_id: idbh,
      shopID,
      Madh: ten,
      nguoilienhe,
      is_product,
    }),
  );
}
