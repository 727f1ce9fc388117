import { goBack } from '~/core/screen/navigation';
import { LabelledField } from './FreeField';
import { SellerFields, type SignInForm } from './SignInFormPage';
import { genuine } from './slogans';

export const signInForms = {
  otpconfirm: {
    slogans: [genuine],
    back: goBack,
    heading: 'Nhập mã otp',
    fields: <LabelledField label="Mã OTP của bạn" placeholder="Nhập mã" number />,
    noAccount: 'Chưa có tài khoản ?',
    register: '/registercustomer',
    button: 'Đăng nhập',
    to: '/showposition',
  },
  loginaccount: {
    slogans: [genuine],
    back: goBack,
    heading: 'đăng ký',
    className: 'upper-case-form',
    fields: <LabelledField label="Mật khẩu" placeholder="Nhập mật khẩu" type="password" />,
    button: 'đăng nhập',
    to: '/showposition',
  },
  loginsellereng: {
    back: '/selectrolestart5eng',
    heading: 'Đăng nhập',
    fields: <SellerFields />,
    noAccount: 'Chưa có tài khoản?',
    register: '/registersellereng',
    button: 'Đăng nhập',
    to: '/homesellereng',
  },
} satisfies Record<string, SignInForm>;
