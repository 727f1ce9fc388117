import { Refused } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { useIsHere } from '~/core/screen/frame';
import { finish, type RouteState } from '~/core/screen/navigation';
import { SaveSuccessToast } from '~/core/screen/SaveSuccessToast';
import { announce, useDialogs } from '~/core/screen/useDialogs';
import { tellLateChange } from './lateChanges';

export interface OrderChange {
  /** The order's id. */
  order: string;
  send: () => Promise<unknown>;
  /**
   * Looks at the order when no answer came: nothing while it hasn't changed, and then whether it is as it was chosen.
   * What the backend doesn't show can't be said to be so.
   */
  look: () => Promise<boolean | undefined>;
  /** What is told when it wasn't done. */
  failure: (error: unknown) => string;
  header?: string;
  /** Told once it is done, wherever the user is by then. */
  told?: string;
  /** Where the order is found afterwards, or what comes next. Some have to ask for that. */
  next: string | (() => Promise<string>);
  state?: RouteState;
  /** The paths of the order's earlier screens, which would only lead on again. */
  over?: string[];
}

const DONE_BEFORE = 'Đơn hàng đã thay đổi theo một yêu cầu gửi trước đó. Vui lòng xem lại đơn hàng!';

/**
 * Changes an order, for every role. True when it has changed: as was asked for, or as somebody asked before, which is
 * told then. Whoever asks runs it as the work of a tap.
 */
export function useOrderChange(): (change: OrderChange) => Promise<boolean> {
  const dialogs = useDialogs();
  const isHere = useIsHere();
  return async ({ order, send, look, failure, header, told, next, state, over }) => {
    let asChosen = true;
    // Whoever can't look asks for it again: what is done already is refused.
    const seen = () => look().catch(() => undefined);
    const made = async () => {
      const asChosen = await seen();
      return asChosen !== undefined && { asChosen };
    };
    try {
      ({ asChosen } = await sure(() => send().then(() => ({ asChosen: true })), made, order));
    } catch (error) {
      // Someone may be refused because a second phone was faster with just that.
      if (!(error instanceof Refused && (await seen()))) {
        void dialogs.failure(failure(error), header);
        return false;
      }
    }
    if (told && asChosen) void SaveSuccessToast(told);
    const target = typeof next === 'string' ? next : await next();
    if (isHere()) await finish(target, state, over);
    else tellLateChange();
    if (!asChosen) announce(DONE_BEFORE, header);
    return true;
  };
}
