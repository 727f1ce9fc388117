import { chooseOption } from '~/core/widgets/chooseOption';
import { PickRow } from '~/core/widgets/PickListField';
import { type BankOption, bankTitle, loadBanks } from './banks';

/** The chosen bank, and how its field names it. */
export interface ChosenBank {
  id: BankOption['id'];
  title: string;
}

interface Props {
  /** Over the value. Without it the row looks like a field. */
  label?: string;
  /** None while they aren't here: then they are asked for when the field is tapped. */
  banks: BankOption[] | undefined;
  load?: () => Promise<BankOption[]>;
  titleOf?: (bank: BankOption) => string;
  /** False where the search only takes text. */
  filters?: boolean;
  value: ChosenBank | undefined;
  onPick: (bank: ChosenBank) => void;
}

/** The bank of an account, chosen from all that there are. */
export function BankField({ label, banks, load = loadBanks, titleOf = bankTitle, filters, value, onPick }: Props) {
  const pick = async () => {
    const bank = await chooseOption({
      title: 'Chọn ngân hàng',
      search: 'Tìm tên ngân hàng',
      filters,
      options: banks?.length ? banks : undefined,
      load,
      nameOf: titleOf,
      draw: (option) => <span className="capitals">{titleOf(option)}</span>,
      chosen: value?.id,
    });
    if (bank) onPick({ id: bank.id, title: titleOf(bank) });
  };
  return <PickRow label={label} placeholder="Chọn ngân hàng" value={value?.title} onOpen={pick} />;
}
