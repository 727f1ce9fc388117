import { describe, expect, test } from 'vitest';
import { inDong } from '~/core/format/numbers';
import type { AppliedVoucher, AppliedVouchers, CartLine } from '../cart/records';
import type { CheckoutGroup } from './api';
import { resultAt } from './cardPayment';
import { withChoice, withEstimate } from './delivery';
import { prepareOrder } from './prepareOrder';
import { CheckoutTotals, shownSum } from './totals';

const voucher = (shop_id: number, type: number | string, muc_gia_km: number | string, least = 0): AppliedVouchers => {
  const terms = { voucher_discount_type_id: type, muc_gia_km, gia_tri_don_hang: least };
  return { [`shop_${shop_id}`]: { id: type, shop_id, ...terms } as AppliedVoucher };
};

const group = (
  is_product: 0 | 1,
  provider: number,
  tongtien: number | string,
  phivanchuyen: number,
): CheckoutGroup => ({
  is_product,
  tongtien,
  phivanchuyen,
  sokm: 1,
  time_value: 30,
  ...(is_product ? { nhacungcap_id: provider } : { thosuachua_id: provider }),
  ngaygiao_dukien: '',
  ngaygiao_dukien_text: '',
  ngaygiao_tmp: '',
  service: [{ id: provider, is_product, price_services_other: '50000' } as CartLine],
});

const shops = [group(1, 101, '250000', 15000), group(1, 102, 99999, 20000)];
const worker = group(0, 201, '180000', 30000);

const address = { id: 1, fullname: '', phone: '', full_address: '', lat: 1, lng: 2 };
const vehicle = [{ level: 3, service_id: 3, name: 'Vios' }];
const choices = { nguoilienhe: '11', paymentMethod: '1' as const, vehicle, ghichu: '' };

describe('what the checkout shows is what it orders', () => {
  test.each([
    ['without vouchers', {}, 349_999, 0],
    ['an amount', voucher(101, '1', '20000', 250000), 329_999, 20_000],
    ['an amount above its shop’s part', voucher(102, 1, 500_000), 250_000, 99_999],
    ['a percentage of its own shop, with its fraction', voucher(102, '2', '15%'), 334_999.15, 14_999.85],
    ['below the least order', voucher(101, 1, 20_000, 250_001), 349_999, 0],
    ['coins given back', voucher(101, 3, 20_000), 349_999, 0],
    ['one of each shop', { ...voucher(101, 2, '10'), ...voucher(102, 1, 9999) }, 315_000, 34_999],
  ])('%s', (_, vouchers, left, discount) => {
    const groups = [...shops, worker];
    const totals = CheckoutTotals(groups, vouchers);
    expect(totals).toEqual({
      // Beside the repairs that go with them, and before the vouchers.
      tamtinhtienhang: 249_999,
      tamtinhdichvu: 180_000,
      vanchuyen: 35_000,
      tongtien: left + 180_000 + 35_000,
      totalgiamgiashop: discount,
      phidichvu: 100_000,
    });
    const order = prepareOrder({ address, groups, vouchers }, choices);
    if (typeof order === 'string') throw new Error(order);
    const sent = JSON.parse(String(order.fields.Service_Cart)) as { tongdonhang: number }[];
    expect(sent.reduce((sum, { tongdonhang }) => sum + tongdonhang, 0)).toBe(totals.tongtien);
    expect(order).toMatchObject({ total: totals.tongtien, fields: { totalPrice: totals.tongtien } });
  });

  test('a voucher that no longer counts isn’t sent either', () => {
    const vouchers = { ...voucher(101, 1, 20_000, 900_000), ...voucher(102, 4, 5) };
    const order = prepareOrder({ address, groups: shops, vouchers }, choices);
    expect(order).toMatchObject({ fields: { voucher_list: JSON.stringify([vouchers.shop_102]) } });
  });

  test('half a đồng is rounded alike before and after', () => expect(inDong('915004.5')).toBe(shownSum(915_004.5)));

  test.each([
    [{ nguoilienhe: null, paymentMethod: undefined, vehicle: [] }, /Đăng nhập/],
    [{ paymentMethod: undefined, vehicle: [] }, /phương thức thanh toán/],
    [{ vehicle: [] }, /phương tiện/],
    [{}, /sau \d\d:\d\d$/],
  ])('tells first what is missing first (%#)', (lacking, problem) => {
    const late = { ...group(1, 101, 250_000, 15_000), orderTime: 1, ngaygiao_dukien: '13:00, 04/07/2020' };
    expect(prepareOrder({ address, groups: [late], vouchers: {} }, { ...choices, ...lacking })).toMatch(problem);
  });
});

describe('delivery times', () => {
  const [shop] = shops as [CheckoutGroup];
  const estimate = { time_value: '30', distance_value: '4.2', fee: '19000' };

  test('an arrival after midnight is told by its day', () => {
    expect(withEstimate(shop, estimate, new Date(2026, 11, 31, 23, 50))).toMatchObject({
      ngaygiao_dukien: '01:05, 01/01/2027',
      ngaygiao_dukien_text: '01:05, 01/01',
      ngaygiao_tmp: '01:05 - 01/01',
      phivanchuyen: 19_000,
    });
    expect(withEstimate(shop, estimate, new Date(2026, 11, 31, 9, 0)).ngaygiao_dukien_text).toBe('10:15, Hôm nay');
  });

  test.each([{}, { ...estimate, fee: null }, { ...estimate, time_value: 'soon' }])('no total without %o', (reply) => {
    const { phivanchuyen, ...shop } = group(1, 101, '250000', 0);
    const shown = withEstimate(shop, reply as never, new Date());
    expect(CheckoutTotals([shown], {})).toMatchObject({ tamtinhtienhang: 200_000, vanchuyen: NaN, tongtien: NaN });
  });

  test('the buyer’s choice takes the estimate’s place', () => {
    const day = { value: 20260704, text: 'Thứ Bảy 04/07', date_text: '04/07/2026', day_value: 6 };
    expect(withChoice(shop, { day, slot: { value: 3, text: '13:00' } })).toMatchObject({
      ngaygiao_dukien: '13:00, 04/07/2026',
      ngaygiao_dukien_text: '13:00, Thứ Bảy 04/07',
      orderTime: new Date(2026, 6, 4, 13).getTime() / 1000,
    });
  });
});

test.each([
  ['https://any.vn/VnPay/vnpay_return.php?vnp_ResponseCode=00&vnp_TxnRef=R1', { transaction_ref: 'R1' }],
  [
    'https://any.vn/a/b/vnpay_return.php?vnp_ResponseCode=75&vnp_TxnRef=R1',
    { problem: 'Ngân hàng thanh toán đang bảo trì' },
  ],
  ['https://any.vn/vnpay_return.php?vnp_ResponseCode=00', { problem: 'Lỗi hệ thống, Vui lòng thử lại sau!' }],
  ['https://any.vn/vnpay_return.php', { problem: 'Lỗi hệ thống, Vui lòng thử lại sau!' }],
  ['https://any.vn/vnpay_return.php5?vnp_ResponseCode=00&vnp_TxnRef=R1', undefined],
  ['https://any.vn/vnpay_return.php/more?vnp_ResponseCode=00&vnp_TxnRef=R1', undefined],
  ['https://any.vn/pay?next=/vnpay_return.php&vnp_ResponseCode=00', undefined],
  ['about:blank', undefined],
  ['', undefined],
])('reads the result of a card payment from %s', (address, result) => expect(resultAt(address)).toEqual(result));
