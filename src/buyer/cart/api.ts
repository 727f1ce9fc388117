import { get, requestUrl } from '~/core/backend/client';
import { accepted, dataOf, Refused, type Reply } from '~/core/backend/reply';
import type { CalendarDay, TimeSlot } from '../times/pickDayAndSlot';
import type { CartGroup, CartLine } from './records';

type Id = number | string;

/** The buyer's whole cart. */
export const loadCart = async (nguoilienhe: string | null): Promise<CartGroup[]> =>
  accepted(await requestUrl<CartGroup[]>('cart_info.php', 'post', { nguoilienhe })).data ?? [];

/** A line's quantity as it is now: another device may have changed it. */
export async function loadQuantity(id_cart: Id): Promise<number> {
  const [line] = dataOf(await get<{ soluong: Id }[]>({ func: 'gsoluongsvbyid', id_cart }));
  if (!line) throw new Refused({});
  return Number(line.soluong);
}

/** How ChangeNumCart.php takes its number. */
export const quantity = { less: 1, more: 2, exactly: 3 } as const;

export async function changeQuantity(
  id_cart: Id,
  status: (typeof quantity)[keyof typeof quantity],
  soluong: number,
): Promise<void> {
  accepted(await requestUrl('ChangeNumCart.php', 'post', { id_cart, soluong, status }));
}

export async function deleteLine(id_cart: Id): Promise<void> {
  accepted(await requestUrl('Del_cart_item.php', 'post', { id_cart }));
}

export const loadVariants = async (service_item_id: Id | undefined) =>
  dataOf(await get<{ id: Id; product_code: string; soluong: Id }[]>({ func: 'gservicecapacity', service_item_id }));

export const loadAddOns = async (service_item_id: Id | undefined) =>
  dataOf(await get<{ id: Id; services_name: string }[]>({ func: 'gServicesOtherbysiID', service_item_id }));

/** The line into which the changed one fell because it now holds the same; undefined when it stayed a line of its own. */
function mergedInto({ status, message, data }: Reply<{ id?: Id }>): Id | undefined {
  // These two scripts know one failure, 0; a reply without a status is none of theirs.
  if (!Number(status)) throw new Refused({ status, message });
  return Number(status) === 1 ? data?.id : undefined;
}

export const changeVariant = async (id_cart: Id, service_capacity_id: Id, nguoilienhe: string | null) =>
  mergedInto(await requestUrl('update_Capacity.php', 'post', { service_capacity_id, id_cart, nguoilienhe }));

/** 0 takes the add-on away. */
export const changeAddOn = async (id_cart: Id, service_other_id: Id, nguoilienhe: string | null) =>
  mergedInto(await requestUrl('update_Services_other.php', 'post', { service_other_id, id_cart, nguoilienhe }));

/** Keeps the chosen time of a service in the cart. */
export async function saveServiceSlot(
  cart_id: CartLine['id'],
  { day, slot }: { day: CalendarDay; slot: TimeSlot },
  nguoilienhe: string | null,
): Promise<void> {
  const time = { calendar_id: day.value, delivery_date: day.date, timing_id: slot.value, delivery_time: slot.text };
  accepted(await requestUrl('Update-calendar-cart.php', 'post', { cart_id, ...time, nguoilienhe }));
}
