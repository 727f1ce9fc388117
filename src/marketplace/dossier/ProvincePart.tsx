import { chooseOption } from '~/core/widgets/chooseOption';
import { PickRow } from '~/core/widgets/PickListField';
import { FormPart } from '../editor/FormSection';
import { loadProvinces, type ProvinceOption } from './options';

interface Props {
  /** None while they aren't here: then they are asked for when the field is tapped. */
  provinces: ProvinceOption[] | undefined;
  load?: () => Promise<ProvinceOption[]>;
  value: ProvinceOption | undefined;
  onPick: (province: ProvinceOption) => void;
}

const capitals = (title: string) => <span className="capitals">{title}</span>;

/** Where someone brings orders or does repairs. */
export function ProvincePart({ provinces, load = loadProvinces, value, onPick }: Props) {
  const pick = async () => {
    const province = await chooseOption({
      title: 'Chọn tỉnh / thành phố',
      search: 'Tìm tỉnh / thành phố',
      options: provinces?.length ? provinces : undefined,
      load,
      nameOf: ({ title }) => title,
      draw: ({ title }) => capitals(title),
      chosen: value?.id,
    });
    if (province) onPick(province);
  };
  return (
    <FormPart label="Thành phố đăng ký hoạt động">
      <PickRow placeholder="Chọn thành phố" value={value && capitals(value.title)} onOpen={pick} />
    </FormPart>
  );
}
