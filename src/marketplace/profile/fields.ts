import { validateEmail } from '~/core/format/contacts';
import { TRY_LATER } from '~/core/texts';
import type { EditedField } from './FieldEditor';

/** An e-mail address as most editors read it. */
export const emailFormat: EditedField['format'] = {
  read: (typed) => (validateEmail(typed) ? typed : undefined),
  wrong: 'Email không đúng định dạng.',
};

/** A person's own name. */
export const personName = (title: string, saves: EditedField['saves']): EditedField => ({
  title,
  placeholder: 'Nhập tên mới',
  seed: 'fullname',
  capitals: 'words' as const,
  empty: 'Họ tên không được để trống.',
  saves,
});

/** A person's own e-mail address. `check` is the func that tells whether somebody else has it. */
export const personEmail = (check: string, saves: EditedField['saves']): EditedField => ({
  title: 'Đổi email',
  placeholder: 'Nhập email',
  seed: 'email',
  keyboard: 'email' as const,
  empty: 'Email không được để trống.',
  format: emailFormat,
  saves,
  unique: { ...saves, func: check, taken: 'Email đã tồn tại trong hệ thống.', refused: TRY_LATER },
});
