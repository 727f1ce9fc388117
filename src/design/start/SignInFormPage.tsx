/*
 * Draws a sign-in card whose heading, fields and targets come from the caller. The fields arrive
 * as finished nodes and the page gets no values from them, so going on depends on nothing but
 * `to`. `SellerFields` is one such set of fields, and its inputs keep their own text.
 */
import { IonButton } from '@ionic/react';
import { callOutline, keypadOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { AppLink } from '~/core/screen/AppLink';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { Form } from '~/core/widgets/Form';
import { Icon } from '~/core/widgets/Icon';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { FreeField } from './FreeField';
import './signin.css';

export interface SignInForm {
  slogans?: string[];
  /**
   * Either a path or a function to run, such as `goBack`.
   */
  back: string | (() => void);
  heading: string;
  fields: ReactNode;
  /** Before the link to where one registers. */
  noAccount?: string;
  /**
   * Path of the screen to register on. Without it the whole line is left out, `noAccount`
   * included.
   */
  register?: string;
  button: string;
  /** Where the button leads, whatever has been typed. */
  to: string;
  className?: string;
}

/** Takes what a sign-in needs, and lets everybody in. */
export function SignInFormPage({
  slogans,
  back,
  heading,
  fields,
  noAccount,
  register,
  button,
  to,
  className,
}: SignInForm) {
  // Shared by the form's `onSend` and the button's click, so both ways of going on lead to the
  // same screen.
  const enter = () => open(to);
  return (
    <Screen title={<LogoTitle lines={slogans} />} back={back}>
      <Form className={`card demo-form ${className}`} onSend={enter}>
        <h1>{heading}</h1>
        {fields}
        {register && (
          <p className="demo-register">
            {noAccount} <AppLink to={register}>Đăng ký ngay</AppLink>
          </p>
        )}
        <IonButton expand="block" onClick={enter}>
          {button}
        </IonButton>
      </Form>
    </Screen>
  );
}

/**
 * A phone number and a code, to be given as `fields`. The button beside the number only shows the
 * development notice; it requests no code.
 */
export const SellerFields = () => {
  const { inDevelopment } = useDialogs();
  return (
    <>
      <div className="demo-phone">
        <FreeField label="Số điện thoại" placeholder="Số điện thoại" type="tel" number>
          <Icon slot="start" icon={callOutline} />
        </FreeField>
        <IonButton fill="outline" onClick={inDevelopment}>
          Gửi mã OTP
        </IonButton>
      </div>
      <FreeField label="Nhập mã OTP" placeholder="Nhập mã OTP" number>
        <Icon slot="start" icon={keypadOutline} />
      </FreeField>
    </>
  );
};
