import { dataOf } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK } from '~/core/texts';
import { EditorScreen } from '../editor/EditorScreen';
import { ask } from './marketers';
import { type Advertisement, SponsorForm, type SponsorSettings } from './SponsorForm';

/** A provider's one set of advertisements. */
export function SponsorPage({ route, settings }: { route: string; settings: SponsorSettings }) {
  const { entry } = useVisit(route);
  const { marketer } = settings;
  const account = useSignedInId(marketer.earner);
  const dialogs = useDialogs();
  const stored = useRecord({
    key: entry && account ? `${account} ${entry}` : null,
    load: async () => dataOf(await ask<Advertisement>(marketer, 'DetailAdvertisement', account)),
    failed: () => void dialogs.message(NETWORK),
    covered: true,
  });
  const editor = { route, title: 'Tài trợ quảng cáo', of: marketer.earner, list: marketer.hub };
  return (
    <EditorScreen settings={editor} onRetry={stored.missing && stored.reload}>
      {stored.data && <SponsorForm settings={settings} stored={stored.data} />}
    </EditorScreen>
  );
}
