import { IonButton } from '@ionic/react';
import { NETWORK_CALM } from '~/core/texts';
import { EmptyDataNotice } from './EmptyDataNotice';

/** Stands in place of what didn't come, and offers to ask for it again. */
export const RetryNotice = ({ text = NETWORK_CALM, onRetry }: { text?: string; onRetry: () => void }) => (
  <>
    <EmptyDataNotice text={text} picture="connection" />
    <div className="actions">
      <IonButton onClick={onRetry}>Thử lại</IonButton>
    </div>
  </>
);
