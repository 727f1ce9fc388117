/*
 * Puts the dial code, the number field and the button to go on into one form. The caller decides
 * what going on means, and whether the dial code is plain text or a button.
 */
import { IonButton } from '@ionic/react';
import { arrowForward, chevronDown } from 'ionicons/icons';
import { useState } from 'react';
import { Form } from '~/core/widgets/Form';
import { Icon } from '~/core/widgets/Icon';
import { PhoneField } from '~/core/widgets/PhoneField';
import { Picture } from '~/core/widgets/Picture';
import { pictures } from '../pictures';
import './phone.css';

export const DialCode = ({ code = '+84' }: { code?: string }) => (
  <span className="dial-code">
    <Picture src={pictures['vietnam-flag']} />
    {code}
  </span>
);

interface Props {
  /**
   * Runs when the form is sent and when the button is clicked. An `IonButton` doesn't submit a
   * form unless its type says so, hence the handler of its own.
   */
  onGoOn: () => void;
  /** What the button says, in place of an arrow. */
  goOn?: string;
  /** Lets the country be chosen. */
  onCountry?: () => void;
  className?: string;
}

/** A phone number and the way on, in one row. */
export function PhoneForm({ onGoOn, goOn, onCountry, className = '' }: Props) {
  // Stays in this component: `onGoOn` is called without the number, so a caller that needs it
  // would have to be given it first.
  const [phone, setPhone] = useState('');
  return (
    <Form className={`phone-form ${className}`} onSend={onGoOn}>
      {onCountry ? (
        <button type="button" className="plain field" aria-haspopup="dialog" onClick={onCountry}>
          <DialCode />
          <Icon icon={chevronDown} />
        </button>
      ) : (
        <span className="field">
          <DialCode />
        </span>
      )}
      <PhoneField value={phone} onType={setPhone} />
      <IonButton aria-label={goOn ? undefined : 'Tiếp tục'} onClick={onGoOn}>
        {goOn ?? <Icon slot="icon-only" icon={arrowForward} />}
      </IonButton>
    </Form>
  );
}
