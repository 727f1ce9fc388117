import { useRef } from 'react';
import { unlessRefused } from '~/core/backend/reply';
import { useSignedInId } from '~/core/screen/session';
import { useRecord } from '~/core/screen/useRecord';
import { pickItems } from '~/core/widgets/ItemPicker';
import { ChoiceRow } from '../editor/ChoiceRow';
import type { Count } from '../notices/count';
import { drawItem, type Marketer, type OwnItem } from './marketers';

interface Props {
  marketer: Marketer;
  label: string;
  /** Of the sheet. */
  title: string;
  /** What the sheet counts in; what the row does unless told. */
  unit?: string;
  chosen: Count[];
  onChoose: (chosen: Count[]) => void;
  /** Gives the ids in the order of the list, not in that of the ticks. */
  sorted?: boolean;
  /** The next opening shows what was ticked last, confirmed or not. */
  keepsTicks?: boolean;
  load?: Marketer['loadItems'];
  /** The label tells how many there are: the row goes on offering to add some. */
  counted?: boolean;
}

/** What an offer holds for: the provider's own products or services. */
export function ItemsRow(props: Props) {
  const { marketer, label, title, unit = marketer.unit, chosen, onChoose, sorted, keepsTicks, load, counted } = props;
  const account = useSignedInId(marketer.earner);
  const ask = (): Promise<OwnItem[]> => (load ?? marketer.loadItems)(account);
  const items = useRecord({ key: account, load: ask });
  const ticked = useRef<Count[]>(undefined);

  const choose = () =>
    pickItems({
      title,
      items: items.data,
      load: () => unlessRefused(ask(), []),
      draw: drawItem,
      chosen: (keepsTicks && ticked.current) || chosen,
      onTick: (ids) => {
        ticked.current = ids;
      },
      count: (count) => `Đã chọn : ${count} ${unit}`,
      action: 'Xác nhận',
      submit(ids, inOrder) {
        onChoose(sorted ? inOrder : ids);
        return true;
      },
    });

  return (
    <ChoiceRow
      label={label}
      placeholder={`Thêm ${marketer.unit}`}
      value={chosen.length && !counted ? `${chosen.length} ${marketer.unit}` : undefined}
      onOpen={() => void choose()}
    />
  );
}
