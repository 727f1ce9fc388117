import { get, type Params, requestUrl } from '~/core/backend/client';
import { accepted, equals, type Id, listOf, Refused, type Reply, rowsOf } from '~/core/backend/reply';
import { sure, sureGone } from '~/core/backend/sure';
import { numberOf } from '~/core/format/numbers';
import type { Choice } from '../times/pickDayAndSlot';
import { linesOf } from './chosen';
import type { CartGroup, CartLine } from './records';

/** A group whose last line has just gone may come without any. */
export const loadGroups = async (wanted: Params): Promise<CartGroup[]> =>
  rowsOf(await requestUrl<CartGroup[]>('cart_info.php', 'post', wanted)).map((group) => ({
    ...group,
    service: listOf(group.service),
  }));

/** The buyer's whole cart. */
export const loadCart = (nguoilienhe: string | null): Promise<CartGroup[]> => loadGroups({ nguoilienhe });

const loadLine = async (id: Id, nguoilienhe: string | null): Promise<CartLine | undefined> =>
  linesOf(await loadCart(nguoilienhe)).find((line) => equals(line.id, id));

/** A line's quantity as it is now: another device may have changed it. */
export async function loadQuantity(id_cart: Id): Promise<number> {
  const [line] = rowsOf(await get<{ soluong: Id }[]>({ func: 'gsoluongsvbyid', id_cart }));
  if (!line) throw new Refused({});
  return Number(line.soluong);
}

/** How ChangeNumCart.php takes its number. */
export const quantity = { less: 1, more: 2, exactly: 3 } as const;

/** `result` is the quantity that the line then has. */
export const changeQuantity = (
  id_cart: Id,
  status: (typeof quantity)[keyof typeof quantity],
  soluong: number,
  result: number,
): Promise<unknown> =>
  sure<unknown>(
    async () => accepted(await requestUrl('ChangeNumCart.php', 'post', { id_cart, soluong, status })),
    async () => (await loadQuantity(id_cart)) === result,
  );

export const deleteLine = (id_cart: Id, nguoilienhe: string | null): Promise<void> =>
  sureGone(
    async () => accepted(await requestUrl('Del_cart_item.php', 'post', { id_cart })),
    async () => !(await loadLine(id_cart, nguoilienhe)),
  );

export const loadVariants = async (service_item_id: Id | undefined) =>
  rowsOf(await get<{ id: Id; product_code: string; soluong: Id }[]>({ func: 'gservicecapacity', service_item_id }));

export const loadAddOns = async (service_item_id: Id | undefined) =>
  rowsOf(await get<{ id: Id; services_name: string }[]>({ func: 'gServicesOtherbysiID', service_item_id }));

/** The line into which the changed one fell because it now holds the same; undefined when it stayed a line of its own. */
function mergedInto({ status, message, data }: Reply<{ id?: Id }>): Id | undefined {
  // These two scripts know one failure, 0; a reply without a status is none of theirs.
  if (!Number(status)) throw new Refused({ status, message });
  return Number(status) === 1 ? data?.id : undefined;
}

/** As `mergedInto`, for a change that may have been made unheard; false when it wasn't. */
async function wentInto(
  line: CartLine,
  change: Partial<CartLine>,
  buyer: string | null,
): Promise<Id | undefined | false> {
  const wanted = { ...line, ...change };
  const holds = (other: CartLine) =>
    equals(other.service_id, wanted.service_id ?? '') &&
    numberOf(other.service_capacity_id) === numberOf(wanted.service_capacity_id) &&
    numberOf(other.services_other_id) === numberOf(wanted.services_other_id);
  const lines = linesOf(await loadCart(buyer));
  const itself = lines.find(({ id }) => equals(id, line.id));
  if (itself) return holds(itself) ? undefined : false;
  return lines.find(holds)?.id ?? false;
}

export const changeVariant = (line: CartLine, service_capacity_id: Id, nguoilienhe: string | null) =>
  sure<Id | undefined>(
    async () =>
      mergedInto(
        await requestUrl('update_Capacity.php', 'post', { service_capacity_id, id_cart: line.id, nguoilienhe }),
      ),
    () => wentInto(line, { service_capacity_id }, nguoilienhe),
  );

/** 0 takes the add-on away. */
export const changeAddOn = (line: CartLine, service_other_id: Id, nguoilienhe: string | null) =>
  sure<Id | undefined>(
    async () =>
      mergedInto(
        await requestUrl('update_Services_other.php', 'post', { service_other_id, id_cart: line.id, nguoilienhe }),
      ),
    () => wentInto(line, { services_other_id: service_other_id }, nguoilienhe),
  );

/** Keeps the chosen time of a service in the cart. */
export const saveServiceSlot = (cart_id: Id, { day, slot }: Choice, nguoilienhe: string | null): Promise<unknown> =>
  sure<unknown>(
    async () => {
      const time = { calendar_id: day.value, delivery_date: day.date, timing_id: slot.value, delivery_time: slot.text };
      return accepted(await requestUrl('Update-calendar-cart.php', 'post', { cart_id, ...time, nguoilienhe }));
    },
    async () => {
      const line = await loadLine(cart_id, nguoilienhe);
      return equals(line?.calendar_id, day.value) && equals(line?.timing_id, slot.value);
    },
  );
