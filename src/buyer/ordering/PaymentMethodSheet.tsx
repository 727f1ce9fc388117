/*
 * Asks for a payment method in a sheet and resolves with its code. The choice is kept in the
 * sheet's own state until "Xác nhận" passes it to `close`, but `onChoose` hears of each one at
 * once.
 */
import { IonButton, IonRadio, IonRadioGroup } from '@ionic/react';
import { add } from 'ionicons/icons';
import { useState } from 'react';
import { openSheet, Sheet } from '~/core/screen/sheet';
import { useDialogs } from '~/core/screen/useDialogs';
import { Icon } from '~/core/widgets/Icon';
import { type PaymentMethod, paymentMethods } from './paymentMethods';
import './ordering.css';

interface Props {
  method: PaymentMethod | undefined;
  /** Called at each choice, before it is confirmed. */
  onChoose?: (method: PaymentMethod) => void;
  /** Shows the button to add another payment method. */
  adds?: boolean;
  /**
   * Without an argument it means that nothing was confirmed. Confirming before anything is chosen
   * gives undefined too, so a caller can't tell the two apart.
   */
  close: (method?: PaymentMethod) => void;
}

/** Lets the buyer choose a payment method; undefined if the sheet is closed without "Xác nhận". */
export const choosePaymentMethod = (
  method: PaymentMethod | undefined,
  onChoose?: Props['onChoose'],
  adds = false,
): Promise<PaymentMethod | undefined> =>
  openSheet<PaymentMethod>({ label: 'Chọn phương thức thanh toán' }, (close) => (
    <PaymentMethodSheet method={method} onChoose={onChoose} adds={adds} close={close} />
  ));

function PaymentMethodSheet({ method, onChoose, adds, close }: Props) {
  const dialogs = useDialogs();
  // `method` is just the starting value: a later change of the prop wouldn't move the selection.
  const [chosen, setChosen] = useState(method);
  // Whoever passes `onChoose` must be ready for choices that are never confirmed: a buyer may tap
  // two methods and then close the sheet, which gives two calls and an undefined result.
  const choose = (code: PaymentMethod) => {
    setChosen(code);
    onChoose?.(code);
  };
  return (
    <Sheet
      title="Chọn phương thức thanh toán"
      end={
        adds && (
          <IonButton fill="clear" aria-label="Thêm phương thức thanh toán" onClick={dialogs.inDevelopment}>
            <Icon slot="icon-only" icon={add} />
          </IonButton>
        )
      }
      close={close}
      footer={<IonButton onClick={() => close(chosen)}>Xác nhận</IonButton>}
    >
      <IonRadioGroup value={chosen} onIonChange={({ detail }) => choose(detail.value)}>
        {paymentMethods.map(({ code, label, logo }) => (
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
