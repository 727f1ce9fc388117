import { IonPage, useIonViewWillEnter } from '@ionic/react';
import type { ReactNode } from 'react';
import { hideTabBar, showTabBar } from '../widgets/tabBar';
import { useFrame, useShown } from './frame';

interface Props {
  /** True for the screens that draw a role's tab bar. */
  tabs?: boolean;
  className?: string;
  children: ReactNode;
}

/** What `Screen` and the start screen stand on: a page without bars, so that the app starts without them. */
export function Page({ tabs = false, className, children }: Props) {
  const frame = useFrame();
  const shown = useShown();
  useIonViewWillEnter(() => (tabs ? showTabBar() : hideTabBar()), [tabs]);
  return (
    <IonPage data-screen={frame.route} data-shown={shown || undefined} className={className}>
      {children}
    </IonPage>
  );
}
