import { IonButton } from '@ionic/react';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { OneChoiceRow } from '~/marketplace/editor/OneChoiceRow';
import { VehicleChoiceRows } from '~/marketplace/vehicles/VehicleChoiceRows';
import type { FilterEntry } from '~/marketplace/vehicles/vehicles';
import type { FilterChoice } from './useFilterChoice';

interface Props {
  choice: FilterChoice;
  /** What the first two rows say while nothing is chosen. */
  placeholders: [type: string, manufacturer: string];
  /** The button's text. */
  action: string;
  onApply: (entries: FilterEntry[]) => Promise<unknown>;
}

const rowTexts = (title: string, placeholder: string, search: string) => ({ label: title, title, placeholder, search });

/** A vehicle and a kind of part to narrow lists by. Only the button makes them count. */
export function FilterRows({ choice, placeholders: [type, manufacturer], action, onApply }: Props) {
  const { vehicle, partTypes, partType, choosePartType, entries } = choice;
  const dialogs = useDialogs();
  const work = useWork();

  const apply = () => {
    if (!vehicle.chosen[1]) return dialogs.message('Vui lòng chọn loại phương tiện!');
    if (!vehicle.chosen[2]) return dialogs.message('Vui lòng chọn hãng sản xuất!');
    return work.run(() => onApply(entries));
  };

  return (
    <>
      <VehicleChoiceRows
        choice={vehicle}
        texts={{
          1: rowTexts('Loại phương tiện', type, 'Tìm loại phương tiện...'),
          2: rowTexts('Hãng sản xuất', manufacturer, 'Tìm hãng sản xuất...'),
          3: rowTexts('Model', 'Model...', 'Tìm model...'),
          4: rowTexts('Năm sản xuất', 'Năm sản xuất...', 'Tìm năm sản xuất...'),
        }}
      />
      <OneChoiceRow
        texts={rowTexts('Loại phụ tùng - dịch vụ', 'Phụ tùng - dịch vụ...', 'Tìm phụ tùng - dịch vụ...')}
        list={partTypes}
        nameOf={({ name }) => name}
        chosen={partType}
        onChoose={choosePartType}
      />
      <IonButton expand="block" onClick={apply}>
        {action}
      </IonButton>
    </>
  );
}
