import { IonSpinner } from '@ionic/react';
import { useSyncExternalStore } from 'react';
import { useVisitedAddress } from './frame';
import { isCovered, onCovered } from './waiting';

/** Covers a screen, with a spinner. */
export function Cover() {
  return (
    <div className="cover" role="status" aria-label="Đang tải">
      <IonSpinner name="crescent" />
    </div>
  );
}

/** The cover while a task runs for the screen's address. It depends on nothing else, so it always goes with the task. */
export function WorkCover() {
  const address = useVisitedAddress();
  return useSyncExternalStore(onCovered, () => isCovered(address)) ? <Cover /> : null;
}
