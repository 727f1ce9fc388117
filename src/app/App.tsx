import { IonApp, IonRouterOutlet } from '@ionic/react';
import { IonReactRouter } from '@ionic/react-router';
import { lazy, type ReactElement, Suspense, useMemo, useState } from 'react';
import { Navigate, Route, useLocation } from 'react-router-dom';
import { pause } from '~/core/pause';
import { ScreenFrame } from '~/core/screen/frame';
import { setPrepare } from '~/core/screen/navigation';
import { useRouter } from '~/core/screen/travel';
import { ScreenBoundary } from './ScreenBoundary';
import { moved, prepare, screenAt } from './screens';

const started = new Promise<void>((resolve) => {
  const drawn = () => requestAnimationFrame(() => setTimeout(resolve));
  // The event doesn't bubble.
  document.addEventListener('ionViewDidEnter', drawn, { capture: true, once: true });
});

/** Tried until it comes: without it a shipper is offered no orders. */
const bringRest = async (): Promise<typeof import('./afterStart')> => {
  await started;
  return import('./afterStart').catch(() => pause(3000).then(bringRest));
};
const OrderOffer = lazy(bringRest);

export const App = () => (
  <IonApp>
    <IonReactRouter future={{ v7_startTransition: false, v7_relativeSplatPath: false }}>
      <Navigation />
      <Screens />
    </IonReactRouter>
    <Suspense fallback={null}>
      <OrderOffer />
    </Suspense>
  </IonApp>
);

setPrepare(prepare);

function Navigation() {
  useRouter();
  return null;
}

/** The UI kit goes through its routes several times at each navigation: it gets those that were opened, not all 300. */
function Screens() {
  const { pathname } = useLocation();
  const [opened, setOpened] = useState<ReactElement[]>([]);
  const path = moved[pathname] ? pathname : screenAt(pathname).path;
  if (!opened.some(({ key }) => key === path)) {
    setOpened([...opened, <Route key={path} path={path} element={elementAt(pathname)} />]);
  }
  return useMemo(() => <IonRouterOutlet id="main">{opened}</IonRouterOutlet>, [opened]);
}

/** The boundaries stand around each screen: around the outlet, one that loads or fails would throw away every kept one. */
function elementAt(pathname: string): ReactElement {
  const target = moved[pathname];
  if (target) return <Navigate to={target} replace />;
  const { path, Page } = screenAt(pathname);
  return (
    <ScreenFrame route={path} answers={(other) => screenAt(other).path === path}>
      <ScreenBoundary route={path}>
        <Suspense fallback={null}>
          <Page />
        </Suspense>
      </ScreenBoundary>
    </ScreenFrame>
  );
}
