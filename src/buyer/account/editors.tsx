import { useVisit } from '~/core/screen/frame';
import { open } from '~/core/screen/navigation';
import { CartBadge } from '~/core/widgets/badges';
import { EditorLayout } from '~/marketplace/profile/EditorLayout';
import { type EditedField, FieldEditor, type FieldEditorSettings } from '~/marketplace/profile/FieldEditor';
import { personEmail, personName } from '~/marketplace/profile/fields';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';

const PROFILE = '/useraccountchangeinfo';

const editor = (route: string, field: EditedField) => {
  const settings: FieldEditorSettings = {
    ...{ route, role: 'buyer', button: 'Xác nhận', profile: PROFILE, ...field },
  };
  return function BuyerFieldEditor() {
    const cart = useCartCount(useVisit(route).entry);
    return <FieldEditor editor={settings} end={<CartButton count={cart.count} from={route.slice(1)} />} />;
  };
};

export const EditUserNamePage = editor(
  '/editusername',
  personName('Đổi tên tài khoản', { func: 'changeNamecustomer', value: 'fullname', id: 'nguoilienhe' }),
);

export const EditEmailPage = editor(
  '/editemail',
  personEmail('checkexistemail', { func: 'changeEmailcustomer', value: 'email', id: 'nguoilienhe' }),
);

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
