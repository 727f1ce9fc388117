import { fullPhone } from '~/core/format/contacts';
import type { DeliveryAddress } from '../cart/records';

/** Who receives the goods, as typed. */
export interface Recipient {
  placetype: string;
  fullname: string;
  phone: string;
}

export const recipientOf = (stored: DeliveryAddress | undefined): Recipient => ({
  placetype: String(stored?.address_type_id ?? ''),
  fullname: stored?.fullname ?? '',
  phone: String(stored?.phone ?? ''),
});

/** What still keeps an address from being saved, the first thing first. */
export const problemWith = ({ placetype, fullname, phone }: Recipient, addressed: boolean): string | undefined =>
  (!placetype && 'Vui lòng chọn loại địa chỉ!') ||
  (!addressed && 'Vui lòng nhập địa chỉ!') ||
  (!fullname.trim() && 'Vui lòng nhập họ tên!') ||
  (!phone && 'Vui lòng nhập số điện thoại!') ||
  (!fullPhone(phone) && 'Số điện thoại không đúng định dạng') ||
  undefined;
