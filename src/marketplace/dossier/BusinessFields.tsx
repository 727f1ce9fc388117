import { formatPhoneNumber } from '~/core/format/contacts';
import { SelectField } from '~/core/widgets/SelectField';
import { FormPart } from '../editor/FormSection';
import type { OptionList } from '../editor/useOptionLists';
import type { BusinessType, CountryOption } from './options';

interface ChoiceProps<T> {
  placeholder: string;
  from: OptionList<T>;
  value: number | string;
  onPick: (id: string) => void;
}

export const BusinessTypeField = ({ from, ...field }: ChoiceProps<BusinessType>) => (
  <SelectField
    options={from.options.map(({ id, busines_type_name }) => ({ value: id, text: busines_type_name }))}
    onEmpty={from.onRetry}
    {...field}
  />
);

export const CountryField = ({ from, ...field }: ChoiceProps<CountryOption>) => (
  <SelectField
    options={from.options.map(({ id, country_name }) => ({ value: id, text: country_name }))}
    onEmpty={from.onRetry}
    {...field}
  />
);

interface Props {
  kinds: OptionList<BusinessType>;
  kind: number | string;
  onKind: (kind: string) => void;
  countries: OptionList<CountryOption>;
  country: string;
  onCountry: (country: string) => void;
  /** As it is stored. */
  phone: string | undefined;
}

/** With what the dossiers of shops and of repair companies begin. */
export const BusinessFields = ({ kinds, kind, onKind, countries, country, onCountry, phone }: Props) => (
  <>
    <FormPart label="Loại hình kinh doanh">
      <BusinessTypeField placeholder="Chọn loại hình" from={kinds} value={kind} onPick={onKind} />
    </FormPart>
    <FormPart label="Quốc gia">
      <CountryField placeholder="Chọn quốc gia" from={countries} value={country} onPick={onCountry} />
    </FormPart>
    <FormPart label="Số điện thoại">
      <p>{formatPhoneNumber(phone)}</p>
    </FormPart>
  </>
);
