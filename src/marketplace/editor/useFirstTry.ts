import { choose } from '~/core/screen/useDialogs';
import { useKeptRef } from '~/core/screen/useKeptState';

const CHANGED = 'Thông tin gửi lần đầu đã được lưu, nhưng các thay đổi sau đó thì chưa. Vui lòng kiểm tra lại!';

/** Tells forms apart. Pictures are too large to be held twice, and files say nothing of themselves. */
const markOf = (form: object) =>
  JSON.stringify(form, (_, value) => {
    if (value instanceof File) return [value.name, value.size, value.lastModified];
    return typeof value === 'string' && value.length > 10_000 ? value.length : value;
  });

interface Adding<Form> {
  form: () => Form;
  add: (form: Form) => Promise<unknown>;
  /** Whether what was sent without an answer is there all the same. */
  isThere: () => Promise<boolean>;
}

/**
 * Adds what a form says, for `useSave`. When a try without an answer was taken, and the form has been changed since, the
 * person is told that the changes weren't. `kept` as for `useSave`.
 */
export function useFirstTry(kept?: string) {
  const sent = useKeptRef<string>(kept && `sent ${kept}`);
  return <Form extends object>({ form, add, isThere }: Adding<Form>) => ({
    async send() {
      const now = form();
      sent.current = markOf(now);
      await add(now);
    },
    async made() {
      if (!(await isThere())) return false;
      if (markOf(form()) !== sent.current) {
        void choose({ header: 'Thông báo', message: CHANGED, buttons: [{ text: 'Đóng', value: true }] });
      }
      return true;
    },
  });
}
