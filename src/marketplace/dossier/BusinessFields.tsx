import { formatPhoneNumber } from '~/core/format/contacts';
import { SelectField } from '~/core/widgets/SelectField';
import { FormPart } from '../editor/FormSection';
import type { OptionList } from '../editor/useOptionLists';
import type { BusinessType, CountryOption } from './options';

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
      <SelectField
        placeholder="Chọn loại hình"
        options={kinds.options.map(({ id, busines_type_name }) => ({ value: id, text: busines_type_name }))}
        value={kind}
        onPick={onKind}
        onEmpty={kinds.onRetry}
      />
    </FormPart>
    <FormPart label="Quốc gia">
      <SelectField
        placeholder="Chọn quốc gia"
        options={countries.options.map(({ id, country_name }) => ({ value: id, text: country_name }))}
        value={country}
        onPick={onCountry}
        onEmpty={countries.onRetry}
      />
    </FormPart>
    <FormPart label="Số điện thoại">
      <p>{formatPhoneNumber(phone)}</p>
    </FormPart>
  </>
);
