import { IonButton } from '@ionic/react';
import { type ReactNode, useEffect, useRef } from 'react';
import { useVisit } from '~/core/screen/frame';
import { Screen } from '~/core/screen/Screen';
import { type Role, useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { NETWORK_SHORT } from '~/core/texts';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import './editor.css';

export interface EditorSettings {
  route: string;
  title: string;
  of: Role;
  /** Where it leads back. */
  list: string;
  /** Where it leads back when `pageName` says so. */
  hub?: string;
}

interface Props {
  settings: EditorSettings;
  /** Asks again for the record that is to be edited, when it couldn't be had. */
  onRetry?: (() => void) | false;
  /** One `Form`, which the button below it sends; nothing while it isn't ready. */
  children: ReactNode;
}

/** The screen of every editor. Give the form the visit's `entry` as its key: each visit begins anew. */
export function EditorScreen({ settings: { route, title, of, list, hub }, onRetry, children }: Props) {
  const { entry, query } = useVisit(route);
  const account = useSignedInId(of);
  const dialogs = useDialogs();
  const content = useRef<HTMLDivElement>(null);
  const form = account && children;

  useEffect(() => {
    if (entry && !account) void dialogs.message(NETWORK_SHORT);
  }, [entry, account, dialogs]);

  return (
    <Screen
      title={title}
      back={hub && query.pageName === hub.slice(1) ? hub : list}
      footer={
        form && (
          <div className="actions">
            <IonButton onClick={() => content.current?.querySelector('form')?.requestSubmit()}>Xác nhận</IonButton>
          </div>
        )
      }
    >
      {onRetry && <RetryNotice onRetry={onRetry} />}
      {entry > 0 && !account && <EmptyDataNotice text={NETWORK_SHORT} />}
      <div ref={content}>{form}</div>
    </Screen>
  );
}
