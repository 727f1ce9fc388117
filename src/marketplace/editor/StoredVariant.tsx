import { IonButton } from '@ionic/react';
import './editor.css';

/** The button that removes one variant from the form. */
export const RemoveButton = ({ name, onRemove }: { name: string; onRemove: () => void }) => (
  <IonButton fill="clear" color="danger" aria-label={`Xóa ${name}`} onClick={onRemove}>
    Xóa
  </IonButton>
);

interface Props {
  name: string;
  /** Its price, and how many are in stock. */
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
