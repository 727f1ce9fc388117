import { IonButton } from '@ionic/react';
import {
  bicycleOutline,
  buildOutline,
  carSportOutline,
  documentTextOutline,
  headsetOutline,
  heartOutline,
  informationCircleOutline,
  locationOutline,
  personOutline,
  settingsOutline,
  shieldCheckmarkOutline,
  storefrontOutline,
  walletOutline,
} from 'ionicons/icons';
import { useCallback, useEffect } from 'react';
import { Refused } from '~/core/backend/reply';
import { formatPhoneNumber } from '~/core/format/contacts';
import { useVisit } from '~/core/screen/frame';
import { link, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { NETWORK } from '~/core/texts';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { ProfileRow, ProfileSection } from '~/marketplace/profile/ProfileRow';
import { openRepairworkerHome } from '~/marketplace/profile/workerHome';
import { BuyerTabBar } from '../BuyerTabBar';
import { CartButton } from '../CartButton';
import { useCartCount, useNoticeCount } from '../counts';
import { choosePaymentMethod } from '../ordering/PaymentMethodSheet';
import { paymentMethodOf } from '../ordering/paymentMethods';
import { AccountCard } from './AccountCard';
import { saveUsualPayment } from './api';
import { useBuyerEnd } from './useBuyerEnd';
import { useProfile } from './useProfile';

const ROUTE = '/tab5';
const HERE = { linknavigate: 'tab5' };
const HOME = '/vehicleservice';

const to = (address: string) => () => void open(address);
const content = (title: string) => () => void open(link('/contentupdate', { title }), HERE);

/** The buyer's account: who it is, and the way to all that belongs to it. */
export function Tab5Page() {
  const { entry } = useVisit(ROUTE);
  const { buyer, profile } = useProfile(entry);
  const dialogs = useDialogs();
  const work = useWork();
  const cart = useCartCount(entry);
  const notices = useNoticeCount(entry);
  const end = useBuyerEnd();
  const { payment, loaithanhtoan_id } = profile.data ?? {};

  const askToSignIn = useCallback(() => dialogs.signIn('tab5', { cancelled: () => void open(HOME) }), [dialogs]);

  useEffect(() => {
    if (entry && !buyer) void askToSignIn();
  }, [entry, buyer, askToSignIn]);

  const choosePayment = async () => {
    if (!buyer) return askToSignIn();
    const method = await choosePaymentMethod(paymentMethodOf(loaithanhtoan_id));
    if (!method) return;
    await work.run(async () => {
      try {
        await saveUsualPayment(buyer, method);
      } catch (error) {
        const problem = error instanceof Refused ? 'Cập nhật thất bại.' : NETWORK;
        return void dialogs.message(problem, 'Thông Báo');
      }
      await profile.renew();
    });
  };

  return (
    <Screen
      tabs
      title="Tài khoản"
      end={<CartButton count={cart.count} from="tab5" />}
      footer={<BuyerTabBar here={ROUTE} notices={notices.count} />}
    >
      {profile.missing && <RetryNotice onRetry={profile.reload} />}
      <AccountCard profile={profile.data} phone={formatPhoneNumber(profile.data?.didong)} to="/useraccountchangeinfo" />
      <ProfileSection>
        <ProfileRow icon={personOutline} label="Thông tin cá nhân" onOpen={to('/useraccountchangeinfo')} />
        <ProfileRow icon={carSportOutline} label="Phương tiện của tôi" onOpen={to('/yourvehicle')} />
        <ProfileRow icon={walletOutline} label="Thanh toán" value={payment} onOpen={() => void choosePayment()} />
        <ProfileRow icon={locationOutline} label="Địa chỉ của tôi" onOpen={to('/listplacetab5')} />
      </ProfileSection>
      <ProfileSection>
        <ProfileRow icon={heartOutline} label="Sản phẩm yêu thích" onOpen={to('/listwishlist')} />
        <ProfileRow icon={headsetOutline} label="Hỗ trợ" onOpen={content('HT')} />
        <ProfileRow icon={storefrontOutline} label="Về trang Người bán" onOpen={to('/homeseller')} />
        <ProfileRow
          icon={buildOutline}
          label="Về trang Thợ bảo dưỡng, sửa chữa"
          onOpen={() => void openRepairworkerHome()}
        />
        <ProfileRow icon={bicycleOutline} label="Về trang Người giao hàng" onOpen={to('/shipperhome')} />
      </ProfileSection>
      <ProfileSection>
        <ProfileRow icon={settingsOutline} label="Cài đặt" onOpen={to('/setting')} />
        <ProfileRow icon={informationCircleOutline} label="Về Velmora" onOpen={content('GT')} />
        <ProfileRow icon={documentTextOutline} label="Điều khoản sử dụng" onOpen={content('DKSD')} />
        <ProfileRow icon={shieldCheckmarkOutline} label="Chính sách" onOpen={content('CS')} />
      </ProfileSection>
      <div className="actions">
        <IonButton color="medium" onClick={end.signOut}>
          Đăng xuất
        </IonButton>
      </div>
    </Screen>
  );
}
