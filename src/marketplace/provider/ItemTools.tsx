import { IonButton } from '@ionic/react';
import { add } from 'ionicons/icons';
import { chooseAction } from '~/core/screen/actions';
import { open } from '~/core/screen/navigation';
import { useDialogs } from '~/core/screen/useDialogs';
import { Icon } from '~/core/widgets/Icon';
import { SelectField } from '~/core/widgets/SelectField';

/** An order that one can ask for. */
export interface ItemOrder {
  icon: string;
  /** What a screen reader calls it. */
  label: string;
  /** The backend's name for its direction. */
  direction: string;
}

export interface NewItem {
  label: string;
  opens: string;
  /** Could be added too, once somebody has built that. */
  unbuilt?: string;
}

interface ToolsProps {
  placeholder: string;
  /** Undefined until they are known. */
  categories: { value: number | string; text: string }[] | undefined;
  /** Asks for the categories again. */
  onEmpty: () => void;
  category: string;
  onCategory: (category: string) => void;
  orders: ItemOrder[];
  /** The number of the one in force, or 0. */
  order: number;
  onOrder: (order: number) => void;
}

export const ALL = { value: '0', text: 'Tất cả sản phẩm' };

/** What chooses among a provider's items, and orders them. */
export const ItemTools = (props: ToolsProps) => (
  <div className="row item-tools">
    <SelectField
      placeholder={props.placeholder}
      options={props.categories ? [ALL, ...props.categories] : []}
      onEmpty={props.onEmpty}
      value={props.category === ALL.value ? undefined : props.category}
      onPick={props.onCategory}
    />
    {props.orders.map(({ icon, label }, index) => (
      <button
        key={label}
        type="button"
        className="plain item-order"
        aria-label={label}
        aria-pressed={props.order === index + 1}
        onClick={() => props.onOrder(index + 1)}
      >
        <Icon icon={icon} />
      </button>
    ))}
  </div>
);

/** Opens the form of a new item. Where something else could be added too, it asks first. */
export function AddButton({ label, opens, unbuilt }: NewItem) {
  const dialogs = useDialogs();
  const choose = async () => {
    const chosen = await chooseAction('Thêm', [
      { text: label, value: () => open(opens) },
      { text: unbuilt ?? '', value: dialogs.inDevelopment },
    ]);
    void chosen?.();
  };
  return (
    <IonButton aria-label={unbuilt ? 'Thêm' : label} onClick={() => (unbuilt ? choose() : open(opens))}>
      <Icon slot="icon-only" icon={add} />
    </IonButton>
  );
}
