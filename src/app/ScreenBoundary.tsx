import { Component, type ReactNode } from 'react';
import { goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { RetryNotice } from '~/core/widgets/RetryNotice';

/** Stands in for a screen whose script didn't come, or that failed while it was drawn; the others stay as they are. */
export class ScreenBoundary extends Component<{ children: ReactNode }> {
  override state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  override render() {
    if (!this.state.failed) return this.props.children;
    return (
      <Screen title="Drivana" back={goBack}>
        <RetryNotice onRetry={() => window.location.reload()} />
      </Screen>
    );
  }
}
