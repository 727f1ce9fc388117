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

/** Covers the screen while a task runs, or data loads, for its address. */
export function WorkCover() {
  const address = useVisitedAddress();
  return useSyncExternalStore(onCovered, () => isCovered(address)) ? <Cover /> : null;
}
