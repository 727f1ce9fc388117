import { IonButton, IonToggle } from '@ionic/react';
import { get } from '~/core/backend/client';
import { accepted, equals } from '~/core/backend/reply';
import { link } from '~/core/screen/navigation';
import { SaveSuccessToast } from '~/core/screen/SaveSuccessToast';
import { Screen } from '~/core/screen/Screen';
import { useWork } from '~/core/screen/useWork';
import { defaultAvatarImage } from '~/core/widgets/pictures';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { unread, useCount } from '../notices/count';
import { idFields } from '../provider/earner';
import { type ProviderBar, ProviderTabBar } from '../provider/ProviderTabBar';
import { HubPicture, type HubRow, type HubSection, HubSections } from './HubParts';
import { ProfileSection } from './ProfileRow';
import { signInOf } from './signIns';
import { useAccountEnd } from './useAccountEnd';
import { useOwnProfile } from './useOwnProfile';

export interface ProfileHubSettings<Profile> {
  route: string;
  of: ProviderBar;
  earner: 'seller' | 'worker';
  title: string;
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
  const { id, entry, load, profile, changePicture } = useOwnProfile<Profile>({
    route,
    earner,
    avatar: hub.avatar,
    signIn: signInOf[earner],
    heading: 'Thông Báo',
    pictureStored() {
      void unseen.reload();
      void SaveSuccessToast('Cập nhật ảnh đại diện thành công');
    },
  });
  const work = useWork();
  const unseen = useCount(unread[earner], entry);
  const end = useAccountEnd({
    role: earner,
    func: hub.remove,
    idField: idFields[earner],
    load,
    signedOut: signInOf[earner],
    deleted: '/selectrolestart5vi',
  });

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
    label,
    opens: link('/contentupdate', { title }),
    state: { linknavigate: route.slice(1) },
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
  const told = sections(profile.data ?? {})
    .map((section) => ({ ...section, rows: section.rows.filter((row) => !profile.missing || !('value' in row)) }))
    .filter(({ rows }) => rows.length > 0);

  return (
    <Screen tabs title={title} footer={<ProviderTabBar of={of} here={route} unread={unseen.count} />}>
      <HubPicture src={pictureOf(profile.data)} fallback={defaultAvatarImage} onChange={changePicture} />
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
      <HubSections sections={[...told, others]} />
      <div className="actions">
        <IonButton color="medium" onClick={end.signOut}>
          Đăng xuất
        </IonButton>
      </div>
    </Screen>
  );
}
