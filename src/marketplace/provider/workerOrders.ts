import { requestUrl } from '~/core/backend/client';
import { accepted, dataOf, type Id, listOf, rowsOf, withLists } from '~/core/backend/reply';
import { inDong } from '~/core/format/numbers';
import { feeRow, type MoneyRow } from '../orders/MoneyRows';
import type { FeeBreakdown, OrderCounts, OrderLine, OrderTab } from '../orders/records';

/** A repair as the lists of companies and workers have it. Numbers may arrive as text, dates are as people read them. */
export interface WorkerOrderSummary {
  idbh: Id;
  /** Its code. */
  ten: string;
  date: string;
  ngaygiaohang?: string;
  tenkhachhangcanhan: string;
  /** Who does it. */
  hotenthosuachua?: string;
  vehicle_name?: string;
  delivery_time: string;
  delivery_date: string;
  sotien: Id;
  service?: OrderLine[];
}

/** An order with all that its company and its worker need to know. */
export interface WorkerOrderDetail extends FeeBreakdown {
  ten: string;
  tennguoinhan: string;
  sdt_nguoinhan: string;
  diachi: string;
  lat_khachhang: Id;
  lng_khachhang: Id;
  /** Who ordered it, who needn't be the one who waits at the address. */
  tenkhachhangcanhan: string;
  sdt_khachhang: string;
  tenloaithanhtoan: string;
  vehicle_name?: string;
  delivery_time: string;
  delivery_date: string;
  ngaygiaohang?: string;
  /** The buyer's note; "undefined" stands for none too. */
  mota?: string;
  /** The picture's whole address. */
  qrcode?: string;
  shop_name: string;
  diachishop: string;
  sdt_shop: string;
  lat_shop: Id;
  lng_shop: Id;
  /** Who does it. */
  tsc_shipname?: string;
  tsc_sodienthoai?: string;
  avatar?: string;
  /** Each with the vehicle that it is for. */
  service?: (OrderLine & { vehicle?: string })[];
}

/** Someone to whom a repair can be given. */
export interface WorkerStaff {
  id: Id;
  hoten: string;
  sdt: string;
  image?: string;
}

/** Who ended a repair, why and when. */
export interface WorkerCancelInfo {
  tongtienbaogia: Id;
  price_service?: Id;
  /** The worker's or company's id when they ended it, nothing when the buyer did. */
  id_thosuachua?: Id;
  lydohuy: string;
  thoigianhuy: string;
}

/** One page of one list, and how many orders all of them have. */
export async function loadWorkerOrders(
  nametab: OrderTab,
  { limit, offset }: { limit: number; offset: number },
  repairworkerID: string,
): Promise<{ orders: WorkerOrderSummary[]; counts: OrderCounts }> {
  const fields = { nametab, limit, offset, repairworkerID };
  const { data, status, message, ...counts } = accepted(
    await requestUrl<WorkerOrderSummary[], OrderCounts>('ListOrderRepairworker.php', 'post', fields),
  );
  return { orders: listOf(data).map((order) => withLists(order, 'service')), counts: counts as OrderCounts };
}

const ofOrder =
  <T extends object>(script: string, ...lists: (keyof T)[]) =>
  async (order_id: string, repairworkerID: string): Promise<T> =>
    withLists(dataOf(await requestUrl<T>(script, 'post', { order_id, repairworkerID })), ...lists);

export const loadWorkerOrder = ofOrder<WorkerOrderDetail>('DetailOrderRepairworker.php', 'service');
export const loadWorkerCancelInfo = ofOrder<WorkerCancelInfo>('DetailCancelOrderRepairworker.php');
export const loadWorkerRefund = ofOrder<WorkerCancelInfo>('DetailRefundOrderRepairworker.php');

export const cancelWorkerOrder = async (order_id: string, repairworkerID: string, reasonCancelOrder: string) =>
  accepted(await requestUrl('RepairworkerCancelOrder.php', 'post', { order_id, repairworkerID, reasonCancelOrder }));

/** To whom this company or worker can give an order. */
export const loadStaff = async (repairworkerID: string | null): Promise<WorkerStaff[]> =>
  rowsOf(await requestUrl<WorkerStaff[]>('ListRepairworker.php', 'post', { repairworkerID }));

export const workerMoney = (fees: FeeBreakdown | undefined): MoneyRow[] => [
  { label: 'Tổng tiền dịch vụ', amount: inDong(fees?.tongtiensanpham) },
  { label: 'Phí dịch vụ', amount: inDong(fees?.phidichvu) },
  feeRow(fees),
  { label: 'Doanh thu', amount: inDong(fees?.doanhthu), total: true },
];
