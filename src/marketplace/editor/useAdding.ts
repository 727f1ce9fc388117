import { useRef } from 'react';
import { wholeNumber } from '~/core/format/numbers';
import { choose } from '~/core/screen/useDialogs';
import { type ItemScripts, loadItemCounts } from '../provider/itemLists';

const CHANGED = 'Thông tin bạn gửi lần đầu đã được lưu, những gì sửa sau đó thì chưa. Vui lòng kiểm tra lại!';

/** Tells forms apart. Pictures are too large to be held twice. */
const markOf = (form: object) =>
  JSON.stringify(form, (_, value) => (typeof value === 'string' && value.length > 10_000 ? value.length : value));

/**
 * Adds what a form says to a provider's products or services, for `useSave`. One that was sent without an answer is
 * there all the same when the provider has more than before the first try.
 */
export function useAdding<Form extends object>(
  scripts: Pick<ItemScripts, 'earner' | 'counts'>,
  account: string,
  add: (form: Form) => Promise<unknown>,
) {
  const before = useRef<number>(undefined);
  const sent = useRef('');
  const count = async () => {
    const counts = Object.values(await loadItemCounts(scripts, account));
    return counts.reduce<number>((sum, one) => sum + wholeNumber(one), 0);
  };
  return (form: () => Form) => ({
    async send() {
      before.current ??= await count();
      const now = form();
      sent.current = markOf(now);
      await add(now);
    },
    async made() {
      if (before.current === undefined || (await count()) <= before.current) return false;
      if (markOf(form()) !== sent.current) {
        void choose({ header: 'Thông báo', message: CHANGED, buttons: [{ text: 'Đóng', value: true }] });
      }
      return true;
    },
  });
}
