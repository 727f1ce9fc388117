import { IonButton, IonRadio, IonRadioGroup } from '@ionic/react';
import { useState } from 'react';
import { openSheet, Sheet } from '~/core/screen/sheet';
import { momoLogo, napasLogo, vnPayLogo } from '~/core/widgets/pictures';
import type { PaymentMethod } from './api';
import './checkout.css';

const methods: { code: PaymentMethod; label: string; logo: string }[] = [
  { code: '1', label: 'Napas', logo: napasLogo },
  { code: '2', label: 'Momo', logo: momoLogo },
  { code: '3', label: 'VnPay', logo: vnPayLogo },
];

export const methodLabel = (method: PaymentMethod | undefined): string =>
  methods.find(({ code }) => code === method)?.label ?? '';

interface Props {
  method: PaymentMethod | undefined;
  /** Told of each choice at once, however the sheet is closed later. */
  onChoose?: (method: PaymentMethod) => void;
  close: (method?: PaymentMethod) => void;
}

/** Lets the buyer choose how to pay; resolves with the method once that is confirmed. */
export const choosePaymentMethod = (
  method: PaymentMethod | undefined,
  onChoose?: Props['onChoose'],
): Promise<PaymentMethod | undefined> =>
  openSheet<PaymentMethod>({ label: 'Chọn phương thức thanh toán' }, (close) => (
    <PaymentMethodSheet method={method} onChoose={onChoose} close={close} />
  ));

function PaymentMethodSheet({ method, onChoose, close }: Props) {
  const [chosen, setChosen] = useState(method);
  const choose = (code: PaymentMethod) => {
    setChosen(code);
    onChoose?.(code);
  };
  return (
    <Sheet
      title="Chọn phương thức thanh toán"
      close={close}
      footer={<IonButton onClick={() => close(chosen)}>Xác nhận</IonButton>}
    >
      <IonRadioGroup value={chosen} onIonChange={({ detail }) => choose(detail.value)}>
        {methods.map(({ code, label, logo }) => (
          <IonRadio key={code} value={code} justify="space-between" className="payment-method">
            <span className="row">
              <img src={logo} alt="" width="36" height="36" />
              {label}
            </span>
          </IonRadio>
        ))}
      </IonRadioGroup>
    </Sheet>
  );
}
