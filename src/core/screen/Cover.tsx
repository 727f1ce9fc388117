import { IonBackdrop, IonSpinner } from '@ionic/react';

/** Lies over a screen while work that it waits for runs. */
export function Cover() {
  return (
    <div className="cover" role="status" aria-label="Đang tải">
      <IonBackdrop tappable={false} />
      <IonSpinner name="crescent" />
    </div>
  );
}
