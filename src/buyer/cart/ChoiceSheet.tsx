import { IonButton } from '@ionic/react';
import { checkmark } from 'ionicons/icons';
import { useState } from 'react';
import { equals, type Id } from '~/core/backend/reply';
import { openSheet, Sheet } from '~/core/screen/sheet';
import { Icon } from '~/core/widgets/Icon';
import '~/marketplace/cart/cart.css';

interface Choice {
  title: string;
  label: string;
  options: { id: Id; text: string; disabled?: boolean }[];
  /** The present one's id. */
  chosen: Id | undefined;
  /** Whether the present one can be given up: then the sheet resolves with 0. */
  optional?: boolean;
}

/** Lets the buyer take another option; resolves with undefined when it stays as it is. */
export const chooseOne = (choice: Choice): Promise<Id | undefined> =>
  openSheet<Id>({ label: choice.title }, (close) => <ChoiceSheet {...choice} close={close} />);

interface Props extends Choice {
  close: (id?: Id) => void;
}

function ChoiceSheet({ title, label, options, chosen = 0, optional = false, close }: Props) {
  const [now, setNow] = useState(chosen);
  const confirm = <IonButton onClick={() => close(equals(now, chosen) ? undefined : now)}>Xác nhận</IonButton>;
  return (
    <Sheet title={title} close={close} footer={confirm}>
      <div className="cart-choices">
        <p className="muted">{label}</p>
        {options.map(({ id, text, disabled }) => {
          const ticked = equals(now, id);
          return (
            <button
              key={id}
              type="button"
              className="chip"
              aria-pressed={ticked}
              disabled={disabled}
              onClick={() => setNow(ticked && optional ? 0 : id)}
            >
              {ticked && <Icon icon={checkmark} />}
              {text}
            </button>
          );
        })}
      </div>
    </Sheet>
  );
}
