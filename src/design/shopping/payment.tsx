/*
 * Lets a buyer pick how to pay, then asks two things before going on. The page holds the chosen
 * method, while the radio list only draws it and reports a new pick. A tap on the footer button
 * asks for a confirmation first and for a phone number second, and a refusal at either step ends
 * the flow there.
 */
import { IonButton } from '@ionic/react';
import { cardOutline, cashOutline } from 'ionicons/icons';
import { useState } from 'react';
import { Screen } from '~/core/screen/Screen';
import { openSheet, Sheet } from '~/core/screen/sheet';
import { useDialogs } from '~/core/screen/useDialogs';
import { Icon } from '~/core/widgets/Icon';
import { OptionRadios } from '~/core/widgets/OptionSheet';
import { PhoneField } from '~/core/widgets/PhoneField';
import './shopping.css';

interface Method {
  id: string;
  label: string;
  icon: string;
}

const onDelivery: Method = { id: 'codPayment', label: 'Thanh toán khi nhận hàng (COD)', icon: cashOutline };
export const byCard: Method = { id: 'creditCardPayment', label: 'Thẻ tín dụng / ghi nợ', icon: cardOutline };

interface ChoiceProps {
  methods: Method[];
  chosen: Method;
  onChoose: (method: Method) => void;
}

/**
 * The caller owns the choice: the id of chosen marks the radio, and onChoose hands back the whole
 * method. Two methods with one id could not be told apart.
 */
export const PaymentChoice = ({ methods, chosen, onChoose }: ChoiceProps) => (
  <OptionRadios
    options={methods}
    chosen={chosen.id}
    onChoose={onChoose}
    draw={({ label, icon }) => (
      <span className="row payment-kind">
        <Icon icon={icon} color="primary" />
        {label}
      </span>
    )}
  />
);

/** How a buyer who has to sign in for it pays. */
export function PaymentMethodPage() {
  // Starting on a real method means that the radios are never without a choice.
  const [method, setMethod] = useState(onDelivery);
  const { confirm, inDevelopment } = useDialogs();

  const goOn = async () => {
    const question = 'Vui lòng đăng nhập / đăng ký để tiến hành thanh toán';
    if (!(await confirm(question, { header: 'Thông báo', yes: 'Tiếp tục' }))) return;
    // The order matters, since the sheet opens only after a yes to the question. Closing the sheet
    // passes no value, so just the true of its button leads on. The sheet's function is a const
    // further down, which works because this runs on a tap, after the module has loaded.
    if (await askForNumber()) await inDevelopment();
  };

  return (
    <Screen
      title="Phương thức thanh toán"
      back="/checkout"
      footer={
        <div className="actions">
          <IonButton onClick={goOn}>Đồng Ý</IonButton>
        </div>
      }
    >
      <section className="card payment-methods">
        <h2>Chọn phương thức thanh toán</h2>
        <PaymentChoice methods={[onDelivery, byCard]} chosen={method} onChoose={setMethod} />
      </section>
    </Screen>
  );
}

/** True when a code is wanted, whatever the number. */
const askForNumber = () =>
  openSheet<boolean>({ label: 'Nhập số điện thoại' }, (close) => (
    <Sheet
      title="Nhập số điện thoại"
      close={() => close()}
      footer={<IonButton onClick={() => close(true)}>Gửi mã OTP</IonButton>}
    >
      <NumberField />
    </Sheet>
  ));

function NumberField() {
  // The state sits in a component because askForNumber is a plain function, which may not call
  // hooks.
  const [phone, setPhone] = useState('');
  return (
    <div className="sheet-field">
      <PhoneField placeholder="Số điện thoại của bạn" value={phone} onType={setPhone} />
    </div>
  );
}
