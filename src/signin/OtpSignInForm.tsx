import { IonButton } from '@ionic/react';
import { callOutline, keypadOutline } from 'ionicons/icons';
import { useState } from 'react';
import { typedCode } from '~/core/format/contacts';
import { ConsentRow } from '~/core/widgets/ConsentRow';
import { Field } from '~/core/widgets/Field';
import { Form } from '~/core/widgets/Form';
import { Icon } from '~/core/widgets/Icon';
import { PhoneField } from '~/core/widgets/PhoneField';
import { CodeCountdown } from './CodeCountdown';
import './signin.css';

export interface Entered {
  phone: string;
  code: string;
  agreed: boolean;
}

interface Props {
  heading: string;
  phoneLength?: number;
  /** When the newest code was sent. */
  sentAt: number | undefined;
  onSend: (phone: string) => void;
  onConfirm: (entered: Entered) => void;
}

/** Phone, code, consent: the sign-in of every role. */
export function OtpSignInForm({ heading, phoneLength, sentAt, onSend, onConfirm }: Props) {
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  const [agreed, setAgreed] = useState(false);
  const send = () => onSend(phone);
  const confirm = () => onConfirm({ phone, code, agreed });

  return (
    <div className="card sign-in">
      <h1>{heading}</h1>
      <Form className="sign-in-phone" onSend={send}>
        <PhoneField maxlength={phoneLength} value={phone} onType={setPhone}>
          <Icon slot="start" icon={callOutline} />
        </PhoneField>
        <IonButton fill="outline" onClick={send}>
          Gửi mã OTP
        </IonButton>
      </Form>
      <Form onSend={confirm}>
        <Field
          label="Nhập mã OTP"
          placeholder="Nhập mã OTP"
          number
          autocomplete="one-time-code"
          read={typedCode}
          value={code}
          onType={setCode}
        >
          <Icon slot="start" icon={keypadOutline} />
        </Field>
      </Form>
      <CodeCountdown sentAt={sentAt} onSend={send} />
      <ConsentRow agreed={agreed} onChange={setAgreed} />
      <IonButton expand="block" onClick={confirm}>
        Xác nhận
      </IonButton>
    </div>
  );
}
