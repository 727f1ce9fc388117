/*
 * Makes the screens for changing a courier's name and email from one set of shared settings, to
 * which each adds its own route and field.
 */
import { type EditedField, FieldEditor, type FieldEditorSettings } from '~/marketplace/profile/FieldEditor';
import { personEmail, personName } from '~/marketplace/profile/fields';
import { loadShipperProfile } from '../profile';

const editor = (route: string, field: EditedField) => {
  // The field is spread last, so any of the keys above that it carries would win.
  const settings: FieldEditorSettings = {
    route,
    role: 'shipper',
    load: loadShipperProfile,
    button: 'Xác nhận',
    profile: '/shipperpersoninfo',
    ...field,
  };
  // The settings are built once, outside the component, so every render passes the same object.
  return () => <FieldEditor editor={settings} />;
};

export const EditUserNameShipperPage = editor(
  '/editusernameshipper',
  personName('Đổi tên', { func: 'uphotenshipper', value: 'hoten', id: 'ShipID' }),
);

export const EditEmailShipperPage = editor(
  '/editemailshipper',
  personEmail('checkexistemailship', { func: 'changeEmailshipper', value: 'email', id: 'shipID' }),
);
