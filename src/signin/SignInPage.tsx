import { useEffect, useRef, useState } from 'react';
import { SHORTCUTPHONE } from '~/core/backend/settings';
import { isIos } from '~/core/device/phone';
import { type Position, readPosition } from '~/core/device/position';
import { nationalDigits } from '~/core/format/contacts';
import { useVisit } from '~/core/screen/frame';
import { back, goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useKeptState } from '~/core/screen/useKeptState';
import { useStart } from '~/core/screen/useStart';
import { useWork } from '~/core/screen/useWork';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { type Entered, OtpSignInForm } from './OtpSignInForm';
import { buyer, type SignIn, seller, shipper, worker } from './roles';
import type { SentCode } from './sendPhoneOtp';
import { useOtp } from './useOtp';
import { useSignIn } from './useSignIn';

export const RegisterBuyerPage = () => <SignInPage settings={buyer} />;
export const LoginSellerPage = () => <SignInPage settings={seller} />;
export const ShipperRegisterPage = () => <SignInPage settings={shipper} />;
export const RepairworkerPage = () => <SignInPage settings={worker} />;

const TERMS = 'Vui lòng đồng ý điều khoản sử dụng và Chính sách bảo mật của ứng dụng';

function SignInPage({ settings }: { settings: SignIn }) {
  const visit = useVisit(settings.route);
  // Whoever comes back from reading the terms goes on.
  const { entry, state } = useStart(visit, ({ step }) => step === visit.step);
  const dialogs = useDialogs();
  const work = useWork();
  const signIn = useSignIn(settings, back);
  const otp = useOtp();
  const position = useRef<Position>(undefined);
  const [last, setLast] = useState<SentCode & { entry: number }>();
  const [kept, keep] = useKeptState<SentCode | undefined>(settings.route, undefined);
  const sent = last?.entry === entry ? last : kept;

  useEffect(() => {
    if (!settings.located || !entry) return;
    readPosition().then(
      (found) => {
        position.current = found;
      },
      () => undefined,
    );
  }, [entry, settings.located]);

  /** The 9 digits, or nothing after telling what is wrong with them. */
  const digitsOf = (phone: string) => {
    const digits = nationalDigits(phone);
    if (!digits) dialogs.message(phone ? 'Số điện thoại không đúng định dạng' : 'Vui lòng nhập số điện thoại!');
    return digits;
  };

  const send = (phone: string) => {
    const digits = digitsOf(phone);
    if (!digits) return;
    void work.run(async () => {
      const code = await otp.send(`+84${digits}`);
      if (!code) return;
      if (settings.keepsCode) keep(code);
      setLast({ ...code, entry });
    });
  };

  const enter = (phone: string, uid: string) =>
    signIn(phone, uid, { linknavigate: state.linknavigate, position: position.current });

  const confirm = ({ phone, code, agreed }: Entered) => {
    const digits = digitsOf(phone);
    if (!digits) return;
    if (isIos() && SHORTCUTPHONE && phone === SHORTCUTPHONE) {
      if (agreed) void work.run(() => enter(phone, settings.shortcutUid));
      else void dialogs.message(TERMS);
      return;
    }
    const problem =
      (sent?.fullNumber !== `+84${digits}` && settings.noCode) ||
      (code.length !== 6 && 'Mã OTP không được để trống và phải bao gồm 6 ký tự.') ||
      (!agreed && TERMS);
    if (problem || !sent) return void dialogs.message(problem || settings.noCode);
    void work.run(async () => {
      const uid = await otp.check(sent, code);
      if (uid !== undefined) await enter(`0${digits}`, uid);
    });
  };

  return (
    <Screen back={settings.back ?? goBack} title={<LogoTitle />}>
      <OtpSignInForm
        key={entry}
        heading={settings.heading}
        phoneLength={settings.phoneLength}
        sentAt={sent?.at}
        onSend={send}
        onConfirm={confirm}
      />
      {otp.captcha}
    </Screen>
  );
}
