import { fullPhone } from '~/core/format/contacts';
import { useVisit } from '~/core/screen/frame';
import { open } from '~/core/screen/navigation';
import { TRY_LATER } from '~/core/texts';
import { CartBadge } from '~/core/widgets/badges';
import { EditorLayout } from '~/marketplace/profile/EditorLayout';
import { type EditedField, FieldEditor, type FieldEditorSettings } from '~/marketplace/profile/FieldEditor';
import { personEmail, personName } from '~/marketplace/profile/fields';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import { loadProfile } from './api';

const PROFILE = '/useraccountchangeinfo';
const EARLIER = '/useraccountchangeinfo1';

/** `from` is the screen to which the cart leads back: the editor's own, or its profile. */
const editor = (route: string, field: EditedField, profile = PROFILE, from = route) => {
  const settings: FieldEditorSettings = {
    route,
    role: 'buyer',
    load: loadProfile,
    button: 'Xác nhận',
    profile,
    ...field,
  };
  return function BuyerFieldEditor() {
    const cart = useCartCount(useVisit(route).entry);
    return <FieldEditor editor={settings} end={<CartButton count={cart.count} from={from.slice(1)} />} />;
  };
};

const name = personName('Đổi tên tài khoản', { func: 'changeNamecustomer', value: 'fullname', id: 'nguoilienhe' });
const email = personEmail('checkexistemail', { func: 'changeEmailcustomer', value: 'email', id: 'nguoilienhe' });

const savesPhone = { func: 'changePhonecustomer', value: 'phone', id: 'nguoilienhe', shown: 'didong' };
const phone: EditedField = {
  title: 'Đổi số điện thoại',
  placeholder: 'Nhập số điện thoại',
  seed: 'phone',
  keyboard: 'tel',
  empty: 'Số điện thoại không được để trống.',
  format: { read: fullPhone, wrong: 'Số điện thoại không đúng định dạng.' },
  unique: {
    ...savesPhone,
    func: 'checkexistphone',
    taken: 'Số điện thoại đã tồn tại trong hệ thống.',
    refused: TRY_LATER,
  },
  saves: savesPhone,
};

export const EditUserNamePage = editor('/editusername', name);
export const EditEmailPage = editor('/editemail', email);
export const EditUserName1Page = editor('/editusername1', name, EARLIER, EARLIER);
export const EditPhone1Page = editor('/editphone1', phone, EARLIER, EARLIER);
export const EditEmail1Page = editor('/editemail1', email, '/tab51', '/tab51');

/** These two lead to the cart as it was designed first, which counts nothing. */
const DesignedCart = ({ from }: { from: string }) => (
  <CartBadge Numcart={0} onClick={() => open('/cart', { linknavigate: from })} />
);

export const EditPhonePage = () => (
  <EditorLayout
    title="Đổi số điện thoại"
    fields={[{ placeholder: 'Nhập số điện thoại', number: true }]}
    button="Xác nhận"
    back={PROFILE}
    end={<DesignedCart from="editphone" />}
  />
);

export const ChangePasswordPage = () => (
  <EditorLayout
    title="Đổi mật khẩu"
    fields={[
      { placeholder: 'Mật khẩu cũ', type: 'password' },
      { placeholder: 'Mật khẩu mới', type: 'password' },
    ]}
    button="Xác nhận"
    back="/tab5"
    end={<DesignedCart from="changepassword" />}
  />
);
