import { IonButton } from '@ionic/react';
import { chevronForward } from 'ionicons/icons';
import { useEffect } from 'react';
import { written } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { open, replace } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { CartBadge } from '~/core/widgets/badges';
import { DayField } from '~/core/widgets/DayField';
import { Icon } from '~/core/widgets/Icon';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { ProfileRow, ProfileSection } from '~/marketplace/profile/ProfileRow';
import { chooseGender, type Genders, genderName, usePersonEdits } from '~/marketplace/profile/usePersonEdits';
import { useCartCount } from '../counts';
import { AccountCard } from './AccountCard';
import { loadProfile } from './api';
import { useBuyerEnd } from './useBuyerEnd';
import { useProfile } from './useProfile';

const genders: Genders = [
  ['1', 'Nam'],
  ['2', 'Nữ'],
  ['3', 'Khác'],
];

/** The account at its shortest: who it is, and what can be changed on the spot. */
export function Tab51Page() {
  const { entry } = useVisit('/tab51');
  const { buyer, profile } = useProfile(entry);
  const cart = useCartCount(entry);
  const end = useBuyerEnd();
  const save = usePersonEdits({ person: profile, load: () => loadProfile(buyer), id: buyer, idField: 'nguoilienhe' });

  useEffect(() => {
    if (entry && !buyer) void replace('/registerbuyer');
  }, [entry, buyer]);

  const changeGender = async (present: string) => {
    const gender = await chooseGender(genders, present);
    if (gender) await save({ func: 'changegendercustomer', field: 'gender', value: gender, change: { gender } });
  };

  const changeBirthday = (ngaysinh: string) =>
    save({
      func: 'changeNgaysinhcustomer',
      field: 'ngaysinh',
      value: ngaysinh,
      change: { ngaysinh },
      told: 'Cập nhật thành công',
    });

  return (
    <Screen tabs title="Tài khoản" end={<CartBadge Numcart={cart.count} />}>
      {profile.missing && <RetryNotice onRetry={profile.reload} />}
      {profile.data && (
        <>
          <AccountCard profile={profile.data} phone={profile.data.didong} to="/useraccountchangeinfo1">
            <Icon icon={chevronForward} className="muted" />
          </AccountCard>
          <ProfileSection>
            <ProfileRow
              label="Email"
              value={written(profile.data.email)}
              onOpen={() => open('/editemail1', { email: profile.data?.email })}
            />
            <ProfileRow
              label="Giới tính"
              value={genderName(genders, profile.data.gender)}
              onOpen={() => void changeGender(profile.data?.gender ?? '')}
            />
            <DayField past label="Ngày sinh" value={written(profile.data.ngaysinh)} onPick={changeBirthday} />
          </ProfileSection>
        </>
      )}
      <div className="actions">
        <IonButton color="medium" onClick={end.signOut}>
          Đăng xuất
        </IonButton>
      </div>
    </Screen>
  );
}
