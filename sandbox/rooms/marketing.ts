import { parseISO } from 'date-fns';
import { formatPrice } from '../../src/core/format/numbers';
import type { Period } from '../../src/marketplace/marketing/marketers';
import type { Programme as SentProgramme } from '../../src/marketplace/marketing/programmes';
import type { Advertisement } from '../../src/marketplace/marketing/SponsorForm';
import type { OwnVoucher } from '../../src/marketplace/marketing/vouchers';
import { shownDate, written } from '../clock';
import type { Market } from '../market';
import { done, type Fields, type Handler, listOf, type Room, refused } from '../protocol';
import { isOffered } from '../rules/goods';
import type { Programme } from '../tables/campaigns';
import type { Provider } from '../tables/people';
import type { Good } from '../tables/products';
import type { Voucher } from '../tables/vouchers';

const types = [
  { id: 1, name: 'Giảm theo số tiền', description: 'Số tiền giảm (đ)' },
  { id: 2, name: 'Giảm theo phần trăm', description: 'Phần trăm giảm (%)' },
  { id: 3, name: 'Hoàn xu theo số tiền', description: 'Số xu hoàn lại' },
  { id: 4, name: 'Hoàn xu theo phần trăm', description: 'Phần trăm hoàn xu (%)' },
];

const providerOf = ({ providers }: Market, { sellerID, repairworkerID }: Fields): Provider | undefined =>
  providers.find(({ id, is_product, gone }) => !gone && String(id) === (is_product ? sellerID : repairworkerID));

const goodsOf = ({ products, services }: Market, { id }: Provider): Good[] =>
  [...products, ...services].filter((good) => good.nhacungcap_id === id && good.state !== 'deleted');

/** The chosen items, all of them the provider's own; undefined for anything else. */
function itemsIn(market: Market, provider: Provider, json: string | undefined): number[] | undefined {
  const own = new Set(goodsOf(market, provider).map(({ id }) => id));
  const items = listOf<number | string>(json).map(Number);
  return items.every((id) => own.has(id)) ? items : undefined;
}

/** Whatever form a day arrives in, it is kept as yyyy-MM-dd. */
const dayIn = (text = ''): string | undefined => {
  const day = parseISO(text);
  return Number.isNaN(day.getTime()) ? undefined : written(day).slice(0, 10);
};

function periodOf({ clock }: Market, first: string, last: string): Period {
  const today = clock.day(0).slice(0, 10);
  return today < first ? 'upcoming' : today > last ? 'end' : 'happenning';
}

const isWhole = (text: string | undefined) => /^[1-9]\d*$/.test(text ?? '');

// Vouchers

const ownVoucher = (voucher: Voucher, provider: Provider): OwnVoucher => ({
  ...{ id: voucher.id, voucher_name: voucher.ownName, ma_giam_gia: voucher.ma_giam_gia, flag: voucher.items ? 0 : 1 },
  ...{ ngaybatdau: voucher.ngaybatdau, ngayhethan: voucher.ngayhethan, muc_gia_km: voucher.muc_gia_km },
  voucher_discount_type_id: voucher.voucher_discount_type_id,
  name_discount_type: types[voucher.voucher_discount_type_id - 1]?.name ?? '',
  ...{ gia_tri_don_hang: String(voucher.gia_tri_don_hang), so_luong_ma: voucher.used + voucher.ma_kha_dung },
  ...(provider.is_product
    ? { product: (voucher.items ?? []).map((id) => ({ service_item_id: id })) }
    : { service: (voucher.items ?? []).map((id) => ({ dichvu_id: id })) }),
});

/** What buyers read of it. */
function inWords(type: number, value: number, least: number) {
  const amount = type % 2 ? `${formatPrice(value / 1000)}K` : `${value}%`;
  return {
    voucher_name: type < 3 ? `Giảm ${amount}` : `Hoàn ${amount} xu`,
    description: `Cho đơn từ ${formatPrice(least)} đ`,
  };
}

