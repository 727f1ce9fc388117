import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { fullPhone, nationalDigits } from '~/core/format/contacts';
import { useVisit } from '~/core/screen/frame';
import { goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useKeptState } from '~/core/screen/useKeptState';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { Field } from '~/core/widgets/Field';
import { Form } from '~/core/widgets/Form';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { PhoneField } from '~/core/widgets/PhoneField';
import { FormPart } from '~/marketplace/editor/FormSection';
import { CodeCountdown } from './CodeCountdown';
import type { SentCode } from './sendPhoneOtp';
import './signin.css';
import { useOtp } from './useOtp';

const ROUTE = '/registercustomer';
const HEADER = 'Thông Báo';

/** Tells whether a number receives codes. It signs nobody in. */
export function RegisterCustomerPage() {
  const { entry } = useVisit(ROUTE);
  const dialogs = useDialogs();
  const work = useWork();
  const otp = useOtp(HEADER);
  const [phone, setPhone] = useVisitState(entry, '');
  const [code, setCode] = useVisitState(entry, '');
  const [sent, setSent] = useVisitState<SentCode | undefined>(entry, undefined);
  const [sentAt, setSentAt] = useKeptState<number | undefined>(ROUTE, undefined);
  const [agreed, setAgreed] = useState(false);

  const send = () =>
    work.run(async () => {
      const code = await otp.send(`+84${nationalDigits(phone)}`);
      if (!code) return;
      setSent(code);
      setSentAt(code.at);
    });

  const sendFirst = () => {
    if (sent) return;
    if (!phone) void dialogs.message('Vui lòng nhập số điện thoại.', HEADER);
    else if (fullPhone(phone) !== phone) void dialogs.message('Số điện thoại không đúng định dạng.', HEADER);
    else void send();
  };

  const confirm = () => {
    if (!sent) return void dialogs.message('Vui lòng chọn gửi mã OTP!', HEADER);
    if (!code) return void dialogs.message('Vui lòng nhập mã OTP!', HEADER);
    if (code.length !== 6) return void dialogs.message('Mã OTP phải đủ 6 ký tự.', HEADER);
    void work.run(async () => {
      const uid = await otp.check(sent, code);
      if (uid !== undefined) void dialogs.message('Nhập mã xác nhận thành công.', HEADER);
    });
  };

  return (
    <Screen title={<LogoTitle lines={['Phụ tùng chính hãng – Sửa chữa tận nơi']} />} back={goBack}>
      <div className="card sign-in">
        <h1 className="upper-case">đăng ký</h1>
        <FormPart label="Số điện thoại">
          <Form className="sign-in-phone" onSend={sendFirst}>
            <PhoneField placeholder="Nhập số điện thoại" maxlength={10} value={phone} onType={setPhone} />
            {!sent && (
              <IonButton fill="outline" onClick={sendFirst}>
                Gửi mã
              </IonButton>
            )}
          </Form>
        </FormPart>
        <FormPart label="Mã xác nhận">
          <Form className="sign-in-phone" onSend={confirm}>
            <Field
              label="Mã xác nhận"
              placeholder="Nhập mã"
              autocomplete="one-time-code"
              // A copied code may have blanks.
              read={(typed) => typed.replace(/\s/g, '')}
              value={code}
              onType={setCode}
            />
            <IonButton fill="outline" onClick={confirm}>
              Xác nhận
            </IonButton>
          </Form>
        </FormPart>
        <CodeCountdown sentAt={sentAt} onSend={sent && send} />
        <p>Đã có tài khoản ? Đăng nhập</p>
        <label className="row">
          <input type="checkbox" checked={agreed} onChange={({ target }) => setAgreed(target.checked)} />
          <span className="grow">
            Bằng việc đăng kí, bạn đã đồng ý với Drivana về
            <strong className="danger sign-in-terms">Điều khoản dịch vụ & Chính sách bảo mật</strong>
          </span>
        </label>
        <IonButton expand="block" className="upper-case" disabled>
          Đăng ký
        </IonButton>
      </div>
      {otp.captcha}
    </Screen>
  );
}
