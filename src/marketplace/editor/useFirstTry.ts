import { announce } from '~/core/screen/useDialogs';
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
  /** Whether what was sent without an answer is there all the same. It gets large texts as their length. */
  isThere: (sent: Form) => Promise<boolean>;
}

/**
 * Adds what a form says, for `useSave`. When a try without an answer was taken, and the form has been changed since, the
 * person is told that the changes weren't. `kept` as for `useSave`.
 */
export function useFirstTry(kept?: string) {
  /** The newest first. */
  const sent = useKeptRef<string[]>(kept && `sent ${kept}`);
  return <Form extends object>({ form, add, isThere }: Adding<Form>) => ({
    async send() {
      const now = form();
      sent.current = [...new Set([markOf(now), ...(sent.current ?? [])])];
      await add(now);
      sent.current = [];
    },
    async made() {
      for (const mark of sent.current ?? []) {
        if (!(await isThere(JSON.parse(mark)))) continue;
        sent.current = [];
        if (markOf(form()) !== mark) announce(CHANGED);
        return true;
      }
      return false;
    },
  });
}
