import { useState } from 'react';
import { equals, isSet } from '~/core/backend/reply';
import { numberOf } from '~/core/format/numbers';
import { reaches, type ShopVoucher, voucherDiscount } from '~/marketplace/vouchers/vouchers';
import { type AppliedVoucher, type AppliedVouchers, type CartGroup, type CartLine, shopKey } from './records';

/** What the buyer has chosen to pay for. Every sum is made from it and the cart as it was last loaded. */
export interface Chosen {
  /** Lines by id, in the order in which they were selected. */
  ids: string[];
  /** One voucher a shop, under `shopKey`. */
  vouchers: Record<string, ShopVoucher | undefined>;
}

export const isProduct = ({ is_product }: CartGroup | CartLine): boolean => equals(is_product, 1);

export const nameOf = (line: CartLine): string => (isProduct(line) ? line.title : line.services_other_name) ?? '';

/** Not what is sold out, nor a service whose time has passed. */
export const canSelect = (line: CartLine): boolean => equals(isProduct(line) ? line.role : line.hethan, 0);

/** The same product lies in two lines when it is bought with a repair and without one. */
const isSameProduct = (one: CartLine) => (other: CartLine) =>
  other === one ||
  (isProduct(other) &&
    equals(one.service_id, other.service_id ?? '') &&
    numberOf(one.service_capacity_id) === numberOf(other.service_capacity_id));

/** Why a line can't be ordered as it is, with all that is ordered together. */
export function problemWith(line: CartLine, together = [line]): string | undefined {
  const { role = 0, calendar_id, timing_id, hethan } = line;
  if (isProduct(line)) {
    if (!equals(role, 0)) return 'Hết hàng';
    const same = together.filter(isSameProduct(line));
    const wanted = same.reduce((sum, { soluong }) => sum + Number(soluong), 0);
    // One of the lines may be told only what the others leave.
    const stock = Math.max(...same.map(({ soluongcon }) => Number.parseInt(String(soluongcon), 10)));
    return wanted > stock ? 'Số lượng trong kho không đủ' : undefined;
  }
  if (!isSet(calendar_id) || !isSet(timing_id)) return 'Vui lòng chọn thời gian giao';
  return equals(hethan, 1) ? 'Vui lòng chọn lại thời gian giao phù hợp' : undefined;
}

export const linesOf = (groups: CartGroup[]): CartLine[] => groups.flatMap(({ service }) => service);

/** The lines that are selected, in the order of the selection. */
export const selectedOf = (lines: CartLine[], { ids }: Chosen): CartLine[] =>
  ids.flatMap((id) => lines.find((line) => String(line.id) === id) ?? []);

/** Whether everything that can be selected of them is. */
export const allSelected = (lines: CartLine[], chosen: Chosen): boolean => {
  const selectable = lines.filter(canSelect);
  return selectable.length > 0 && selectedOf(selectable, chosen).length === selectable.length;
};

/** An add-on is paid once, whatever the quantity. */
const amountOf = ({ thanhtien, soluong, price_services_other }: CartLine): number =>
  numberOf(thanhtien) * numberOf(soluong) + numberOf(price_services_other);

export const subtotalOf = ({ service }: CartGroup, chosen: Chosen): number =>
  selectedOf(service, chosen).reduce((sum, line) => sum + amountOf(line), 0);

export const voucherOf = (group: CartGroup, { vouchers }: Chosen): ShopVoucher | undefined =>
  isProduct(group) ? vouchers[shopKey(group.nhacungcap_id)] : undefined;

export const withVoucher = (chosen: Chosen, group: CartGroup, voucher: ShopVoucher | undefined): Chosen => ({
  ...chosen,
  vouchers: { ...chosen.vouchers, [shopKey(group.nhacungcap_id)]: voucher },
});

/** What is to pay for the selected lines, each shop's voucher taken off its own part. */
export const totalOf = (groups: CartGroup[], chosen: Chosen): number =>
  groups.reduce((sum, group) => {
    const subtotal = subtotalOf(group, chosen);
    return sum + subtotal - voucherDiscount(subtotal, voucherOf(group, chosen));
  }, 0);

/** A voucher as the checkout sends it with the order. */
export function appliedVoucher(voucher: ShopVoucher, shop_id: number | string): AppliedVoucher {
  const { id, diem_tich_luy, ma_giam_gia, muc_gia_km, ma_kha_dung, gia_tri_don_hang } = voucher;
  const { voucher_discount_type_id, voucher_type_id } = voucher;
  const terms = { id, diem_tich_luy, ma_giam_gia, muc_gia_km, ma_kha_dung, gia_tri_don_hang };
  return { ...terms, voucher_discount_type_id, voucher_type_id, shop_id };
}

export const appliedVouchers = (groups: CartGroup[], chosen: Chosen): AppliedVouchers =>
  Object.fromEntries(
    groups.flatMap((group) => {
      const voucher = voucherOf(group, chosen);
      const shop = group.nhacungcap_id;
      return voucher && shop !== undefined ? [[shopKey(shop), appliedVoucher(voucher, shop)]] : [];
    }),
  );

/** Takes out the vouchers whose shop's part has fallen below their least order. They don't come back by themselves. */
const withinReach = (groups: CartGroup[], chosen: Chosen): Chosen => ({
  ...chosen,
  vouchers: Object.fromEntries(
    groups.flatMap((group) => {
      const voucher = voucherOf(group, chosen);
      return voucher && reaches(subtotalOf(group, chosen), voucher) ? [[shopKey(group.nhacungcap_id), voucher]] : [];
    }),
  ),
});

/** The choice after the cart has been loaded anew: only lines that are still there and can still be selected. */
export const stillChosen = (groups: CartGroup[], chosen: Chosen): Chosen =>
  withinReach(groups, {
    ...chosen,
    ids: selectedOf(linesOf(groups).filter(canSelect), chosen).map(({ id }) => String(id)),
  });

/**
 * The choice of one visit to the cart. It begins with the preselected lines and follows each newly loaded cart.
 */
export function useChosen(visit: string | null, groups: CartGroup[] | undefined, preselected: unknown) {
  const begin = (): Chosen => ({ ids: Array.isArray(preselected) ? preselected.map(String) : [], vouchers: {} });
  const [held, setHeld] = useState({ visit, groups, chosen: begin() });
  let { chosen } = held;
  if (held.visit !== visit || held.groups !== groups) {
    if (held.visit !== visit) chosen = begin();
    if (groups) chosen = stillChosen(groups, chosen);
    setHeld({ visit, groups, chosen });
  }
  const choose = (change: (chosen: Chosen) => Chosen) =>
    setHeld((held) => ({ ...held, chosen: withinReach(held.groups ?? [], change(held.chosen)) }));
  return { chosen, choose };
}
