import { get, type Params, post, requestUrl } from '~/core/backend/client';
import { accepted, answered, dataOf, equals, type Id, Refused, rowsOf, succeeded } from '~/core/backend/reply';
import type { Position } from '~/core/device/position';
import type { CreatedOrder } from '~/marketplace/orders/created';
import { addOnce, type CartBefore } from '../addToCart';
import type { BuyerOrderDetail } from '../orders/api';
import type { Choice } from '../times/pickDayAndSlot';

/** A repair or rescue service as its own page shows it. Numbers may arrive as text. */
export interface ServiceDetail {
  info?: ServiceInfo;
  files?: { files: string; is_video: Id }[];
}

export interface ServiceInfo {
  name: string;
  price: Id;
  star?: Id;
  dadung?: Id;
  /** As shown. */
  kilomet?: string;
  /** The repair worker who does it. */
  ncc_id: Id;
  tennhacungcap?: string;
  /** The worker's picture. */
  files?: string;
  /** HTML. */
  mota?: string;
}

export const loadService = async (
  service_other_id: string,
  nguoilienhe: string | null,
  { lat, lng }: Position,
): Promise<ServiceDetail> =>
  dataOf(
    await requestUrl<ServiceDetail>('Detail-services-other-sub.php', 'post', {
      nguoilienhe,
      service_other_id,
      lat,
      lng,
    }),
  );

/** Puts a service into the cart, for a time. Resolves with the id of its line. */
export const addServiceToCart = (
  service_other_id: string,
  thosuachua: Id,
  { day, slot }: Choice,
  nguoilienhe: string,
  before: CartBefore,
): Promise<Id> =>
  addOnce(`book ${service_other_id} ${day.value} ${slot.value}`, {
    buyer: nguoilienhe,
    before,
    add: async () =>
      dataOf(
        await requestUrl<Id>('Add_cart_dichvu.php', 'post', {
          service_other_id,
          nguoilienhe,
          thosuachua,
          calendar_id: day.value,
          Timing_id: slot.value,
          delivery_date: day.date,
          delivery_time: slot.text,
        }),
      ),
    holds: ({ is_product, services_other_id, calendar_id, timing_id }) =>
      equals(is_product, 0) &&
      equals(services_other_id, service_other_id) &&
      equals(calendar_id, day.value) &&
      equals(timing_id, slot.value),
  });

/** A booked repair as its buyer sees it. */
export interface ServiceOrderDetail extends BuyerOrderDetail {
  vehicle_icon?: string;
  vehicle_name?: string;
  /** The booked day and slot, as the worker's calendar has them. */
  order_date?: string;
  order_time?: string;
}

export async function changeServiceTime(order_id: Id, { day, slot }: Choice): Promise<void> {
  const time = { delivery_date: day.date, delivery_time: slot.text };
  accepted(await post({ func: 'updeliveryTimeBanhangid', ...time, order_id }));
}

/** A rescue that was called for, with where its worker is. */
export interface RescueOrderDetail
  extends Pick<BuyerOrderDetail, 'id' | 'idbh' | 'ten' | 'id_tsc' | 'status' | 'giaidoan' | 'diachi' | 'sotien'> {
  latcus: Id;
  lngcus: Id;
  servicename: string;
  star?: Id;
  dadung?: Id;
  kilomet?: string;
  tenloaithanhtoan: string;
  tsc_lat?: Id;
  tsc_lng?: Id;
  tsc_avatar?: string;
  tsc_name?: string;
  tsc_sdt?: string;
}

/** Of the buyer's account. */
export interface Contact {
  fullname: string;
  didong: string;
}

export async function loadContact(id: string): Promise<Contact> {
  const [contact] = rowsOf(await get<Contact[]>({ func: 'ginfoCustomerbyid', id }));
  if (!contact) throw new Refused({});
  return contact;
}

/** Makes a rescue. Why it is refused, the buyer isn't told. */
export async function createRescue(order: Params): Promise<CreatedOrder[]> {
  const reply = answered(await requestUrl<unknown, CreatedOrder>('checkOut-Cuuho.php', 'post', order));
  if (!succeeded(reply)) throw new Refused({});
  return reply.maSoDH ? [{ maSoDH: reply.maSoDH, banhang_id: reply.banhang_id }] : [];
}
