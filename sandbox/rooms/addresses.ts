import type { DeliveryAddress } from '../../src/buyer/cart/records';
import type { Market } from '../market';
import { done, type Fields, type Room, refused } from '../protocol';
import { addressTypes, noParts, type OwnedAddress } from '../tables/addresses';

const bookOf = ({ addresses }: Market, buyer: string | undefined) =>
  addresses.filter((address) => String(address.buyer) === buyer);

const withId = ({ addresses }: Market, id: string | undefined) => addresses.find((one) => String(one.id) === id);

const typenameOf = ({ address_type_id }: OwnedAddress) => addressTypes.find(({ id }) => id === address_type_id)?.name;

/** The record that has the position, as text like much else. */
const placed = (address: OwnedAddress): DeliveryAddress => {
  const { id, fullname, phone, full_address, lat, lng } = address;
  return { id, typename: typenameOf(address), fullname, phone, full_address, lat: String(lat), lng: String(lng) };
};

const valuesOf = (fields: Fields) => ({
  status: fields.status === '1' ? (1 as const) : (0 as const),
  address_type_id: Number(fields.placetype),
  fullname: fields.fullname ?? '',
  phone: fields.phoneNumber ?? '',
  full_address: fields.address ?? '',
  lat: Number(fields.lat),
  lng: Number(fields.lng),
  parts: undefined,
});

/** A book has one default: the one that was last saved as such. */
function keep(market: Market, address: OwnedAddress): object {
  if (address.status === 1) for (const other of bookOf(market, String(address.buyer))) other.status = 0;
  const known = withId(market, String(address.id));
  if (known) Object.assign(known, address);
  else market.addresses.push(address);
  return done(String(address.id));
}

export const addresses: Room = {
  scripts: {
    'delivery-address-map.php': (fields, market) => {
      const { method, nguoilienhe, id } = fields;
      if (method === 'get') {
        const book = bookOf(market, nguoilienhe);
        const chosen = book.find(({ status }) => status === 1) ?? book[0];
        return chosen ? done(placed(chosen)) : { status: 0, data: null };
      }
      if (!market.buyers.some((buyer) => String(buyer.id) === nguoilienhe)) return refused('Tài khoản không tồn tại');
      if (method === 'add') {
        return keep(market, { id: market.nextId(), buyer: Number(nguoilienhe), ...valuesOf(fields) });
      }
      const known = bookOf(market, nguoilienhe).find((one) => String(one.id) === id);
      return known ? keep(market, { ...known, ...valuesOf(fields) }) : refused('Địa chỉ không tồn tại');
    },

    'delivery-address.php': ({ method, id }, market) => {
      const address = method === 'getinfo' && withId(market, id);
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
