import { IonBackdrop, IonSpinner } from '@ionic/react';
import { useSyncExternalStore } from 'react';
import { useFrame } from './frame';

/** Lies over a screen while work that it waits for runs. */
export function Cover() {
  return (
    <div className="cover" role="status" aria-label="Đang tải">
      <IonBackdrop tappable={false} />
      <IonSpinner name="crescent" />
    </div>
  );
}

/** Drawn from the running work alone, so it can't stay behind. */
export function WorkCover() {
  const frame = useFrame();
  const covered = useSyncExternalStore(
    (listener) => {
      frame.listeners.add(listener);
      return () => frame.listeners.delete(listener);
    },
    () => frame.covering > 0,
  );
  return covered ? <Cover /> : null;
}
