import { get, post, requestUrl } from '~/core/backend/client';
import { accepted, type Id, listOf, rowsOf } from '~/core/backend/reply';
import type { Position } from '~/core/device/position';
import type { OrderStage } from '~/marketplace/orders/records';

/** An order that a courier may take, or is to fetch. Numbers may arrive as text. */
export interface OfferedOrder {
  status?: OrderStage | string;
  lat_ncc?: Id;
  lng_ncc?: Id;
  shop_name?: string;
  ncc_sdt?: string;
  diachilayhang?: string;
}

/** An order in the courier's history. */
export interface ShipperOrderSummary {
  banhang_id: Id;
  status: OrderStage | string;
  ten: string;
  date: string;
  is_dichvu: Id;
  fullname: string;
  phone: string;
  diachi: string;
  shop_name: string;
  diachilayhang: string;
}

/** Empty for an order that is no longer a courier's business. */
export const loadOfferedOrder = async (banhang_id: string): Promise<OfferedOrder> =>
  rowsOf(await get<OfferedOrder[]>({ func: 'ginfoOrderbyId', banhang_id }))[0] ?? {};

export const reportPosition = ({ lat, lng }: Position, shipper_id: string | null) =>
  post({ func: 'uploactionShipper', lat, lng, shipper_id });

export async function loadHistory(shipperID: string | null) {
  type Lists = { shipping: ShipperOrderSummary[]; delivered: ShipperOrderSummary[] };
  const { shipping, delivered } = accepted(
    await requestUrl<unknown, Lists>('history-order-shipping.php', 'post', { shipperID }),
  );
  return { shipping: listOf(shipping), delivered: listOf(delivered) };
}

/** Looks among the orders that this courier has yet to bring: they tell what came of a change without an answer. */
export const findOwn = async (shipperID: string | null, isIt: (order: ShipperOrderSummary) => boolean) =>
  (await loadHistory(shipperID)).shipping.find(isIt);

/** Takes an order over by its code; the id of the one that the backend found for it. */
export async function pickUpByCode(shipperID: string | null, maDH: string): Promise<Id> {
  const reply = await requestUrl<unknown, { banhang_id: Id }>('scanQRCode-received-order-shipper.php', 'post', {
    shipperID,
    maDH,
  });
  const { banhang_id } = accepted(reply);
  if (banhang_id === undefined) throw new Error('Picked up, but which order?');
  return banhang_id;
}

export async function pickUp(shipperID: string | null, banhang_id: string): Promise<void> {
  accepted(await requestUrl('submit-received-order-shipper.php', 'post', { shipperID, banhang_id }));
}

export async function giveBack(shipperID: string | null, banhang_id: string): Promise<void> {
  accepted(await requestUrl('Cancel-Order-Shipper.php', 'post', { banhang_id, shipperID }));
}

interface HandOver {
  banhang_id: string;
  shipperID: string | null;
  /** The shop and the customer. */
  sellerID: Id | undefined;
  cus_id: Id | undefined;
  /** Whether the repairs that were ordered with the goods were done. */
  dalamdv: 0 | 1;
  /** The customer's signature as a PNG, or nothing. */
  chuky: string;
}

export async function completeDelivery(delivery: HandOver): Promise<void> {
  accepted(await requestUrl('order-completion-shipper.php', 'post', { ...delivery }));
}
