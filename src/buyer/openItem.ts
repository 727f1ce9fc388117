import { equals } from '~/core/backend/reply';
import { link, open, type RouteState } from '~/core/screen/navigation';

export const openProduct = (id: number | string, state: RouteState): Promise<void> =>
  open(link('/productdetail2', { id }), state);

/**
 * Where a service's kind leads. Lists differ in what they take an unknown kind for, and some show every service as a
 * repair: what a buyer can do on the two pages differs, so each list keeps its own rule.
 */
export type ServiceRule = 'unless 0 a rescue' | 'only 1 is a rescue' | 'always a repair';

export function openService(
  service: { id: number | string; kind?: unknown },
  rule: ServiceRule,
  state: RouteState,
): void {
  const rescue =
    (rule === 'unless 0 a rescue' && !equals(service.kind, 0)) ||
    (rule === 'only 1 is a rescue' && equals(service.kind, 1));
  open(link(rescue ? '/servicedetailhelp' : '/servicedetail', { id: service.id }), state);
}
