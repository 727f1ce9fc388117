import { IonButton } from '@ionic/react';
import { Component, type ReactNode } from 'react';
import { goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';

/** Stands in for a screen whose script didn't come, or that failed while it was drawn; the others stay as they are. */
export class ScreenBoundary extends Component<{ children: ReactNode }> {
  override state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  override render() {
    if (!this.state.failed) return this.props.children;
    return (
      <Screen title="Drivana" back={goBack}>
        <EmptyDataNotice text="Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet" />
        <div className="actions">
          <IonButton onClick={() => window.location.reload()}>Thử lại</IonButton>
        </div>
      </Screen>
    );
  }
}
