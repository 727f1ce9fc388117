import { accepted } from '~/core/backend/reply';
import { NETWORK } from '~/core/texts';
import { StoredEditorScreen } from '../editor/EditorScreen';
import { ask } from './marketers';
import { type Advertisement, SponsorForm, type SponsorSettings } from './SponsorForm';

/** A provider's one set of advertisements. */
export function SponsorPage({ route, settings }: { route: string; settings: SponsorSettings }) {
  const { marketer } = settings;
  const editor = { route, title: 'Tài trợ quảng cáo', of: marketer.earner, list: marketer.hub, failure: NETWORK };
  return (
    <StoredEditorScreen
      settings={editor}
      // Whoever hasn't advertised yet has no data.
      load={async (_, account) =>
        accepted(await ask<Advertisement>(marketer, 'DetailAdvertisement', account)).data || {}
      }
    >
      {(stored) => <SponsorForm settings={settings} stored={stored} />}
    </StoredEditorScreen>
  );
}
