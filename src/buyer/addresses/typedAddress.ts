import { equals, isSet } from '~/core/backend/reply';
import { fullPhone, typedPhone } from '~/core/format/contacts';
import type { AddressInParts, Region } from './regions';

/** An address while it is typed, part by part. */
export interface TypedAddress {
  placetype: string;
  fullname: string;
  phone: string;
  street: string;
  province?: Region;
  district?: Region;
  ward?: Region;
  isDefault: boolean;
}

const nothing: TypedAddress = { placetype: '', fullname: '', phone: '', street: '', isDefault: false };

const regionOf = (id: Region['id'], name: string): Region | undefined => (isSet(id) ? { id, name } : undefined);

export const typedFrom = (stored: AddressInParts | undefined): TypedAddress =>
  stored
    ? {
        placetype: String(stored.address_type_id ?? ''),
        fullname: stored.fullname ?? '',
        phone: typedPhone(String(stored.phone ?? '')),
        street: stored.address ?? '',
        province: regionOf(stored.province_id, stored.province_name),
        district: regionOf(stored.district_id, stored.district_name),
        ward: regionOf(stored.ward_id, stored.ward_name),
        isDefault: equals(stored.status, 1),
      }
    : nothing;

/** As it travels. */
export const asSent = ({ placetype, fullname, phone, street, province, district, ward, isDefault }: TypedAddress) => ({
  placetype,
  fullname: fullname.trim(),
  phoneNumber: phone,
  address: street.trim(),
  // 0 where there is no ward.
  province: province?.id ?? '',
  district: district?.id ?? '',
  ward: ward?.id ?? 0,
  status: isDefault ? 1 : 0,
});

export type SentParts = ReturnType<typeof asSent>;

export const NO_PROVINCE = 'Vui lòng chọn tỉnh / thành phố!';
export const NO_DISTRICT = 'Vui lòng chọn quận / huyện!';

/** What still keeps it from being saved, the first thing first. */
export const problemWithTyped = (address: TypedAddress, hasWards: boolean): string | undefined =>
  (!address.placetype && 'Vui lòng chọn loại địa chỉ!') ||
  (!address.fullname.trim() && 'Vui lòng nhập họ tên!') ||
  (!address.phone && 'Vui lòng nhập số điện thoại!') ||
  (fullPhone(address.phone) !== address.phone && 'Số điện thoại phải bao gồm 10 số') ||
  (!address.street.trim() && 'Vui lòng nhập địa chỉ nhận hàng!') ||
  (!address.province && NO_PROVINCE) ||
  (!address.district && NO_DISTRICT) ||
  (hasWards && !address.ward && 'Vui lòng chọn phường / xã!') ||
  undefined;
