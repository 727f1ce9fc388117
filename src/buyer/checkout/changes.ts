import { linesOf, problemWith } from '../cart/chosen';
import type { CheckoutContent } from './api';
import { amountOf, feeOf, voucherOf } from './totals';

/** What the buyer agrees to, without what changes by itself like the time of arrival. */
const termsOf = ({ address, groups, vouchers }: CheckoutContent): string =>
  [
    [address?.id, address?.full_address],
    ...groups.map((group) => [amountOf(group, vouchers), voucherOf(group, vouchers)?.id, feeOf(group)]),
    ...linesOf(groups).map((line) => [
      ...[line.id, line.thanhtien, line.soluong, line.service_capacity_id, line.services_other_id],
      ...[line.price_services_other, line.calendar_id, line.timing_id],
    ]),
  ].join('\n');

/** Why what the buyer has seen can't be ordered any more as it was; undefined while it can. */
export const problemSince = (seen: CheckoutContent, now: CheckoutContent): string | undefined =>
  linesOf(now.groups)
    .map((line, _, lines) => problemWith(line, lines))
    .find(Boolean) ?? (termsOf(seen) === termsOf(now) ? undefined : 'Giỏ hàng đã thay đổi. Vui lòng kiểm tra lại');
