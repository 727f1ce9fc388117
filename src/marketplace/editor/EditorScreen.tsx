import { IonButton } from '@ionic/react';
import { Fragment, type ReactNode, useEffect, useRef } from 'react';
import { Refused } from '~/core/backend/reply';
import { useIsHere, useVisit } from '~/core/screen/frame';
import { Screen } from '~/core/screen/Screen';
import { type Role, useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK_SHORT } from '~/core/texts';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { Gone, leaveGone } from './gone';
import './editor.css';

const REFUSED = 'Đã xảy ra lỗi. Vui lòng thử lại sau !';

export interface EditorSettings {
  route: string;
  title: string;
  of: Role;
  /** Where it leads back. */
  list: string;
  /** Where it leads back when `pageName` says so. */
  hub?: string;
  button?: string;
  /** Said when what is to be edited can't be had, in place of what tells a refusal apart. */
  failure?: string;
  /** Of what is said. */
  heading?: string;
}

interface Props {
  settings: EditorSettings;
  /** Asks again for the record that is to be edited, when it couldn't be had. */
  onRetry?: (() => void) | false;
  /** A button beside the form's own. */
  beside?: ReactNode;
  /** One `Form`, which the button below it sends; nothing while it isn't ready. */
  children: ReactNode;
}

/** The screen of every editor. Each visit begins with a new form. */
export function EditorScreen({ settings, onRetry, beside, children }: Props) {
  const { route, title, of, list, hub, heading, button = 'Xác nhận' } = settings;
  const { entry, query } = useVisit(route);
  const account = useSignedInId(of);
  const dialogs = useDialogs();
  const content = useRef<HTMLDivElement>(null);
  const form = entry > 0 && account && children;

  useEffect(() => {
    if (entry && !account) void dialogs.message(NETWORK_SHORT, heading);
  }, [entry, account, heading, dialogs]);

  return (
    <Screen
      title={title}
      back={hub && query.pageName === hub.slice(1) ? hub : list}
      footer={
        form && (
          <div className="actions">
            {beside}
            <IonButton onClick={() => content.current?.querySelector('form')?.requestSubmit()}>{button}</IonButton>
          </div>
        )
      }
    >
      {onRetry && <RetryNotice onRetry={onRetry} />}
      {entry > 0 && !account && <EmptyDataNotice text={NETWORK_SHORT} />}
      <div ref={content}>{form && <Fragment key={entry}>{form}</Fragment>}</div>
    </Screen>
  );
}

/** What is edited, as it was when the screen was opened. */
export interface Edited<Detail> {
  id: string;
  detail: Detail;
  /** Tells what it has become since. */
  load: () => Promise<Detail>;
}

interface StoredProps<Detail> {
  settings: EditorSettings;
  load: (id: string, account: string) => Promise<Detail>;
  beside?: (stored: Edited<Detail>) => ReactNode;
  /** Draws the form, once there is something to edit. */
  children: (stored: Edited<Detail>) => ReactNode;
}

/** The screen of an editor of what its address names. Without that there is no form: an empty one would be saved over it. */
export function StoredEditorScreen<Detail>({ settings, load, beside, children }: StoredProps<Detail>) {
  const { entry, query } = useVisit(settings.route);
  const { id = '' } = query;
  const account = useSignedInId(settings.of) ?? '';
  const dialogs = useDialogs();
  const isHere = useIsHere();
  const loadNow = () => load(id, account);
  const record = useRecord({
    key: entry && account ? `${account} ${id} ${entry}` : null,
    covered: true,
    load: loadNow,
    failed(error) {
      if (error instanceof Gone) return void (isHere() && leaveGone(settings.list));
      const text = settings.failure ?? (error instanceof Refused ? REFUSED : NETWORK_SHORT);
      void dialogs.message(text, settings.heading);
    },
  });
  const stored = record.data === undefined ? undefined : { id, detail: record.data, load: loadNow };
  return (
    <EditorScreen settings={settings} onRetry={record.missing && record.reload} beside={stored && beside?.(stored)}>
      {stored && children(stored)}
    </EditorScreen>
  );
}