function voucherIn(market: Market, provider: Provider, sent: Fields, stored?: Voucher) {
  const items = itemsIn(market, provider, sent.productVoucher);
  const [first, last] = [dayIn(sent.selectedDateStart), dayIn(sent.selectedDateEnd)];
  const type = Number(sent.selectVoucherTypeValueId) as Voucher['voucher_discount_type_id'];
  const [value, least] = [Number(sent.promotionVoucher), Number(sent.minOrderVoucher)];
  const isComplete = sent.nameVoucher && first && last && types[type - 1] && value >= 0;
  // Older ones are good for any order.
  const hasLeast = isWhole(sent.minOrderVoucher) || (stored && least === stored.gia_tri_don_hang);
  if (!items || !isComplete || !hasLeast || !isWhole(sent.numberVoucher)) return undefined;
  const used = stored?.used ?? 0;
  return {
    ...{ ownName: sent.nameVoucher ?? '', items: sent.selectVoucherType === '0' ? items : undefined },
    ...{ ngaybatdau: first, ngayhethan: last, voucher_discount_type_id: type, muc_gia_km: value },
    ...{ gia_tri_don_hang: least, used, ma_kha_dung: Math.max(0, Number(sent.numberVoucher) - used) },
    ...inWords(type, value, least),
  };
}

const addVoucher: Handler = (sent, market) => {
  const provider = providerOf(market, sent);
  const terms = provider && voucherIn(market, provider, sent);
  const code = sent.codeVoucher ?? '';
  if (!terms || !code || code.length > 5) return refused();
  if (market.vouchers.some(({ khomay_id, ma_giam_gia }) => khomay_id === provider.id && ma_giam_gia === code)) {
    return { status: 2, data: { message: 'Mã giảm giá đã được sử dụng!' } };
  }
  const voucher = { id: market.nextId(), khomay_id: provider.id, ma_giam_gia: code, ...terms };
  market.vouchers.push({ ...voucher, voucher_type_id: 1, diem_tich_luy: 0 });
  return done();
};

// Promotions

const ownProgramme = (
  { id, title, percent, limit, first, last, items }: Programme,
  provider: Provider,
): SentProgramme => ({
  ...{ id, title, mucthuong: String(percent), gioihan: limit, ngaybatdau: first, ngayhethan: last },
  ...(provider.is_product
    ? { product: items.map((id) => ({ sanpham_id: String(id) })) }
    : { service: items.map((id) => ({ dichvu_id: String(id) })) }),
});

function programmeIn(market: Market, provider: Provider, sent: Fields) {
  const items = itemsIn(market, provider, sent.productProgramme);
  const [first, last] = [dayIn(sent.selectedDateStart), dayIn(sent.selectedDateEnd)];
  if (!items?.length || !sent.nameProgramme || !first || !last) return undefined;
  if (!isWhole(sent.discountProgramme) || !isWhole(sent.limitProgramme)) return undefined;
  const numbers = { percent: Number(sent.discountProgramme), limit: Number(sent.limitProgramme) };
  return { title: sent.nameProgramme, first, last, items, ...numbers };
}

// Both

interface Kind<Row extends { id: number }> {
  rows: (market: Market) => Row[];
  ownerOf: (row: Row) => number;
  daysOf: (row: Row) => [string, string];
  draw: (row: Row, provider: Provider) => { ngaybatdau: string; ngayhethan: string };
  idField: string;
  read: (market: Market, provider: Provider, sent: Fields, stored?: Row) => object | undefined;
}

const vouchers: Kind<Voucher> = {
  rows: (market) => market.vouchers,
  ownerOf: ({ khomay_id }) => khomay_id,
  daysOf: ({ ngaybatdau, ngayhethan }) => [ngaybatdau, ngayhethan],
  draw: ownVoucher,
  idField: 'voucher_id',
  read: voucherIn,
};
const programmes: Kind<Programme> = {
  rows: (market) => market.programmes,
  ownerOf: ({ provider }) => provider,
  daysOf: ({ first, last }) => [first, last],
  draw: ownProgramme,
  idField: 'programme_id',
  read: programmeIn,
};

const list =
  <Row extends { id: number }>({ rows, ownerOf, daysOf, draw }: Kind<Row>): Handler =>
  (fields, market) => {
    const provider = providerOf(market, fields);
    if (!provider) return refused();
    const own = rows(market).filter((row) => ownerOf(row) === provider.id);
    const shown = own.filter((row) => periodOf(market, ...daysOf(row)) === fields.nametab).reverse();
    // Lists show the days as they are sent.
    return done(
      shown.map((row) => {
        const { ngaybatdau, ngayhethan, ...rest } = draw(row, provider);
        const [first, last] = [shownDate(ngaybatdau), shownDate(ngayhethan)];
        // An earlier list of vouchers reads them by other names.
        return { ...rest, ngaybatdau: first, ngayhethan: last, time_start: first, time_end: last };
      }),
    );
  };

