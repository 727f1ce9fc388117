import { OneChoiceRow } from '../editor/OneChoiceRow';
import type { OptionList } from '../editor/useOptionLists';
import type { ProvinceOption } from './options';

const texts = {
  ...{ label: 'Thành phố đăng ký hoạt động', placeholder: 'Chọn thành phố' },
  ...{ title: 'Chọn tỉnh / thành phố', search: 'Tìm tỉnh / thành phố' },
};

interface Props {
  list: OptionList<ProvinceOption>;
  chosen: ProvinceOption | undefined;
  onChoose: (province: ProvinceOption) => void;
}

/** Where someone brings orders or does repairs. */
export const ProvinceRow = (props: Props) => <OneChoiceRow texts={texts} nameOf={({ title }) => title} {...props} />;
