import { IonButton, IonCheckbox, IonModal } from '@ionic/react';
import { equals } from '~/core/backend/reply';
import { useShown } from '~/core/screen/frame';
import { Sheet } from '~/core/screen/sheet';
import type { Hashtag } from '~/marketplace/vehicles/vehicles';
import { HashtagSearch } from '../home/HashtagSearch';
import type { NeedsCatalogue } from './api';

export const NEEDS = 'Loại sản phẩm - dịch vụ';

interface Props {
  open: boolean;
  onClose: () => void;
  catalogue: NeedsCatalogue | undefined;
  chosen: Hashtag[];
  onChange: (chosen: Hashtag[]) => void;
}

/** What a buyer needs: found by name, or ticked among the usual ones. */
export function NeedsSheet({ open, onClose, catalogue, chosen, onChange }: Props) {
  const isChosen = ({ id }: { id: Hashtag['id'] }) => chosen.some((need) => equals(need.id, id));
  const add = (need: Hashtag) => {
    if (!isChosen(need)) onChange([...chosen, need]);
  };

  const choices = (title: string, rows: NeedsCatalogue['services'] = []) => (
    <section>
      <h3>{title}</h3>
      {rows.map((row) => (
        <IonCheckbox
          key={row.id}
          labelPlacement="start"
          justify="space-between"
          checked={isChosen(row)}
          onIonChange={({ detail }) =>
            detail.checked
              ? add({ id: row.id, name: row.title })
              : onChange(chosen.filter(({ id }) => !equals(id, row.id)))
          }
        >
          {row.title}
        </IonCheckbox>
      ))}
    </section>
  );

  return (
    <IonModal
      // It lies over all screens, so it must not outlast its own.
      isOpen={useShown() && open}
      onDidPresent={({ target }) => (target as HTMLElement).querySelector('input')?.focus()}
      onDidDismiss={onClose}
      className="sheet"
      aria-label={NEEDS}
      breakpoints={[0, 1]}
      initialBreakpoint={1}
      handle={false}
    >
      <Sheet title={NEEDS} close={onClose} footer={<IonButton onClick={onClose}>Xong</IonButton>}>
        <div className="needs">
          <HashtagSearch
            items={catalogue?.SearchKey ?? []}
            placeholder="Nhập sản phẩm, dịch vụ cần tìm"
            onPick={({ id, name }) => add({ id, name })}
            clears
          />
          {choices('Dịch vụ tiêu biểu', catalogue?.services)}
          {choices('Sản phẩm tiêu biểu', catalogue?.products)}
        </div>
      </Sheet>
    </IonModal>
  );
}
