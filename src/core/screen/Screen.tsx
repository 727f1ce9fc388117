import { IonButton, IonButtons, IonContent, IonFooter, IonHeader, IonTitle, IonToolbar } from '@ionic/react';
import { arrowBack } from 'ionicons/icons';
import { type ReactNode, useRef } from 'react';
import { Icon } from '../widgets/Icon';
import { WorkCover } from './Cover';
import { back } from './navigation';
import { Page } from './Page';
import { useTop } from './useTop';

interface Props {
  title?: ReactNode;
  /** A heading for screen readers, where the title is a picture or missing. */
  heading?: string;
  /** The address to which the back button leads, or what it does. Without it there is no back button. */
  back?: string | (() => void);
  /** Buttons at the end of the header, such as the cart's. */
  end?: ReactNode;
  /** Further parts of the header, such as tabs, below the bar with the title. */
  header?: ReactNode;
  footer?: ReactNode;
  /** True for the screens that draw a role's tab bar. */
  tabs?: boolean;
  className?: string;
  children?: ReactNode;
}

/** The frame of nearly every screen: page, header with back control, content, footer, and the cover while work runs. */
export function Screen({ title, heading, back, end, header, footer, tabs, className, children }: Props) {
  const content = useRef<HTMLIonContentElement>(null);
  useTop(content);
  const bar = title !== undefined || back !== undefined || end !== undefined;
  return (
    <Page tabs={tabs} className={className}>
      {heading && <h1 className="unseen">{heading}</h1>}
      <WorkCover />
      {(bar || header) && (
        <IonHeader>
          {bar && (
            <IonToolbar>
              {back !== undefined && <BackButton to={back} />}
              <IonTitle>{typeof title === 'string' ? <h1 className="two-lines">{title}</h1> : title}</IonTitle>
              {end && <IonButtons slot="end">{end}</IonButtons>}
            </IonToolbar>
          )}
          {header}
        </IonHeader>
      )}
      <IonContent ref={content}>{children}</IonContent>
      {footer && <IonFooter>{footer}</IonFooter>}
    </Page>
  );
}

export function BackButton({ to }: { to: string | (() => void) }) {
  return (
    <IonButtons slot="start" className="way-out">
      <IonButton aria-label="Quay lại" onClick={() => (typeof to === 'string' ? back(to) : to())}>
        <Icon slot="icon-only" icon={arrowBack} />
      </IonButton>
    </IonButtons>
  );
}
