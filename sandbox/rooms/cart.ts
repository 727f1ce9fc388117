import type { Market } from '../market';
import { done, type Fields, type Handler, listOf, type Room, refused } from '../protocol';
import { bookedTime, daysOf, slotsOf } from '../rules/calendars';
import { cartGroups, linesById, linesOf, productOf, sharesStock, stockOf, takeOut } from '../rules/cart';
import { isOffered } from '../rules/goods';
import { buyerWith, NOBODY } from '../rules/people';
import type { CartRow, ProductRow } from '../tables/cart';
import type { Product } from '../tables/products';

const isProductRow = (row: CartRow | undefined): row is ProductRow => row !== undefined && 'product' in row;

const rowOf = (market: Market, id: string | undefined) => linesById(market, [id ?? ''])[0];

const productRowOf = (market: Market, id: string | undefined) => {
  const row = rowOf(market, id);
  return isProductRow(row) ? row : undefined;
};

const sameGoods = (row: ProductRow) => (other: ProductRow) =>
  sharesStock(row)(other) && other.id !== row.id && other.buyer === row.buyer && other.addOn === row.addOn;

/** Why a product can't be ordered like this, or not any more. */
function problemWith(product: Product | undefined, row: ProductRow, fields: Fields): string | undefined {
  if (!product || !isOffered(product)) return 'Sản phẩm này không còn được bán';
  const { Capacity, services_other, nhacungcap_id } = product;
  const isThere = Capacity.length ? Capacity.some(({ id }) => id === row.variant) : !row.variant;
  if (!isThere) return 'Vui lòng chọn lại phân loại hàng';
  const addOn = services_other.find(({ id }) => id === row.addOn);
  if (row.addOn && !addOn) return 'Vui lòng chọn lại dịch vụ đi kèm';
  // Nobody else sells or fits it.
  const areKnown =
    fields.nhacungcap_id === String(nhacungcap_id) &&
    (!Number(fields.ThosuachuaID) || Number(fields.ThosuachuaID) === addOn?.ncc_id);
  return areKnown ? undefined : 'Sản phẩm không hợp lệ';
}

const NO_SERVICE = 'Dịch vụ này không còn được cung cấp';

/** Puts a line into the one that holds the same, if there is one; that one is then what is left of it. */
function merged(market: Market, row: CartRow): ProductRow | undefined {
  const twin = isProductRow(row) ? market.cart.filter(isProductRow).find(sameGoods(row)) : undefined;
  if (!twin || !isProductRow(row)) return undefined;
  twin.quantity = Math.max(1, Math.min(twin.quantity + row.quantity, stockOf(market, twin)));
  takeOut(market, [row]);
  return twin;
}

/** Status 1 tells that the line fell into another one, 2 that it was changed in place; `data` is what is there now. */
function change(market: Market, id: string | undefined, to: Partial<ProductRow>): object {
  const row = productRowOf(market, id);
  if (!row) return refused();
  Object.assign(row, to);
  const twin = merged(market, row);
  const [group] = cartGroups(market, [twin ?? row]);
  const { id: left, thanhtien: price, soluong, price_services_other } = group?.service[0] ?? {};
  const data = { id: left, price, nhacungcap: group?.nhacungcap_id, soluong, price_services_other };
  return { status: twin ? 1 : 2, data };
}

function add(market: Market, row: CartRow): object {
  const twin = merged(market, row);
  if (!twin) market.cart.push(row);
  return done(String((twin ?? row).id));
}

const calendar =
  (provider: 'thosuachua' | 'nhacungcap'): Handler =>
  (fields, market) => {
    const who = fields[provider] ?? '';
    if (fields.method === 'getcalendar') {
      // A service is done on the days that its company has chosen for it.
      const workdays = market.services.find(({ id }) => String(id) === fields.ServiceID)?.workdays;
      return done({ calendar: daysOf(market, who).filter(({ day_value }) => workdays?.includes(day_value) ?? true) });
    }
    if (fields.method === 'gettiming') return done({ timing: slotsOf(market, who, fields.calendar_id ?? '') });
    return refused();
  };

