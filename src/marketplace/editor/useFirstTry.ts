import { announce } from '~/core/screen/useDialogs';
import { useKeptRef } from '~/core/screen/useKeptState';

const CHANGED = 'Thông tin gửi lần đầu đã được lưu, nhưng các thay đổi sau đó thì chưa. Vui lòng kiểm tra lại!';

/** The form's values as a text, to compare them. Pictures are too large to keep: only their length is. */
const markOf = (form: object) =>
  JSON.stringify(form, (_, value) => {
    if (value instanceof File) return [value.name, value.size, value.lastModified];
    return typeof value === 'string' && value.length > 10_000 ? value.length : value;
  });

interface Adding<Form> {
  form: () => Form;
  add: (form: Form) => Promise<unknown>;
  /** Whether values that were sent without a response are stored. Large texts among them are replaced by their length. */
  isThere: (sent: Form) => Promise<boolean>;
}

/**
 * `send` and `made` of `useSave`, for a form that adds something. If a request without a response was stored, but the user
 * has changed the form since, a message says that these changes aren't saved. `kept` as for `useSave`.
 */
export function useFirstTry(kept?: string) {
  /** The values of all requests that haven't succeeded, the newest first. */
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
