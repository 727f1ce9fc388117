import { IonButton } from '@ionic/react';
import { useSecondsLeft } from './useSecondsLeft';

interface Props {
  /** When the newest code was sent. */
  sentAt: number | undefined;
  /** Without it there is nothing to be sent again. */
  onSend?: () => void;
}

/** How long one waits for another code, and then the way to it. */
export function CodeCountdown({ sentAt, onSend }: Props) {
  const left = useSecondsLeft(sentAt);
  return (
    <div className="sign-in-again">
      {left === 0 && onSend && (
        <IonButton fill="clear" size="small" onClick={onSend}>
          Gửi lại mã
        </IonButton>
      )}
      {left !== undefined && left > 0 && <span className="muted">00:{left}</span>}
    </div>
  );
}