const own =
  <Row extends { id: number }>({ rows, ownerOf, idField }: Kind<Row>, provider: Provider, fields: Fields) =>
  (market: Market) =>
    rows(market).find((row) => String(row.id) === fields[idField] && ownerOf(row) === provider.id);

const detail =
  <Row extends { id: number }>(kind: Kind<Row>): Handler =>
  (fields, market) => {
    const provider = providerOf(market, fields);
    const row = provider && own(kind, provider, fields)(market);
    return row ? done(kind.draw(row, provider)) : refused();
  };

const update =
  <Row extends { id: number }>(kind: Kind<Row>): Handler =>
  (fields, market) => {
    const provider = providerOf(market, fields);
    const row = provider && own(kind, provider, fields)(market);
    const terms = row && kind.read(market, provider, fields, row);
    if (!terms) return refused();
    Object.assign(row, terms);
    return done();
  };

const drop =
  <Row extends { id: number }>({ rows }: Kind<Row>): Handler =>
  ({ id }, market) => {
    const at = rows(market).findIndex((row) => String(row.id) === id);
    if (at < 0) return refused();
    rows(market).splice(at, 1);
    return done();
  };

const addProgramme: Handler = (sent, market) => {
  const provider = providerOf(market, sent);
  const terms = provider && programmeIn(market, provider, sent);
  if (!terms) return refused();
  market.programmes.push({ id: market.nextId(), provider: provider.id, ...terms });
  return done();
};

// Advertisements

const ads: Handler = (fields, market) => {
  const provider = providerOf(market, fields);
  if (!provider) return refused();
  const known = market.advertising.find((one) => one.provider === provider.id);
  if (!known) return done({});
  const data: Advertisement = {
    ...{ is_ngansach: known.limited, sotien: known.money, ngaybatdau: known.first, ngayketthuc: known.last },
    is_khonggioihan: known.automatic,
    ...(provider.is_product
      ? { product: known.items.map((id) => ({ service_item_id: id })) }
      : { service: known.items.map((id) => ({ service_sub_id: id })) }),
  };
  return done(data);
};

const saveAds: Handler = (sent, market) => {
  const provider = providerOf(market, sent);
  const items = provider && itemsIn(market, provider, sent.productAdvertisement);
  const first = dayIn(sent.selectedDateStart);
  const last = sent.time === '1' ? dayIn(sent.selectedDateEnd) : null;
  if (!provider || !items?.length || !first || last === undefined || !sent.budget) return refused();
  const known = market.advertising.findIndex((one) => one.provider === provider.id);
  market.advertising.splice(known < 0 ? market.advertising.length : known, 1, {
    ...{ provider: provider.id, limited: sent.budget, money: sent.money ?? '0', first, last, items },
    automatic: sent.is_khonggioihan ?? '0',
  });
  return done();
};

const both = (name: string, handler: Handler) => ({
  [`${name}Seller.php`]: handler,
  [`${name}Repairworker.php`]: handler,
});

/** What shops and repair companies do to be found and chosen. */
export const marketing: Room = {
  scripts: {
    ...both('ListVoucher', list(vouchers)),
    ...both('DetailVoucher', detail(vouchers)),
    ...both('AddVoucher', addVoucher),
    ...both('UpdateVoucher', update(vouchers)),
    ...both('ListProgramme', list(programmes)),
    ...both('DetailProgramme', detail(programmes)),
    ...both('AddProgramme', addProgramme),
    ...both('UpdateProgramme', update(programmes)),
    ...both('DetailAdvertisement', ads),
    ...both('UpdateAdvertisement', saveAds),
  },
  get: {
    gListVoucherTypeValue: () => done(types),
    gListProductSeller: ({ sellerID }, { products }) =>
      done(
        products
          .filter((product) => isOffered(product) && String(product.nhacungcap_id) === sellerID)
          .map(({ id, title, imageCourse, price, amount }) => ({ id, title, imageCourse, price, count: amount })),
      ),
    gListServiceRepairworker: ({ repairworkerID }, { services }) =>
      done(
        services
          .filter((service) => isOffered(service) && String(service.nhacungcap_id) === repairworkerID)
          .map(({ id, name, image, price }) => ({ id: String(id), name, image, price })),
      ),
    dVoucherSeller: drop(vouchers),
    dVoucherRepairworker: drop(vouchers),
    dProgrammeSeller: drop(programmes),
    dProgrammeRepairworker: drop(programmes),
  },
};
