import { IonButton } from '@ionic/react';
import { EmptyDataNotice } from './EmptyDataNotice';

export const NO_CONNECTION = 'Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet';

/** Stands in place of what didn't come, and offers to ask for it again. */
export const RetryNotice = ({ text = NO_CONNECTION, onRetry }: { text?: string; onRetry: () => void }) => (
  <>
    <EmptyDataNotice text={text} />
    <div className="actions">
      <IonButton onClick={onRetry}>Thử lại</IonButton>
    </div>
  </>
);
