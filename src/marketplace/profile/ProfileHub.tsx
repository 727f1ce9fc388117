import { IonButton, IonToggle } from '@ionic/react';
import { useEffect } from 'react';
import { get, requestUrl } from '~/core/backend/client';
import { accepted, dataOf, equals, Refused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { link, open, type RouteState, replace } from '~/core/screen/navigation';
import { SaveSuccessToast } from '~/core/screen/SaveSuccessToast';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { NETWORK, TRY_LATER } from '~/core/texts';
import { Picture } from '~/core/widgets/Picture';
import { defaultAvatarImage } from '~/core/widgets/pictures';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { useNewPicture } from '../media/useNewPicture';
import { unread, useCount } from '../notices/count';
import { idFields } from '../provider/earner';
import { type ProviderBar, ProviderTabBar } from '../provider/ProviderTabBar';
import { ProfileRow, ProfileSection } from './ProfileRow';
import { signInOf } from './signIns';
import { useAccountEnd } from './useAccountEnd';

export interface HubRow {
  label: string;
  value?: string | number | null | undefined;
  /** Where it leads: an address, or what to do. Without it the row is only read. */
  opens?: string | (() => unknown);
  state?: RouteState;
}

export interface HubSection {
  title: string;
  rows: HubRow[];
}

export interface ProfileHubSettings<Profile> {
  route: string;
  of: ProviderBar;
  earner: 'seller' | 'worker';
  title: string;
  info: string;
  avatar: string;
  online: string;
  remove: string;
  pictureOf: (profile: Profile | undefined) => string;
  sections: (profile: Partial<Profile>) => HubSection[];
  /** The settings' address. */
  settings: string;
}

/** What shops and repair workers keep about themselves, and the way to all of it. */
export function ProfileHub<Profile extends { is_online?: number | string }>({
  hub,
}: {
  hub: ProfileHubSettings<Profile>;
}) {
  const { route, of, earner, title, pictureOf, sections } = hub;
  const { entry } = useVisit(route);
  const id = useSignedInId(earner);
  const dialogs = useDialogs();
  const work = useWork();
  const load = async (id: string | null) =>
    dataOf(await requestUrl<Profile>(hub.info, 'post', { [idFields[earner]]: id }));
  const profile = useRecord({
    key: entry ? id : null,
    revision: entry,
    load: () => load(id),
    failed: (error) => void dialogs.message(error instanceof Refused ? TRY_LATER : NETWORK, 'Thông Báo'),
    covered: true,
  });
  const { count } = useCount(unread[earner], entry);
  const end = useAccountEnd({
    ...{ role: earner, func: hub.remove, idField: idFields[earner], load },
    ...{ signedOut: signInOf[earner], deleted: '/selectrolestart5vi' },
  });
  const changePicture = useNewPicture({
    source: 'files',
    header: 'Thông Báo',
    store: async (avatar) => accepted(await requestUrl(hub.avatar, 'post', { [idFields[earner]]: id, avatar })),
    stored() {
      void profile.reload();
      void SaveSuccessToast('Cập nhật ảnh đại diện thành công');
    },
  });

  useEffect(() => {
    if (entry && !id) void replace(signInOf[earner]);
  }, [entry, id, earner]);

  // Until it is known, whoever looks at it counts as online.
  const isOnline = equals(profile.data?.is_online ?? 0, 0);
  const switchOnline = (toggle: HTMLIonToggleElement) =>
    work.run(async () => {
      const is_online = toggle.checked ? 0 : 1;
      try {
        accepted(await get({ func: hub.online, [idFields[earner]]: id, is_online }));
        profile.update((profile) => ({ ...profile, is_online }));
      } catch {
        toggle.checked = isOnline;
        await profile.reload();
      }
    });

  const content = (label: string, title: string): HubRow => ({
    ...{ label, opens: link('/contentupdate', { title }), state: { linknavigate: route.slice(1) } },
  });
  const others: HubSection = {
    title: 'Cài đặt và thông tin khác',
    rows: [
      { label: 'Cài đặt', opens: hub.settings },
      { label: 'Xóa tài khoản', opens: end.deleteAccount },
      content('Về Velmora', 'GT'),
      content('Điều khoản sử dụng', 'DKSD'),
      content('Chính sách', 'CS'),
    ],
  };

  // An editor would take what is missing for empty.
  const told = sections(profile.data ?? {}).filter(
    ({ rows }) => !profile.missing || rows.every((row) => !('value' in row)),
  );

  return (
    <Screen tabs title={title} footer={<ProviderTabBar of={of} here={route} unread={count} />}>
      <button type="button" className="plain profile-picture" aria-label="Sửa ảnh đại diện" onClick={changePicture}>
        <Picture src={pictureOf(profile.data)} fallback={defaultAvatarImage} />
        <span>Sửa</span>
      </button>
      <ProfileSection>
        <IonToggle
          className="profile-switch"
          checked={isOnline}
          disabled={profile.missing}
          onIonChange={({ target }) => target.checked !== isOnline && void switchOnline(target)}
        >
          Trực tuyến
        </IonToggle>
      </ProfileSection>
      {profile.missing && <RetryNotice onRetry={profile.reload} />}
      {[...told, others].map(({ title, rows }) => (
        <ProfileSection key={title} title={title}>
          {rows.map(({ label, value, opens, state }) => (
            <ProfileRow
              key={label}
              label={label}
              value={value}
              onOpen={opens ? () => void (typeof opens === 'string' ? open(opens, state) : opens()) : undefined}
            />
          ))}
        </ProfileSection>
      ))}
      <div className="actions">
        <IonButton color="medium" onClick={end.signOut}>
          Đăng xuất
        </IonButton>
      </div>
    </Screen>
  );
}
