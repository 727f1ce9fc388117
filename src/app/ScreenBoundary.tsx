import { IonContent } from '@ionic/react';
import { Component, lazy, type ReactNode, Suspense } from 'react';
import { Page } from '~/core/screen/Page';
import { NETWORK_CALM } from '~/core/texts';

/** For when the connection broke so early that not even the usual notice is here. */
const PlainNotice = () => (
  <Page>
    <IonContent>
      <p className="card">{NETWORK_CALM}</p>
      <button type="button" className="plain card" onClick={() => window.location.reload()}>
        Thử lại
      </button>
    </IonContent>
  </Page>
);
const FailedPage = lazy(() => import('./FailedPage').catch(() => ({ default: PlainNotice })));

/** Stands in for a screen whose script didn't come, or that failed while it was drawn; the others stay as they are. */
export class ScreenBoundary extends Component<{ children: ReactNode }> {
  override state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  override render() {
    if (!this.state.failed) return this.props.children;
    return (
      <Suspense fallback={null}>
        <FailedPage />
      </Suspense>
    );
  }
}
