import { IonActionSheet, IonButton, IonIcon, IonInput } from '@ionic/react';
import { chevronDown } from 'ionicons/icons';
import { useState } from 'react';
import { equals } from '~/core/backend/reply';
import { useShown } from '~/core/screen/frame';
import { PhoneField } from '~/core/widgets/PhoneField';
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
      <TypePicker types={types} value={placetype} onPick={setPlacetype} />
      <IonInput
        className="field"
        aria-label="Họ tên người nhận"
        placeholder="Họ tên người nhận"
        autocomplete="name"
        autocapitalize="words"
        value={fullname}
        onIonInput={({ detail }) => setFullname(detail.value ?? '')}
      />
      <PhoneField maxlength={10} value={phone} onType={setPhone} />
      <IonButton expand="block" onClick={() => onSave({ placetype, fullname, phone })}>
        {button}
      </IonButton>
    </div>
  );
}

interface PickerProps {
  types: AddressType[];
  value: string;
  onPick: (id: string) => void;
}

function TypePicker({ types, value, onPick }: PickerProps) {
  const [open, setOpen] = useState(false);
  const shown = useShown();
  const chosen = types.find(({ id }) => equals(id, value));
  return (
    <>
      <button type="button" className="plain field row address-picker" onClick={() => setOpen(true)}>
        <span className="grow">{chosen?.name ?? <span className="muted">Chọn loại địa chỉ</span>}</span>
        <IonIcon icon={chevronDown} aria-hidden="true" />
      </button>
      <IonActionSheet
        isOpen={shown && open}
        onDidDismiss={() => setOpen(false)}
        buttons={[
          ...types.map((type) => ({
            text: type.name,
            role: type === chosen ? 'selected' : undefined,
            handler: () => onPick(String(type.id)),
          })),
          { text: 'Đóng', role: 'cancel' },
        ]}
      />
    </>
  );
}
