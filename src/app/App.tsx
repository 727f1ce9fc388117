import { IonApp, IonRouterOutlet } from '@ionic/react';
import { IonReactRouter } from '@ionic/react-router';
import { type ComponentType, Suspense } from 'react';
import { Navigate, Route } from 'react-router-dom';
import { ScreenFrame } from '~/core/screen/frame';
import { setPrepare } from '~/core/screen/navigation';
import { useRouter } from '~/core/screen/travel';
import { lateScreen } from './lateScreen';
import { OrderOffer } from './OrderOffer';
import { plannedPaths } from './planned';
import { routes } from './routes';
import { ScreenBoundary } from './ScreenBoundary';

const missing = lateScreen(() => import('./MissingPage'));
const screens = new Map([
  ...plannedPaths.map((path) => [path, missing] as const),
  ...Object.entries(routes).map(([path, load]) => [path, lateScreen(load)] as const),
]);

const screenAt = new Map([...screens].map(([path, screen]) => [path.toLowerCase(), screen]));
const isUnknown = (path: string) => !screenAt.has(path.toLowerCase());
const prepare = (address: string) => (screenAt.get(address.toLowerCase().replace(/\?.*/, '')) ?? missing).prepare();

export function App() {
  return (
    <IonApp>
      <IonReactRouter future={{ v7_startTransition: false, v7_relativeSplatPath: false }}>
        <Navigation />
        <IonRouterOutlet id="main">
          <Route path="/" element={<Navigate to="/selectrolestart5vi" replace />} />
          {/* A worker's screen names the seller's home so. */}
          <Route path="/homeseller1" element={<Navigate to="/homeseller" replace />} />
          {/* The planned paths too: the UI kit loses pages that are replaced by the last entry, which many paths share. */}
          {Array.from(screens, ([path, { Page }]) => (
            <Route key={path} path={path} element={framed(path, Page)} />
          ))}
          <Route path="*" element={framed('*', missing.Page, isUnknown)} />
        </IonRouterOutlet>
      </IonReactRouter>
      <OrderOffer />
    </IonApp>
  );
}

/** The boundaries stand around each screen: around the outlet, one that loads or fails would throw away every kept one. */
const framed = (route: string, Page: ComponentType, answers?: (path: string) => boolean) => (
  <ScreenFrame route={route} answers={answers}>
    <ScreenBoundary>
      <Suspense fallback={null}>
        <Page />
      </Suspense>
    </ScreenBoundary>
  </ScreenFrame>
);

setPrepare(prepare);

function Navigation() {
  useRouter();
  return null;
}
