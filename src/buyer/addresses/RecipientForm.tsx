import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { Field } from '~/core/widgets/Field';
import { Form } from '~/core/widgets/Form';
import { PhoneField } from '~/core/widgets/PhoneField';
import { SelectField } from '~/core/widgets/SelectField';
import type { DeliveryAddress } from '../cart/records';
import type { AddressType } from './api';
import type { Recipient } from './recipient';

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
  const [placetype, setPlacetype] = useState(String(start?.address_type_id ?? ''));
  const [fullname, setFullname] = useState(start?.fullname ?? '');
  const [phone, setPhone] = useState(String(start?.phone ?? ''));

  const save = () => onSave({ placetype, fullname, phone });

  return (
    <Form className="address-recipient" onSend={save}>
      <SelectField
        placeholder="Chọn loại địa chỉ"
        options={types.map(({ id, name }) => ({ value: id, text: name }))}
        value={placetype}
        onPick={setPlacetype}
        onEmpty={onNoTypes}
      />
      <Field
        label="Họ tên người nhận"
        placeholder="Họ tên người nhận"
        autocomplete="name"
        autocapitalize="words"
        value={fullname}
        onType={setFullname}
      />
      <PhoneField maxlength={10} value={phone} onType={setPhone} />
      <IonButton expand="block" onClick={save}>
        {button}
      </IonButton>
    </Form>
  );
}
