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

/** A page without header and footer. The start screen uses it directly, so that the UI kit's bars needn't load first. */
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
