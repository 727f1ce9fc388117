import { IonApp, IonRouterOutlet } from '@ionic/react';
import { IonReactRouter } from '@ionic/react-router';
import { type ComponentType, lazy, Suspense } from 'react';
import { Navigate, Route, useNavigate } from 'react-router-dom';
import { ScreenFrame } from '~/core/screen/frame';
import { setNavigate } from '~/core/screen/navigation';
import { OrderOffer } from './OrderOffer';
import { plannedPaths } from './planned';
import { routes } from './routes';
import { ScreenBoundary } from './ScreenBoundary';

const screens = Object.entries(routes).map(([path, load]) => ({ path, Page: lazy(load) }));
const MissingPage = lazy(() => import('./MissingPage'));
const planned = plannedPaths.filter((path) => !(path in routes));

const known = new Set([...Object.keys(routes), ...planned].map((path) => path.toLowerCase()));
const isUnknown = (path: string) => !known.has(path.toLowerCase());

export function App() {
  return (
    <IonApp>
      <IonReactRouter future={{ v7_startTransition: false, v7_relativeSplatPath: false }}>
        <Navigation />
        <IonRouterOutlet id="main">
          <Route path="/" element={<Navigate to="/selectrolestart5vi" replace />} />
          {/* A worker's screen names the seller's home so. */}
          <Route path="/homeseller1" element={<Navigate to="/homeseller" replace />} />
          {screens.map(({ path, Page }) => (
            <Route key={path} path={path} element={framed(path, Page)} />
          ))}
          {/* Not left to the last entry: the UI kit loses pages that are replaced by a screen that many paths share. */}
          {planned.map((path) => (
            <Route key={path} path={path} element={framed(path, MissingPage)} />
          ))}
          <Route path="*" element={framed('*', MissingPage, isUnknown)} />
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

function Navigation() {
  setNavigate(useNavigate());
  return null;
}
