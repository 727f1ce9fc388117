import { IonSpinner } from '@ionic/react';
import { useSyncExternalStore } from 'react';
import { useVisitedAddress } from './frame';
import { isCovered, onCovered } from './waiting';

/** Lies over a screen while work that it waits for runs. */
export function Cover() {
  return (
    <div className="cover" role="status" aria-label="Đang tải">
      <IonSpinner name="crescent" />
    </div>
  );
}

/** Drawn from the running work alone, so it can't stay behind. */
export function WorkCover() {
  const address = useVisitedAddress();
  return useSyncExternalStore(onCovered, () => isCovered(address)) ? <Cover /> : null;
}
