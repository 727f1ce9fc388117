import { requestUrl } from '~/core/backend/client';
import { dataOf, equals, isSet, withLists } from '~/core/backend/reply';
import type { FeeBreakdown, OrderLine } from '~/marketplace/orders/records';

type Value = number | string;

/** A line of an order as its courier sees it: with the parcel, in cm and kg, and how the service sold with it is done. */
export type ParcelLine = OrderLine &
  Partial<Record<'chieudai' | 'chieurong' | 'chieucao' | 'khoiluong', Value>> & { huongdan?: string };

/** An order as its courier sees it. */
export interface ShipperDelivery extends FeeBreakdown {
  latcus: Value;
  lngcus: Value;
  fullname: string;
  phone: string;
  diachi: string;
  /** When it is due: words with "hôm nay" in them, or a day without its year, which `date` has. */
  ngdk: string;
  /** DD-MM-YYYY */
  date: string;
  /** When it was brought. */
  ngaygiao: string;
  is_dichvu: Value;
  /** The whole address of the picture. */
  qrcode: string;
  ship_name: string;
  /** The shop's number, whatever its name says. */
  ship_sdt: string;
  shop_name: string;
  diachishop: string;
  vehicle_name: string;
  /** The stage in words. */
  giaidoan: string;
  /** The shop and the customer. */
  id_ctn: Value;
  id_kh: Value;
  services?: ParcelLine[];
  /** Explain two of the fees. */
  labelphicodinh: string;
  labelphithanhtoan: string;
}

/** The lines with which a repair was ordered; undefined for an order that is only to be brought. */
export const servicesOf = (order: ShipperDelivery | undefined): ParcelLine[] | undefined =>
  equals(order?.is_dichvu, 1)
    ? order?.services?.filter(({ services_other_id }) => isSet(services_other_id))
    : undefined;

export const loadDelivery = async (banhang_id: string | undefined): Promise<ShipperDelivery> =>
  withLists(
    dataOf(await requestUrl<ShipperDelivery>('get-info-erordershipping.php', 'post', { banhang_id })),
    'services',
  );
