import type { AddressParts } from '../../src/buyer/addresses/regions';
import type { DeliveryAddress } from '../../src/buyer/cart/records';
import type { Market } from '../market';
import { done, type Fields, type Room, refused } from '../protocol';
import { addressTypes, noParts, type OwnedAddress } from '../tables/addresses';
import { districts } from '../tables/districts';
import { provinces } from '../tables/places';

const bookOf = ({ addresses }: Market, buyer: string | undefined) =>
  addresses.filter((address) => String(address.buyer) === buyer);

const withId = ({ addresses }: Market, id: string | undefined) => addresses.find((one) => String(one.id) === id);

const typenameOf = ({ address_type_id }: OwnedAddress) => addressTypes.find(({ id }) => id === address_type_id)?.name;

/** The record that has the position, as text like much else. */
const placed = (address: OwnedAddress): DeliveryAddress => {
  const { id, fullname, phone, full_address, lat, lng } = address;
  return { id, typename: typenameOf(address), fullname, phone, full_address, lat: String(lat), lng: String(lng) };
};

const recipientOf = (fields: Fields) => ({
  status: fields.status === '1' ? (1 as const) : (0 as const),
  address_type_id: Number(fields.placetype),
  fullname: fields.fullname ?? '',
  phone: fields.phoneNumber ?? '',
});

const pointOf = ({ address = '', lat, lng }: Fields) => ({
  full_address: address,
  lat: Number(lat),
  lng: Number(lng),
  parts: undefined,
});

/** Where an address in parts is: in its ward, or in a district that has none. Nothing for parts that don't fit together. */
function partsOf({ address, ...fields }: Fields) {
  const province = provinces.find(({ id }) => String(id) === fields.province);
  const district = districts.find(({ id }) => String(id) === fields.district);
  const ward = district?.wards.find(({ id }) => String(id) === fields.ward);
  if (!address?.trim() || district?.province !== province?.id) return undefined;
  if (!province || !district || (district.wards.length && !ward)) return undefined;
  const { lat, lng } = ward ?? district;
  const names = [address, ward?.wardName, district.TownName, province.title, 'Việt Nam'];
  const parts: AddressParts = {
    address,
    province_id: province.id,
    province_name: province.title,
    district_id: district.id,
    district_name: district.TownName,
    ward_id: ward?.id ?? '',
    ward_name: ward?.wardName ?? '',
  };
  return { full_address: names.filter(Boolean).join(', '), lat, lng, parts };
}

/** A book has one default: the one that was last saved as such. */
function keep(market: Market, address: OwnedAddress): object {
  if (address.status === 1) for (const other of bookOf(market, String(address.buyer))) other.status = 0;
  const known = withId(market, String(address.id));
  if (known) Object.assign(known, address);
  else market.addresses.push(address);
  return done(String(address.id));
}

type Where = Pick<OwnedAddress, 'full_address' | 'lat' | 'lng' | 'parts'>;

function save(market: Market, fields: Fields, where: Where): object {
  const { method, nguoilienhe, id } = fields;
  if (!market.buyers.some((buyer) => String(buyer.id) === nguoilienhe)) return refused('Tài khoản không tồn tại');
  const values = { ...recipientOf(fields), ...where };
  if (method === 'add') return keep(market, { id: market.nextId(), buyer: Number(nguoilienhe), ...values });
  const known = bookOf(market, nguoilienhe).find((one) => String(one.id) === id);
  return known ? keep(market, { ...known, ...values }) : refused('Địa chỉ không tồn tại');
}

export const addresses: Room = {
  scripts: {
    'delivery-address-map.php': (fields, market) => {
      const { method, nguoilienhe } = fields;
      if (method === 'get') {
        const book = bookOf(market, nguoilienhe);
        const chosen = book.find(({ status }) => status === 1) ?? book[0];
        return chosen ? done(placed(chosen)) : { status: 0, data: null };
      }
      return save(market, fields, pointOf(fields));
    },

    'delivery-address.php': (fields, market) => {
      const { method, id } = fields;
      if (method !== 'getinfo') {
        const parts = partsOf(fields);
        return parts ? save(market, fields, parts) : refused('Địa chỉ không hợp lệ');
      }
      const address = withId(market, id);
      if (!address) return refused('Địa chỉ không tồn tại');
      const { status, address_type_id, fullname, phone, full_address, parts = noParts } = address;
      const detail = { status: String(status), address_type_id, fullname, phone, full_address };
      return done({ id: address.id, ...detail, ...parts });
    },
  },
  get: {
    gdeliveryadresslist: ({ nguoilienhe }, market) =>
      done(
        bookOf(market, nguoilienhe).map((address): DeliveryAddress => {
          const { id, status, fullname, phone, full_address } = address;
          return { id, status: String(status), typename: typenameOf(address), fullname, phone, full_address };
        }),
      ),
    gdeliveryadressbyid: ({ id }, market) => {
      const address = withId(market, id);
      return done(address ? [placed(address)] : []);
    },
    gDanhSachTinh: () => done(provinces.filter(({ id }) => districts.some(({ province }) => province === id))),
    gcombodistrictbyprovince: ({ province }) =>
      done(districts.filter((one) => String(one.province) === province).map(({ id, TownName }) => ({ id, TownName }))),
    gcomboward: ({ district }) => {
      const wards = districts.find(({ id }) => String(id) === district)?.wards ?? [];
      return done(wards.map(({ id, wardName }) => ({ id, wardName })));
    },
    gloaidiachi: () => done(addressTypes),
  },
  post: {
    deldeliveryaddress: ({ id }, market) => {
      const address = withId(market, id);
      if (!address) return refused('Địa chỉ không tồn tại');
      market.addresses.splice(market.addresses.indexOf(address), 1);
      return done();
    },
  },
};
