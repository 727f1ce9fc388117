import type { ReactNode } from 'react';
import { dataOf } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK } from '~/core/texts';
import { EditorScreen, type EditorSettings } from '../editor/EditorScreen';
import { ask, type Marketer } from './marketers';

export interface OfferEditorSettings extends EditorSettings {
  marketer: Marketer;
}

interface Props<T> {
  settings: OfferEditorSettings;
  /** The script that tells the offer of the address, and what it calls its id. */
  detail: 'DetailVoucher' | 'DetailProgramme';
  idField: 'voucher_id' | 'programme_id';
  form: (stored: T, id: string) => ReactNode;
}

/** The screen on which a stored offer is changed. Without it there is no form: an empty one would be saved over it. */
export function OfferEditor<T>({ settings, detail, idField, form }: Props<T>) {
  const { entry, query } = useVisit(settings.route);
  const { marketer } = settings;
  const { id = '' } = query;
  const account = useSignedInId(marketer.earner);
  const dialogs = useDialogs();
  const stored = useRecord({
    key: entry && account ? `${account} ${id} ${entry}` : null,
    load: async () => dataOf(await ask<T>(marketer, detail, account, { [idField]: id })),
    failed: () => void dialogs.message(NETWORK),
    covered: true,
  });
  return (
    <EditorScreen settings={settings} onRetry={stored.missing && stored.reload}>
      {stored.data && form(stored.data, id)}
    </EditorScreen>
  );
}
