import { IonButton, IonRadio, IonRadioGroup } from '@ionic/react';
import { addCircleOutline, chevronDown, chevronUp } from 'ionicons/icons';
import { useState } from 'react';
import { equals } from '~/core/backend/reply';
import { openSheet, Sheet, useSheet } from '~/core/screen/sheet';
import { useDialogs } from '~/core/screen/useDialogs';
import { Field } from '~/core/widgets/Field';
import { Icon } from '~/core/widgets/Icon';
import { OptionSheet } from '~/core/widgets/OptionSheet';
import { ChoiceRow } from '~/marketplace/editor/ChoiceRow';
import type { OptionList } from '~/marketplace/editor/useOptionLists';
import type { ProductTypeNode } from './api';

type Chosen = Pick<ProductTypeNode, 'id' | 'name'>;

const below = ({ danhmuc1, danhmuc2 }: ProductTypeNode): ProductTypeNode[] => danhmuc1 ?? danhmuc2 ?? [];
const leaves = (nodes: ProductTypeNode[]): ProductTypeNode[] =>
  nodes.flatMap((node) => (below(node).length ? leaves(below(node)) : node));

interface Props {
  types: OptionList<ProductTypeNode>;
  chosen: Chosen | undefined;
  onChoose: (type: Chosen) => void;
}

const TITLE = 'Danh mục sản phẩm';

/** What kind of part a product is. */
export function PartTypeRow({ types, chosen, onChoose }: Props) {
  const all = leaves(types.options);
  const choose = (id: Chosen['id']) => {
    const type = all.find((one) => equals(one.id, id));
    if (type) onChoose(type);
  };
  const open = useSheet({ label: TITLE }, (close) => (
    <OptionSheet
      title={TITLE}
      end={
        <IonButton fill="clear" aria-label="Đề xuất thêm danh mục" onClick={suggestType}>
          <Icon slot="icon-only" icon={addCircleOutline} />
        </IonButton>
      }
      close={close}
      search="Tìm danh mục sản phẩm..."
      onRetry={types.onRetry}
      footer={<IonButton onClick={() => close()}>Xong</IonButton>}
    >
      {(matches) => (
        <IonRadioGroup
          className="options"
          value={all.find(({ id }) => equals(id, chosen?.id ?? ''))?.id}
          onIonChange={({ detail }) => choose(detail.value)}
        >
          {types.options.filter(isMeant(matches)).map((node) => (
            <TypeNode key={node.id} node={node} matches={matches} />
          ))}
        </IonRadioGroup>
      )}
    </OptionSheet>
  ));
  return (
    <ChoiceRow
      label={TITLE}
      placeholder="Chọn danh mục sản phẩm"
      value={chosen?.name}
      onOpen={open}
      onRetry={types.onRetry}
    />
  );
}

type Matches = (name: string) => boolean;

/** A group is there when its own name is searched for, or one below it. */
const isMeant =
  (matches: Matches) =>
  (node: ProductTypeNode): boolean =>
    matches(node.name) || below(node).some(isMeant(matches));

/** A search opens a group, and leaves in it what is searched for; all of it where that is the group itself. */
function TypeNode({ node, matches }: { node: ProductTypeNode; matches: Matches }) {
  const [opened, setOpened] = useState(false);
  const inside = below(node);
  if (!inside.length) {
    return (
      <IonRadio value={node.id} justify="space-between">
        {node.name}
      </IonRadio>
    );
  }
  const open = opened || !matches('');
  const within = matches(node.name) ? () => true : matches;
  return (
    <>
      <button type="button" className="plain row type-group" aria-expanded={open} onClick={() => setOpened(!opened)}>
        <span className="grow">{node.name}</span>
        <Icon icon={open ? chevronUp : chevronDown} className="muted" />
      </button>
      {open && (
        <div className="type-inside">
          {inside.filter(isMeant(within)).map((one) => (
            <TypeNode key={one.id} node={one} matches={within} />
          ))}
        </div>
      )}
    </>
  );
}

const SUGGESTION = 'Đề xuất thêm danh mục';

const suggestType = () => openSheet({ label: SUGGESTION }, (close) => <Suggestion close={() => close()} />);

/** Nobody receives suggestions yet. */
function Suggestion({ close }: { close: () => void }) {
  const [text, setText] = useState('');
  const dialogs = useDialogs();
  const send = () => void dialogs.inDevelopment().then(close);
  return (
    <Sheet title={SUGGESTION} close={close} footer={<IonButton onClick={send}>Xác nhận</IonButton>}>
      <div className="type-suggestion">
        <Field
          label="Nhập danh mục bạn muốn đề xuất"
          placeholder="Nhập danh mục bạn muốn đề xuất"
          value={text}
          onType={setText}
        />
      </div>
    </Sheet>
  );
}
