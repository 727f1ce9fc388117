/*
 * Offers one address form under two pages that differ in their way back, their cart button and
 * what the footer button does. The fields come from two tables, one typed and one picked from
 * lists, and their values share a single record keyed by label. That record stays inside the form:
 * neither button receives it, so what was entered goes nowhere.
 */
import { IonButton } from '@ionic/react';
import { type ReactNode, useState } from 'react';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { Field } from '~/core/widgets/Field';
import { PickListField } from '~/core/widgets/PickListField';
import { SelectField } from '~/core/widgets/SelectField';
import { FormPart } from '~/marketplace/editor/FormSection';
import { districts, provinces, wards } from '~/marketplace/places/fixedPlaces';
import { CartButton } from '../CartButton';

export function AddNewPlacePage() {
  const { inDevelopment } = useDialogs();
  return (
    <AddressForm
      back="/listplace"
      end={<CartButton />}
      button={<IonButton onClick={inDevelopment}>Lưu địa chỉ</IonButton>}
    />
  );
}

/** For a buyer who isn't signed in. */
export const AddNewPlaceNotLoginPage = () => (
  <AddressForm back="/cart" button={<IonButton onClick={() => open('/checkout')}>Hoàn thành</IonButton>} />
);

/**
 * The value is what the form's state holds, the text what the buyer reads.
 */
const kinds = [
  { value: 'home', text: 'Nhà riêng' },
  { value: 'office', text: 'Văn phòng' },
];

/**
 * Each entry is spread whole onto its Field, so an extra property here becomes a prop there.
 * Labels serve as React keys and as keys of the stored text, and must differ from those of the
 * picked fields too.
 */
const typed = [
  { label: 'Tên người nhận', placeholder: 'Nhập họ & tên người nhận', autocapitalize: 'words' },
  { label: 'Số điện thoại', placeholder: 'Nhập số điện thoại nhận hàng', number: true },
  { label: 'Địa chỉ nhận hàng', placeholder: 'Nhập số nhà, tên đường...' },
];

/**
 * Here the label is taken off first and the rest goes to the list field. The three lists are
 * independent: picking a province doesn't narrow the districts or wards.
 */
const picked = [
  {
    label: 'Tỉnh / Thành phố',
    placeholder: 'Chọn tỉnh / thành phố',
    options: provinces,
    title: 'Chọn tỉnh / thành phố',
    search: 'Tìm kiếm tỉnh / thành phố',
  },
  {
    label: 'Quận / Huyện',
    placeholder: 'Chọn quận / huyện',
    options: districts,
    title: 'Chọn quận huyện',
    search: 'Tìm kiếm quận / huyện',
  },
  {
    label: 'Phường / Xã',
    placeholder: 'Chọn phường / xã',
    options: wards,
    title: 'Chọn phường xã',
    search: 'Tìm phường / xã',
  },
];

interface Props {
  back: string;
  end?: ReactNode;
  /**
   * Passed as a finished element with its own handler, which is why it works without access to the
   * form's values.
   */
  button: ReactNode;
}

function AddressForm({ back, end, button }: Props) {
  // Apart from the other values, because it holds a key of kinds and not the shown text.
  const [kind, setKind] = useState('');
  // Starts without entries; a label not yet written reads as undefined, and the fields turn that
  // into an empty text so that they stay controlled.
  const [texts, setTexts] = useState<Record<string, string>>({});
  // Takes the label first and returns the handler for that field. Building on the previous record
  // keeps the other answers: with a name stored, writing a phone number leaves both.
  const write = (label: string) => (text: string) => setTexts((texts) => ({ ...texts, [label]: text }));
  return (
    <Screen title="Thêm địa chỉ" back={back} end={end} footer={<div className="actions">{button}</div>}>
      <section className="card form-section">
        <FormPart label="Loại địa chỉ">
          <SelectField placeholder="Chọn loại địa chỉ" options={kinds} value={kind} onPick={setKind} />
        </FormPart>
        {typed.map((field) => (
          <FormPart key={field.label} label={field.label}>
            <Field {...field} value={texts[field.label] ?? ''} onType={write(field.label)} />
          </FormPart>
        ))}
        {picked.map(({ label, ...list }) => (
          <FormPart key={label} label={label}>
            <PickListField {...list} capitals value={texts[label] ?? ''} onPick={write(label)} />
          </FormPart>
        ))}
        <label className="row">
          <input type="checkbox" />
          Đặt làm mặc định
        </label>
      </section>
    </Screen>
  );
}
