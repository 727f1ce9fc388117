import { post } from '~/core/backend/client';
import { equals } from '~/core/backend/reply';
import { chooseAction } from '~/core/screen/actions';
import { useDialogs } from '~/core/screen/useDialogs';
import type { LoadedRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { changeProfile } from './ownProfile';

interface Edit<P> {
  func: string;
  /** What the func calls the value. */
  field: string;
  value: string;
  /** The value as the record holds it. */
  change: Partial<P>;
  /** What is told once it is saved. */
  told?: string;
}

interface Options<P> {
  person: LoadedRecord<P>;
  /** Reads what is stored by now, when no answer came. */
  load: () => Promise<P>;
  /** Whose data it is, and what the funcs call that. */
  id: string | null;
  idField: string;
  /** Shows what the backend has stored, in place of what was chosen. */
  readsAgain?: boolean;
}

/**
 * Saves what a person changes on the spot. Unless it is read again, the new value is shown at once, and stays: the next
 * visit tells what is stored.
 */
export function usePersonEdits<P extends object>({ person, load, id, idField, readsAgain }: Options<P>) {
  const dialogs = useDialogs();
  const work = useWork();
  return ({ func, field, value, change, told }: Edit<P>) =>
    work.run(async () => {
      if (!readsAgain) person.update((person) => ({ ...person, ...change }));
      try {
        await changeProfile(() => post({ func, [idField]: id, [field]: value }), load, change);
      } catch {
        return void dialogs.failure('Cập nhật thất bại', 'Thông Báo');
      }
      if (told) void dialogs.toast(told);
      if (readsAgain) await person.reload();
    });
}

/** As they are offered. The codes differ between the roles. */
export type Genders = [code: string, text: string][];

export const genderName = (genders: Genders, gender: string | number | undefined): string =>
  genders.find(([code]) => equals(gender, code))?.[1] ?? 'Chọn giới tính';

export const chooseGender = (genders: Genders, gender: string | number | undefined): Promise<string | undefined> =>
  chooseAction(
    'Chọn giới tính',
    genders.map(([value, text]) => ({ value, text, chosen: equals(gender, value) })),
  );
