import { get, type Params, requestUrl } from '~/core/backend/client';
import { logFailure } from '~/core/backend/http';
import { accepted, equals, Refused } from '~/core/backend/reply';
import type { CreatedOrder } from '~/marketplace/orders/created';
import { loadDistance, type Place } from '~/marketplace/places/distance';
import { loadAddress, loadDefaultAddress } from '../addresses/api';
import { linesOf, problemWith } from '../cart/chosen';
import {
  type AppliedVouchers,
  type CartGroup,
  CartHandOff,
  type CartLine,
  type DeliveryAddress,
} from '../cart/records';
import { withEstimate } from './delivery';

/** What the checkout adds to a group. It travels with the order. */
export interface CheckoutGroupExtras {
  /** When it should arrive, "HH:mm, DD/MM/YYYY", and the same as it is shown. */
  ngaygiao_dukien: string;
  ngaygiao_dukien_text: string;
  /** As estimated, whatever the buyer chose. */
  ngaygiao_tmp: string;
  /** The chosen day and time in seconds; absent until the buyer chose. */
  orderTime?: number;
  sokm: number | string;
  phivanchuyen: number;
}

export type CheckoutGroup = CartGroup & CheckoutGroupExtras;

/** What is ordered, and where it goes. The fees hold for this address alone. */
export interface CheckoutContent {
  address: DeliveryAddress | undefined;
  groups: CheckoutGroup[];
  vouchers: AppliedVouchers;
}

/** The address with the id, or else the buyer's default. Going on without one is no failure. */
async function addressFor(id: DeliveryAddress['id'] | undefined, nguoilienhe: string | null) {
  try {
    const address = id === undefined ? undefined : await loadAddress(id);
    return address ?? (nguoilienhe ? await loadDefaultAddress(nguoilienhe) : undefined);
  } catch (error) {
    logFailure('Delivery address not loaded', error);
    return undefined;
  }
}

/** Asks for one group after the other; fails with the first that has no estimate. */
async function estimateGroupDelivery(groups: CartGroup[], customer: Place): Promise<CheckoutGroup[]> {
  const estimated: CheckoutGroup[] = [];
  for (const group of groups) estimated.push(withEstimate(group, await loadDistance(group, customer), new Date()));
  return estimated;
}

const loadLines = async (ids: CartLine['id'][]): Promise<CartGroup[]> =>
  accepted(await requestUrl<CartGroup[]>('cart_info.php', 'post', { cart_id: JSON.stringify(ids) })).data ?? [];

export const isAnyInCart = async (ids: CartLine['id'][]): Promise<boolean> => linesOf(await loadLines(ids)).length > 0;

/** Loads what the cart handed over, with its delivery. Refused when there is nothing of it. */
export async function loadCheckout(
  addressId: DeliveryAddress['id'] | undefined,
  nguoilienhe: string | null,
): Promise<CheckoutContent> {
  const { info, vouchers } = CartHandOff;
  if (!info.length) throw new Refused({});
  const address = await addressFor(addressId, nguoilienhe);
  const groups = await estimateGroupDelivery(await loadLines(info), address ?? { lat: 0, lng: 0 });
  return { address, groups, vouchers };
}

const costOf = (groups: CartGroup[]): number => groups.reduce((sum, { tongtien }) => sum + Number(tongtien), 0);

/** Why the groups can't be ordered as they were loaded; undefined while they can. */
export async function problemSince(groups: CartGroup[]): Promise<string | undefined> {
  const now = await loadLines(linesOf(groups).map(({ id }) => id));
  const problem = linesOf(now).map(problemWith).find(Boolean);
  return problem ?? (costOf(now) === costOf(groups) ? undefined : 'Giỏ hàng đã thay đổi. Vui lòng kiểm tra lại');
}

/** "1" Napas, "2" Momo, "3" VnPay. Only the last is paid before the order is made. */
export type PaymentMethod = '1' | '2' | '3';

/** The method that the backend keeps as a number or as text. */
export const paymentMethodOf = (stored: unknown): PaymentMethod | undefined =>
  (['1', '2', '3'] as const).find((code) => equals(stored, code));

export async function loadDefaultPaymentMethod(nguoilienhe: string): Promise<PaymentMethod | undefined> {
  const reply = await get<{ loaithanhtoan_id?: number | string }[]>({ func: 'gpaymentdefaultngl', nguoilienhe });
  return paymentMethodOf(accepted(reply).data?.[0]?.loaithanhtoan_id);
}

/** Makes an order of each group. With the reference of a card payment they are paid. */
export async function createOrders(order: Params, transaction_ref = ''): Promise<CreatedOrder[]> {
  const payment = { is_thanhtoan: transaction_ref ? 1 : 0, transaction_ref };
  const { data } = accepted(await requestUrl<CreatedOrder[]>('CheckOut_Cart.php', 'post', { ...order, ...payment }));
  return Array.isArray(data) ? data : [];
}
