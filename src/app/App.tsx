import { IonApp, IonRouterOutlet } from '@ionic/react';
import { IonReactRouter } from '@ionic/react-router';
import { lazy, Suspense } from 'react';
import { Navigate, Route, useNavigate } from 'react-router-dom';
import { ScreenFrame } from '~/core/screen/frame';
import { setNavigate } from '~/core/screen/navigation';
import { MissingPage } from './MissingPage';
import { routes } from './routes';

const screens = Object.entries(routes).map(([path, load]) => ({ path, Page: lazy(load) }));

function Navigation() {
  setNavigate(useNavigate());
  return null;
}

export function App() {
  return (
    <IonApp>
      <IonReactRouter>
        <Navigation />
        <IonRouterOutlet id="main">
          <Route path="/" element={<Navigate to="/selectrolestart5vi" replace />} />
          {screens.map(({ path, Page }) => (
            <Route
              key={path}
              path={path}
              element={
                <ScreenFrame route={path}>
                  {/* Around the outlet, a chunk that loads would throw away every kept page. */}
                  <Suspense fallback={null}>
                    <Page />
                  </Suspense>
                </ScreenFrame>
              }
            />
          ))}
          <Route path="*" element={<MissingPage />} />
        </IonRouterOutlet>
      </IonReactRouter>
    </IonApp>
  );
}
