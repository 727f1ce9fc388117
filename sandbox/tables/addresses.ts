/*
 * Holds the address books that the buyers start with, and the address types they choose from. Each
 * address names its buyer and its type by id, and carries both the full text and a position. Those
 * with `parts` also have province, district and ward split out.
 */
import type { AddressType } from '../../src/buyer/addresses/api';
import type { AddressParts } from '../../src/buyer/addresses/regions';

/** What an address from the map has of these. */
export const noParts: AddressParts = {
  province_id: '0',
  province_name: '',
  district_id: '0',
  district_name: '',
  ward_id: '0',
  ward_name: '',
};

const inHue = (address: string, ward_id: number, ward_name: string): AddressParts => ({
  address,
  province_id: 46,
  province_name: 'Thừa Thiên Huế',
  district_id: 474,
  district_name: 'Thành phố Huế',
  ward_id,
  ward_name,
});

/** One address of a buyer's book. */
export interface OwnedAddress {
  id: number;
  buyer: number;
  /** 1 marks the buyer's default. */
  status: 0 | 1;
  address_type_id: number;
  fullname: string;
  phone: string;
  full_address: string;
  lat: number;
  lng: number;
  /**
   * Left out where only the text and position are known, as in 602 and 603.
   */
  parts?: AddressParts;
}

/**
 * `address_type_id` in the addresses below refers to these ids.
 */
export const addressTypes: AddressType[] = [
  { id: 1, name: 'Nhà riêng' },
  { id: 2, name: 'Văn phòng' },
  { id: 3, name: 'Khác' },
];

/**
 * Spread into the addresses where she is the receiver herself; 603 is also in her book, but goes
 * to someone else and so spells out its own name and phone.
 */
const lanAnh = { buyer: 11, fullname: 'Nguyễn Thị Lan Anh', phone: '0901234567' };

/**
 * Builds new objects on each call, so changes to one market's addresses don't reach the next. Each
 * buyer has one address with status 1: 601 for buyer 11, 604 for buyer 12.
 */
export const addresses = (): OwnedAddress[] => [
  {
    ...lanAnh,
    id: 601,
    status: 1,
    address_type_id: 1,
    full_address: '18 Lê Lợi, Vĩnh Ninh, Huế, Việt Nam',
    lat: 16.4637,
    lng: 107.5909,
    parts: inHue('18 Lê Lợi', 19789, 'Vĩnh Ninh'),
  },
  {
    ...lanAnh,
    id: 602,
    status: 0,
    address_type_id: 2,
    full_address: 'Tầng 5, 52 Hùng Vương, Phú Nhuận, Huế, Việt Nam',
    lat: 16.4612,
    lng: 107.5969,
  },
  {
    id: 603,
    buyer: 11,
    status: 0,
    address_type_id: 3,
    fullname: 'Nguyễn Văn Phúc',
    phone: '0987654321',
    full_address:
      'Nhà trọ Bình An, số 7 Kiệt 42 Nguyễn Văn Tuyết (đi qua cầu, rẽ trái ở quán cà phê Sông Hương), Thuận An, Huế, Việt Nam',
    lat: 16.5487,
    lng: 107.6391,
  },
  {
    id: 604,
    buyer: 12,
    status: 1,
    address_type_id: 1,
    fullname: 'Trần Quốc Bảo',
    phone: '0912345678',
    full_address: '45 Hùng Vương, Phú Nhuận, Huế, Việt Nam',
    lat: 16.4605,
    lng: 107.5963,
    parts: inHue('45 Hùng Vương', 19792, 'Phú Nhuận'),
  },
];
