import { IonContent } from '@ionic/react';
import { Component, lazy, type ReactNode, Suspense, useEffect, useRef } from 'react';
import { useVisit } from '~/core/screen/frame';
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

interface Props {
  route: string;
  children: ReactNode;
}

/** Stands in for a screen whose script didn't come, or that failed while it was drawn; the others stay as they are. */
export class ScreenBoundary extends Component<Props> {
  override state = { failed: false };

  static getDerivedStateFromError = () => ({ failed: true });

  override render() {
    const { route, children } = this.props;
    return this.state.failed ? <Failure route={route} onEntry={() => this.setState({ failed: false })} /> : children;
  }
}

/** Lasts until the screen is entered again: it may show something else then. */
function Failure({ route, onEntry }: { route: string; onEntry: () => void }) {
  const { entry } = useVisit(route);
  const failedAt = useRef(entry).current;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each entry counts, once
  useEffect(() => {
    if (entry !== failedAt) onEntry();
  }, [entry]);
  return (
    <Suspense fallback={null}>
      <FailedPage />
    </Suspense>
  );
}
