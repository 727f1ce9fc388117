import { type Params, requestUrl } from '~/core/backend/client';
import { accepted, equals, Refused, unlessRefused } from '~/core/backend/reply';
import { marketTime } from '~/core/format/dates';
import type { CreatedOrder } from '~/marketplace/orders/created';
import { loadDistance, type Place } from '~/marketplace/places/distance';
import { loadShopVouchers } from '~/marketplace/vouchers/vouchers';
import { loadAddress, loadDefaultAddress } from '../addresses/api';
import { loadGroups } from '../cart/api';
import { appliedVoucher } from '../cart/chosen';
import {
  type AppliedVoucher,
  type AppliedVouchers,
  type CartGroup,
  CartHandOff,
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

export interface CheckoutGroup extends CartGroup, CheckoutGroupExtras {
  /** Minutes on the road. This alone stays on the device. */
  time_value: number;
}

/** A group as it is shown: without its delivery as long as nobody knows the way to the buyer. */
export type ShownGroup = CartGroup & Partial<CheckoutGroup>;

/** What is ordered, and where it goes. The fees hold for this address alone. */
export interface CheckoutContent {
  address: DeliveryAddress | undefined;
  groups: ShownGroup[];
  vouchers: AppliedVouchers;
  /** The ways to the address have been asked for. What is missing then didn't come. */
  estimated: boolean;
}

/** The address with the id, or else the buyer's default; undefined for a buyer without any. */
async function addressFor(id: DeliveryAddress['id'] | undefined, nguoilienhe: string | null) {
  const address = id === undefined ? undefined : await loadAddress(id);
  return address ?? (nguoilienhe ? await loadDefaultAddress(nguoilienhe) : undefined);
}

/** The vouchers as their shops have them now. One that has ended, or has no codes left, is left out. */
async function presentVouchers(vouchers: AppliedVouchers, nguoilienhe: string | null): Promise<AppliedVouchers> {
  const present = async (applied: AppliedVoucher | undefined) => {
    if (!applied) return undefined;
    const { id, shop_id } = applied;
    // A shop without vouchers may answer with another status.
    const offered = await unlessRefused(loadShopVouchers(shop_id, nguoilienhe), []);
    const voucher = offered.find((one) => equals(one.id, id) && !equals(one.ma_kha_dung, 0));
    return voucher && appliedVoucher(voucher, shop_id);
  };
  const entries = Object.entries(vouchers).map(async ([key, applied]) => [key, await present(applied)] as const);
  return Object.fromEntries(await Promise.all(entries));
}

/** Asks for one group after the other. One to which no way leads stays as it is. */
export async function estimateGroupDelivery(content: CheckoutContent): Promise<CheckoutContent> {
  const customer: Place = content.address ?? { lat: 0, lng: 0 };
  const groups: ShownGroup[] = [];
  for (const group of content.groups) {
    const estimate = await loadDistance(group, customer).catch(() => ({}));
    groups.push(withEstimate(group, estimate, marketTime()));
  }
  return { ...content, groups, estimated: true };
}

/** Loads what the cart handed over. Refused when there is nothing of it. */
export async function loadCheckout(
  addressId: DeliveryAddress['id'] | undefined,
  nguoilienhe: string | null,
): Promise<CheckoutContent> {
  const { info, vouchers } = CartHandOff;
  if (!info.length) throw new Refused({});
  const [address, present] = await Promise.all([
    addressFor(addressId, nguoilienhe),
    presentVouchers(vouchers, nguoilienhe),
  ]);
  // What has just left the cart may leave its group, which would cost a delivery.
  const groups = (await loadGroups({ cart_id: JSON.stringify(info) })).filter(({ service }) => service.length);
  if (!groups.length) throw new Refused({});
  return { address, groups, vouchers: present, estimated: false };
}

/** Makes an order of each group. With the reference of a card payment they are paid. */
export async function createOrders(order: Params, transaction_ref = ''): Promise<CreatedOrder[]> {
  const payment = { is_thanhtoan: transaction_ref ? 1 : 0, transaction_ref };
  const { data } = accepted(await requestUrl<CreatedOrder[]>('CheckOut_Cart.php', 'post', { ...order, ...payment }));
  return Array.isArray(data) ? data : [];
}
