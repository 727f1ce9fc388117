import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { Field } from '~/core/widgets/Field';
import { Form } from '~/core/widgets/Form';
import { PhoneField } from '~/core/widgets/PhoneField';
import { SelectField } from '~/core/widgets/SelectField';
import type { DeliveryAddress } from '../cart/records';
import type { AddressType } from './api';
import { type Recipient, recipientOf } from './recipient';

interface Props {
  /** The address that is edited. */
  start?: DeliveryAddress;
  types: AddressType[];
  /** Asks for the types again when there are none to choose from. */
  onNoTypes: () => void;
  button: string;
  onSave: (recipient: Recipient) => void;
}

/** The kind of address, and who receives the goods there. */
export function RecipientForm({ start, types, onNoTypes, button, onSave }: Props) {
  const [recipient, setRecipient] = useState(() => recipientOf(start));
  const { placetype, fullname, phone } = recipient;
  // A phone that knows them fills several fields at once.
  const change = (part: Partial<Recipient>) => setRecipient((recipient) => ({ ...recipient, ...part }));
  const save = () => onSave(recipient);

  return (
    <Form className="address-recipient" onSend={save}>
      <SelectField
        placeholder="Chọn loại địa chỉ"
        options={types.map(({ id, name }) => ({ value: id, text: name }))}
        value={placetype}
        onPick={(placetype) => change({ placetype })}
        onEmpty={onNoTypes}
      />
      <Field
        label="Họ tên người nhận"
        placeholder="Họ tên người nhận"
        autocomplete="name"
        autocapitalize="words"
        value={fullname}
        onType={(fullname) => change({ fullname })}
      />
      <PhoneField maxlength={10} value={phone} onType={(phone) => change({ phone })} />
      <IonButton expand="block" onClick={save}>
        {button}
      </IonButton>
    </Form>
  );
}