export const cart: Room = {
  scripts: {
    'cart_info.php': ({ cart_id, nguoilienhe }, market) => {
      if (cart_id !== undefined) return done(cartGroups(market, linesById(market, listOf(cart_id)), true));
      // Only a request by line ids is told the sums and where the providers are.
      const groups = cartGroups(market, linesOf(market, nguoilienhe));
      return done(groups.map(({ tongtien, lat, lng, diachi, ...group }) => group));
    },

    'Add_cart.php': (fields, market) => {
      const { service_id, nguoilienhe, nhacungcap_id, soluong, is_product } = fields;
      if (!buyerWith(market, nguoilienhe)) return refused(NOBODY);
      const owned = { id: market.nextId(), buyer: Number(nguoilienhe) };
      // A service that is ordered again comes without a time.
      if (is_product === '0') {
        const service = serviceOf(market, service_id, nhacungcap_id);
        return service
          ? add(market, { ...owned, service: service.id, worker: service.nhacungcap_id, day: 0, slot: 0 })
          : refused(NO_SERVICE);
      }
      const row: ProductRow = {
        ...owned,
        product: Number(service_id),
        variant: Number(fields.CapacityId) || 0,
        addOn: Number(fields.servicesOtherId) || 0,
        quantity: Math.max(1, Number(soluong) || 1),
      };
      const problem = problemWith(productOf(market, row), row, fields);
      return problem ? refused(problem) : add(market, row);
    },

    'Add_cart_dichvu.php': (fields, market) => {
      const { service_other_id, thosuachua, nguoilienhe, Timing_id: timing_id } = fields;
      if (!buyerWith(market, nguoilienhe)) return refused(NOBODY);
      const service = serviceOf(market, service_other_id, thosuachua);
      if (!service) return refused(NO_SERVICE);
      const time = bookedTime(market, service.nhacungcap_id, { ...fields, timing_id }, service.workdays);
      if (!time) return refused('Vui lòng chọn lại thời gian');
      const owned = { id: market.nextId(), buyer: Number(nguoilienhe) };
      return add(market, { ...owned, service: service.id, worker: service.nhacungcap_id, ...time });
    },

    'ChangeNumCart.php': ({ id_cart, soluong, status }, market) => {
      const row = productRowOf(market, id_cart);
      const value = Number(soluong);
      const wanted = { 1: (row?.quantity ?? 0) - value, 2: (row?.quantity ?? 0) + value, 3: value }[status ?? ''];
      if (!row || !wanted || !Number.isInteger(wanted) || wanted < 1) return refused();
      row.quantity = wanted;
      return done({ soluong: row.quantity });
    },

    'Del_cart_item.php': ({ id_cart }, market) => {
      const row = rowOf(market, id_cart);
      if (!row) return refused();
      takeOut(market, [row]);
      return done();
    },

    'update_Capacity.php': ({ service_capacity_id, id_cart }, market) =>
      change(market, id_cart, { variant: Number(service_capacity_id) }),

    'update_Services_other.php': ({ service_other_id, id_cart }, market) =>
      change(market, id_cart, { addOn: Number(service_other_id) }),

    'Update-calendar-cart.php': (fields, market) => {
      const row = rowOf(market, fields.cart_id);
      if (!row || isProductRow(row) || String(row.buyer) !== fields.nguoilienhe) return refused();
      const time = bookedTime(market, row.worker, fields);
      if (!time) return refused();
      Object.assign(row, time);
      return done();
    },

    'get-thosuachua-calendar.php': calendar('thosuachua'),
    'get-shop-calendar.php': calendar('nhacungcap'),
  },
  get: {
    gsoluongsvbyid: ({ id_cart }, market) => {
      const row = productRowOf(market, id_cart);
      return done(row ? [{ soluong: String(row.quantity) }] : []);
    },
    gservicecapacity: ({ service_item_id }, market) => done(goods(market, service_item_id)?.Capacity ?? []),
    gServicesOtherbysiID: ({ service_item_id }, market) => done(goods(market, service_item_id)?.services_other ?? []),
    gsoluonggiohang: ({ nguoilienhe }, market) => done([{ soluong: linesOf(market, nguoilienhe).length }]),
  },
};

/** A service, with the worker who performs it. */
const serviceOf = ({ services }: Market, service: string | undefined, worker: string | undefined) =>
  services.find((one) => String(one.id) === service && String(one.nhacungcap_id) === worker && isOffered(one));

const goods = ({ products }: Market, id: string | undefined) => products.find((product) => String(product.id) === id);
