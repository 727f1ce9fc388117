import { formatPrice } from '../../src/core/format/numbers';
import type { OwnVoucher } from '../../src/marketplace/marketing/vouchers';
import type { StockProduct, VoucherFormat } from '../../src/seller/marketing/api';
import type { Market } from '../market';
import { done, type Fields, type Handler, type Room, refused } from '../protocol';
import { isOffered } from '../rules/goods';
import { both, dayIn, detail, drop, isWhole, itemsIn, type Kind, list, own, providerOf, update } from '../rules/offers';
import { withPercentage } from '../rules/submitted';
import type { Provider } from '../tables/people';
import type { Voucher } from '../tables/vouchers';

const types = [
  { id: 1, name: 'Giảm theo số tiền', description: 'Số tiền giảm (đ)' },
  { id: 2, name: 'Giảm theo phần trăm', description: 'Phần trăm giảm (%)' },
  { id: 3, name: 'Hoàn xu theo số tiền', description: 'Số xu hoàn lại' },
  { id: 4, name: 'Hoàn xu theo phần trăm', description: 'Phần trăm hoàn xu (%)' },
];

/** On what occasion a voucher is given. */
const formats = [
  { id: 1, name: 'Ưu đãi thường ngày' },
  { id: 2, name: 'Tri ân khách quen' },
  { id: 3, name: 'Dịp lễ, Tết' },
] satisfies VoucherFormat[];

const ownVoucher = (voucher: Voucher, provider: Provider): OwnVoucher => ({
  id: voucher.id,
  voucher_name: voucher.ownName,
  ma_giam_gia: voucher.ma_giam_gia,
  flag: voucher.items ? 0 : 1,
  ngaybatdau: voucher.ngaybatdau,
  ngayhethan: voucher.ngayhethan,
  muc_gia_km: voucher.muc_gia_km,
  voucher_type_id: voucher.voucher_type_id,
  voucher_discount_type_id: voucher.voucher_discount_type_id,
  name_discount_type: types[voucher.voucher_discount_type_id - 1]?.name ?? '',
  gia_tri_don_hang: String(voucher.gia_tri_don_hang),
  so_luong_ma: voucher.used + voucher.ma_kha_dung,
  ...(provider.is_product
    ? { product: (voucher.items ?? []).map((id) => ({ service_item_id: id })) }
    : { service: (voucher.items ?? []).map((id) => ({ dichvu_id: id })) }),
});

/** What buyers read of it. */
function inWords(type: number, value: number, least: number, isForSome: boolean) {
  const amount = type % 2 ? `${(value / 1000).toLocaleString('vi-VN')}K` : `${String(value).replace('.', ',')}%`;
  return {
    voucher_name: type < 3 ? `Giảm ${amount}` : `Hoàn ${amount} xu`,
    description: `Cho đơn từ ${formatPrice(least)} đ${isForSome ? ' có sản phẩm được chọn' : ''}`,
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
  const isForSome = (sent.selectVoucherType ?? sent.voucherType) === '0';
  const isAsStored =
    stored?.voucher_discount_type_id === type &&
    stored.muc_gia_km === value &&
    stored.gia_tri_don_hang === least &&
    Boolean(stored.items) === isForSome;
  // A voucher keeps the words that it was given for as long as they are true.
  const { voucher_name, description } = isAsStored ? stored : inWords(type, value, least, isForSome);
  return {
    ownName: sent.nameVoucher ?? '',
    items: isForSome ? items : undefined,
    ngaybatdau: first,
    ngayhethan: last,
    voucher_discount_type_id: type,
    muc_gia_km: value,
    gia_tri_don_hang: least,
    used,
    ma_kha_dung: Math.max(0, Number(sent.numberVoucher) - used),
    voucher_name,
    description,
  };
}

const addVoucher: Handler = (sent, market) => {
  const provider = providerOf(market, sent);
  const terms = provider && voucherIn(market, provider, sent);
  const code = sent.codeVoucher ?? '';
  // The earlier form tells the occasion, and takes longer codes.
  const format =
    sent.voucherFormat === undefined ? formats[0] : formats.find(({ id }) => String(id) === sent.voucherFormat);
  if (!terms || !code || code.length > (sent.voucherFormat ? 7 : 5) || !format) return refused();
  if (market.vouchers.some(({ khomay_id, ma_giam_gia }) => khomay_id === provider.id && ma_giam_gia === code)) {
    return { status: 2, data: { message: 'Mã giảm giá này đã có. Vui lòng nhập mã khác!' } };
  }
  const voucher = { id: market.nextId(), khomay_id: provider.id, ma_giam_gia: code, ...terms };
  market.vouchers.push({ ...voucher, voucher_type_id: format.id, diem_tich_luy: 0 });
  return done();
};

const withValue = withPercentage(({ selectVoucherTypeValueId, promotionVoucher }) =>
  Number(selectVoucherTypeValueId) % 2 ? undefined : promotionVoucher,
);

const vouchers: Kind<Voucher> = {
  rows: (market) => market.vouchers,
  ownerOf: ({ khomay_id }) => khomay_id,
  daysOf: ({ ngaybatdau, ngayhethan }) => [ngaybatdau, ngayhethan],
  draw: ownVoucher,
  idField: 'voucher_id',
  read: voucherIn,
};

/** The vouchers that shops and repair companies make. Which of them a buyer has saved is told elsewhere. */
export const ownVouchers: Room = {
  scripts: {
    ...both('ListVoucher', list(vouchers)),
    ...both('DetailVoucher', detail(vouchers)),
    ...both('AddVoucher', withValue(addVoucher)),
    ...both('UpdateVoucher', withValue(update(vouchers))),
  },
  get: {
    gListStockProductSeller: ({ sellerID }, { products }) =>
      done(
        products
          .filter((product) => isOffered(product) && product.amount > 0 && String(product.nhacungcap_id) === sellerID)
          .map(
            ({ id, title, imageCourse, price, amount }): StockProduct => ({ id, title, imageCourse, price, amount }),
          ),
      ),
    gListVoucherTypeValue: () => done(types),
    gListVoucherFormat: () => done(formats),
    gVoucherWithId: (fields, market) => {
      const found = own(vouchers, fields, market);
      return found ? done([ownVoucher(found.row, found.provider)]) : refused();
    },
    dVoucherSeller: drop(vouchers),
    dVoucherRepairworker: drop(vouchers),
  },
};
