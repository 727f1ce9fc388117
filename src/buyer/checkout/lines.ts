import { equals } from '~/core/backend/reply';
import { isSet } from '../cart/CartLineRow';
import { isProduct } from '../cart/chosen';
import type { CartLine } from '../cart/records';

/** Why a line can't be ordered as it is. */
export function problemWith(line: CartLine): string | undefined {
  const { role = 0, calendar_id, timing_id, hethan } = line;
  if (isProduct(line)) return equals(role, 0) ? undefined : 'Hết hàng';
  if (!isSet(calendar_id) || !isSet(timing_id)) return 'Vui lòng chọn thời gian giao';
  return equals(hethan, 1) ? 'Vui lòng chọn lại thời gian giao phù hợp' : undefined;
}
