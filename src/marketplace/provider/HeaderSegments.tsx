import { IonSegment, IonSegmentButton, IonToolbar } from '@ionic/react';
import { useRef } from 'react';

interface Props<Value extends string> {
  labels: Record<Value, string>;
  chosen: Value;
  onChoose: (value: Value) => void;
  /** A tap on the chosen one asks for its contents again. */
  onAgain?: () => void;
}

/** What a report or a statement is about, for the screen's header. */
export function HeaderSegments<Value extends string>({ labels, chosen, onChoose, onAgain }: Props<Value>) {
  /** By the time of the click, a tap has already chosen. */
  const before = useRef<Value>(undefined);
  return (
    <IonToolbar>
      {/* Segments are also dragged, and chosen with keys: a tap alone doesn't tell of every choice. */}
      <IonSegment
        className={Object.keys(labels).length > 4 ? 'in-rows' : undefined}
        value={chosen}
        onIonChange={({ detail }) => onChoose(detail.value as Value)}
      >
        {(Object.keys(labels) as Value[]).map((value) => (
          <IonSegmentButton
            key={value}
            value={value}
            onPointerDown={() => {
              before.current = chosen;
            }}
            onClick={() => value === before.current && onAgain?.()}
          >
            {labels[value]}
          </IonSegmentButton>
        ))}
      </IonSegment>
    </IonToolbar>
  );
}
