import { IonButton, IonInput, IonSelect, IonSelectOption } from '@ionic/react';
import { useState } from 'react';
import type { DeliveryAddress } from '../cart/records';
import type { AddressType } from './api';
import type { Recipient } from './recipient';

interface Props {
  /** The address that is edited. */
  start?: DeliveryAddress;
  types: AddressType[];
  button: string;
  onSave: (recipient: Recipient) => void;
}

/** The kind of address, and who receives the goods there. */
export function RecipientForm({ start, types, button, onSave }: Props) {
  const [placetype, setPlacetype] = useState(String(start?.address_type_id ?? ''));
  const [fullname, setFullname] = useState(start?.fullname ?? '');
  const [phone, setPhone] = useState(String(start?.phone ?? ''));

  return (
    <div className="address-recipient">
      <IonSelect
        className="field"
        interface="action-sheet"
        aria-label="Loại địa chỉ"
        placeholder="Chọn loại địa chỉ"
        cancelText="Đóng"
        value={placetype}
        onIonChange={({ detail }) => setPlacetype(detail.value)}
      >
        {types.map(({ id, name }) => (
          <IonSelectOption key={id} value={String(id)}>
            {name}
          </IonSelectOption>
        ))}
      </IonSelect>
      <IonInput
        className="field"
        aria-label="Họ tên người nhận"
        placeholder="Họ tên người nhận"
        autocomplete="name"
        autocapitalize="words"
        value={fullname}
        onIonInput={({ detail }) => setFullname(detail.value ?? '')}
      />
      <IonInput
        className="field"
        aria-label="Số điện thoại"
        placeholder="Số điện thoại"
        type="tel"
        inputmode="numeric"
        autocomplete="tel-national"
        maxlength={10}
        value={phone}
        onIonInput={({ detail }) => setPhone(detail.value ?? '')}
      />
      <IonButton expand="block" onClick={() => onSave({ placetype, fullname, phone })}>
        {button}
      </IonButton>
    </div>
  );
}
