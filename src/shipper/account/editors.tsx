import { TRY_LATER } from '~/core/texts';
import { type EditedField, FieldEditor, type FieldEditorSettings } from '~/marketplace/profile/FieldEditor';
import { emailFormat } from '~/marketplace/profile/fields';

const editor = (route: string, field: EditedField) => {
  const settings: FieldEditorSettings = {
    ...{ route, role: 'shipper', button: 'Xác nhận', profile: '/shipperpersoninfo', ...field },
  };
  return () => <FieldEditor editor={settings} />;
};

export const EditUserNameShipperPage = editor('/editusernameshipper', {
  title: 'Đổi tên',
  placeholder: 'Nhập tên mới',
  seed: 'fullname',
  empty: 'Họ tên không được để trống.',
  saves: { func: 'uphotenshipper', value: 'hoten', id: 'ShipID' },
});

export const EditEmailShipperPage = editor('/editemailshipper', {
  title: 'Đổi email',
  placeholder: 'Nhập email',
  seed: 'email',
  keyboard: 'email',
  empty: 'Email không được để trống.',
  format: emailFormat,
  unique: {
    ...{ func: 'checkexistemailship', value: 'email', id: 'shipID' },
    ...{ taken: 'Email đã tồn tại trong hệ thống.', refused: TRY_LATER },
  },
  saves: { func: 'changeEmailshipper', value: 'email', id: 'shipID' },
});
