import { IonButton } from '@ionic/react';
import './editor.css';

/** Takes away one of several. */
export const RemoveButton = ({ name, onRemove }: { name: string; onRemove: () => void }) => (
  <IonButton fill="clear" color="danger" aria-label={`Xóa ${name}`} onClick={onRemove}>
    Xóa
  </IonButton>
);

interface Props {
  name: string;
  /** What it costs, how many there are. */
  facts: string;
  onRemove: () => void;
}

/** A variant that is stored already: it can be removed, not changed. */
export const StoredVariant = ({ name, facts, onRemove }: Props) => (
  <div className="row stored-variant">
    <div className="grow">
      <strong>{name}</strong>
      <p className="muted">{facts}</p>
    </div>
    <RemoveButton name={name} onRemove={onRemove} />
  </div>
);
