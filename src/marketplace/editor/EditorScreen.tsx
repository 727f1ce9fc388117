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
  /** The address of the list to which the back button leads. */
  list: string;
  /** Another address to go back to, if the editor was opened from there (`pageName` in the query). */
  hub?: string;
  button?: string;
  /** The message if the record can't be loaded. By default there are two: for a refusal and for a network error. */
  failure?: string;
  /** The heading of the messages. */
  heading?: string;
}

interface Props {
  settings: EditorSettings;
  /** Loads the record again. Set when it couldn't be loaded. */
  onRetry?: (() => void) | false;
  /** A further button beside the save button. */
  beside?: ReactNode;
  /** One `Form`, which the save button submits. Nothing while its record is being loaded. */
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

/** The record that a form edits, as it was when the form was opened. */
export interface Edited<Detail> {
  id: string;
  detail: Detail;
  /** Loads the record again. */
  load: () => Promise<Detail>;
}

interface StoredProps<Detail> {
  settings: EditorSettings;
  load: (id: string, account: string) => Promise<Detail>;
  beside?: (stored: Edited<Detail>) => ReactNode;
  /** Renders the form, once the record is loaded. */
  children: (stored: Edited<Detail>) => ReactNode;
}

/**
 * The screen of an editor for the record with the `id` of its address. It shows no form until the record is loaded: an
 * empty form could be saved over it.
 */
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
