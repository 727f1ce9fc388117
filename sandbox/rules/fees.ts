import { discounted } from '../../src/core/format/numbers';
import type { OrderLine } from '../../src/marketplace/orders/records';
import type { Order } from '../tables/orders';

const sum = (lines: OrderLine[], amount: (line: OrderLine) => number) =>
  lines.reduce((total, line) => total + amount(line), 0);

const goodsOf = ({ lines }: Order) =>
  sum(lines, ({ dongia, discount, soluong }) => discounted(dongia, discount) * Number(soluong));

/** The repairs that were ordered with products. Whoever brings the parts and does them is paid for them. */
export const repairsCost = ({ lines }: Order) =>
  sum(lines, ({ price_services_other }) => Number(price_services_other) || 0);

/** What the market keeps: a share of what was sold, and one of what was paid. */
function kept(sold: number, paid: number) {
  const [phicodinh, phithanhtoan] = [Math.round(sold * 0.055), Math.round(paid * 0.0202)];
  return { phicodinh, phithanhtoan, phigiaodich: phicodinh + phithanhtoan };
}

/** The money of an order as its shop or repair worker sees it. */
export function providerFees(order: Order) {
  const { discount: voucher, fee: phivanchuyen } = order;
  const tongtiensanpham = goodsOf(order);
  const fees = kept(tongtiensanpham - voucher, tongtiensanpham - voucher + phivanchuyen);
  const doanhthu = tongtiensanpham - voucher - fees.phigiaodich;
  return { tongtiensanpham, phivanchuyen, phidichvu: 0, voucher, ...fees, doanhthu };
}

/** The money of an order as its courier sees it. */
export function courierFees(order: Order) {
  const [tiendichvu, phivanchuyen] = [repairsCost(order), order.fee];
  const earned = tiendichvu + phivanchuyen;
  const { phigiaodich: fees, ...parts } = kept(earned, earned);
  const thuethunhap = Math.round(earned * 0.015);
  // Couriers read the tax as a part of what goes off.
  const phigiaodich = fees + thuethunhap;
  return {
    tiendichvu,
    phivanchuyen,
    ...parts,
    thuethunhap,
    phigiaodich,
    doanhthu: earned - phigiaodich,
    labelphicodinh: 'Phí cố định 5,5% tính trên (tiền dịch vụ + phí vận chuyển)',
    labelphithanhtoan: 'Phí thanh toán 2,02% tính trên (tiền dịch vụ + phí vận chuyển)',
  };
}
