import { validateEmail } from '~/core/format/contacts';
import type { EditedField } from './FieldEditor';

/** An e-mail address as most editors read it. */
export const emailFormat: EditedField['format'] = {
  read: (typed) => (validateEmail(typed) ? typed : undefined),
  wrong: 'Email không đúng định dạng.',
};
