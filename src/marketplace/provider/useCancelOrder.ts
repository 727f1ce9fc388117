import { isSet } from '~/core/backend/reply';
import { within } from '~/core/backend/within';
import { useDialogs } from '~/core/screen/useDialogs';
import { cancelWithReason, useCancelDraft } from '../orders/CancelReasonSheet';
import { Stage } from '../orders/records';
import { isAt } from '../orders/stage';
import type { ProviderOrder } from './useProviderOrder';
import { cancelWorkerOrder, loadWorkerCancelInfo } from './workerOrders';

export interface CancelSetting {
  question: string;
  /** Declines it; "Hủy" unless told. */
  no?: string;
  title: string;
  reasons: { label: string; value: string }[];
  placeholder: string;
  done: string;
  send: (order_id: string, account: string, reason: string) => Promise<unknown>;
  /** Tells why an order was cancelled by its provider; nothing when its buyer did it. */
  reasonOf: (order_id: string, account: string) => Promise<string | undefined>;
  /** The list in which the order is afterwards. */
  next: string;
  /** The one in which it is when it was paid by card and is paid back, for those who have such a list. */
  refunded?: string;
  /** The paths of the order's earlier screens: nobody sets out any more for what was cancelled. */
  over?: string[];
}

const UNREACHABLE = 'Người mua không liên lạc được';

/** For a shop's order and for a repair. The reasons that are sent are the same for both, in the words that are stored. */
export const cancelling = {
  order: {
    question: 'Bạn muốn hủy đơn hàng này ?',
    title: 'Lý do hủy đơn',
    reasons: [
      { label: 'Người mua yêu cầu hủy đơn', value: 'Người mua yêu cầu hủy đơn' },
      { label: UNREACHABLE, value: UNREACHABLE },
      { label: 'Người mua đặt trùng đơn hàng', value: 'Người mua đặt trung đơn hàng' },
    ],
    placeholder: 'Nhập lý do hủy đơn',
    done: 'Hủy đơn hàng thành công',
  },
  repair: {
    question: 'Bạn muốn hủy dịch vụ này ?',
    title: 'Lý do hủy dịch vụ',
    reasons: [
      { label: 'Người mua yêu cầu hủy dịch vụ', value: 'Người mua yêu cầu hủy đơn' },
      { label: UNREACHABLE, value: UNREACHABLE },
      { label: 'Người mua đặt trùng dịch vụ', value: 'Người mua đặt trung đơn hàng' },
    ],
    placeholder: 'Nhập lý do hủy dịch vụ',
    done: 'Hủy dịch vụ thành công',
    send: cancelWorkerOrder,
    async reasonOf(order_id, account) {
      const { id_thosuachua, lydohuy } = await loadWorkerCancelInfo(order_id, account);
      return isSet(id_thosuachua) ? lydohuy : undefined;
    },
  },
} satisfies Record<string, Partial<CancelSetting>>;

/** Lets a provider cancel the order in view, for a reason. */
export function useCancelOrder<T>(order: ProviderOrder<T>, setting: CancelSetting): () => Promise<void> {
  const { question, no, title, reasons, placeholder, done, send, reasonOf, next, refunded, over } = setting;
  const dialogs = useDialogs();
  const draft = useCancelDraft(order.id);
  return async () => {
    if (!(await dialogs.confirm(question, { no })) || !order.exists()) return;
    await cancelWithReason({
      title,
      reasons,
      placeholder,
      draft,
      missing: 'Vui lòng chọn lý do hủy đơn hàng!',
      send: (reason) =>
        order.change({
          send: (id, account) => send(id, account, reason),
          leadsTo: [Stage.refunded, Stage.cancelled],
          async asChosen(_, id, account) {
            const stored = await reasonOf(id, account);
            return stored === undefined ? undefined : stored.trim() === reason.trim();
          },
          told: done,
          over,
          // The order is cancelled by then: nobody waits long to see the right list.
          next: async () =>
            refunded && (await within(3000, isAt(order.id ?? '', [Stage.refunded])).catch(() => false))
              ? refunded
              : next,
        }),
    });
  };
}
