import { IonButton, IonContent, IonMenu } from '@ionic/react';
import { chevronForward } from 'ionicons/icons';
import { type RefObject, useEffect, useState } from 'react';
import { post } from '~/core/backend/client';
import { accepted, equals, written } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { formatPhoneNumber } from '~/core/format/contacts';
import { useShown } from '~/core/screen/frame';
import { link, open, type RouteState } from '~/core/screen/navigation';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { NETWORK_CALM } from '~/core/texts';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import { defaultAvatarImage } from '~/core/widgets/pictures';
import { loadCount, unread } from '~/marketplace/notices/count';
import { useAccountEnd } from '~/marketplace/profile/useAccountEnd';
import { openRepairworkerHome } from '~/marketplace/profile/workerHome';
import { useTurns } from '~/marketplace/provider/useTurns';
import { loadShipperProfile } from '../profile';
import './deliveries.css';

interface Row {
  label: string;
  to?: string;
  state?: RouteState;
  /** Leads to another part of the app. */
  away?: boolean;
}

const home = { linknavigate: 'shipperhome' };
const content = (title: string) => link('/contentupdate', { title });

const rows: Row[] = [
  { label: 'Thông tin cá nhân', to: '/shipperpersoninfo' },
  { label: 'Thông báo', to: '/shippernotification' },
  { label: 'Lịch sử đơn hàng', to: '/shipperhistoryorder' },
  { label: 'Lịch sử dịch vụ', to: '/shipperhistoryservice' },
  { label: 'Báo cáo', to: '/shipperorderreport' },
  { label: 'Đánh giá', to: '/shipperrate' },
  { label: 'Cài đặt' },
  { label: 'Hỗ trợ', to: '/shippersupport', away: true },
  { label: 'Điều khoản sử dụng', to: content('DKSD'), state: home },
  { label: 'Chính sách', to: content('CS'), state: home },
];

const otherRoles: Row[] = [
  { label: 'Về trang Người mua', to: '/vehicleservice', state: home, away: true },
  { label: 'Về trang Người bán', to: '/homeseller', away: true },
];

const START = '/selectrolestart5vi';

interface Props {
  menu: RefObject<HTMLIonMenuElement | null>;
}

/** In place of a tab bar. It slides in over the courier's home, which draws it beside the screens. */
export function ShipperSideMenu({ menu }: Props) {
  const shipper = useSignedInId('shipper');
  const [opened, setOpened] = useState(0);
  const dialogs = useDialogs();
  const work = useWork();
  const inTurn = useTurns(opened);
  const key = opened ? `${shipper} ${opened}` : null;
  const profile = useRecord({ key, load: () => inTurn(() => loadShipperProfile(shipper)) });
  const notices = useRecord({ key, load: () => inTurn(() => loadCount(unread.shipper, shipper), false) });
  const online = equals(profile.data?.is_online, 1);
  const end = useAccountEnd({
    role: 'shipper',
    func: 'uAccountShipper',
    idField: 'ShipID',
    load: loadShipperProfile,
    signedOut: START,
    deleted: START,
  });

  const shown = useShown();
  const goWithHome = () => void (shown || menu.current?.close());
  useEffect(goWithHome);

  const close = async (then: () => unknown) => {
    await menu.current?.close();
    await then();
  };

  const switchOnline = () =>
    work.run(async () => {
      const status = online ? 0 : 1;
      try {
        await sure<unknown>(
          async () => accepted(await post({ func: 'upis_onlineNguoigiaohang', status, shipperID: shipper })),
          async () => equals((await loadShipperProfile(shipper))?.is_online, status),
        );
      } catch {
        return void dialogs.message(NETWORK_CALM, 'Thông Báo');
      }
      profile.update((profile) => profile && { ...profile, is_online: status });
      await Promise.all([profile.reload(), notices.reload()]);
    });

  const item = ({ label, to, state, away }: Row) => (
    <button
      key={label}
      type="button"
      className="plain row"
      onClick={() => void close(() => (to ? open(to, state) : dialogs.inDevelopment()))}
    >
      <span className="grow">{label}</span>
      {label === 'Thông báo' && Number(notices.data) > 0 && <span className="tab-badge">{notices.data}</span>}
      {away && <Icon icon={chevronForward} className="muted" />}
    </button>
  );

  return (
    <IonMenu
      ref={menu}
      menuId="shipperMenu"
      contentId="main"
      swipeGesture={false}
      aria-label="Người giao hàng"
      onIonWillOpen={() => setOpened((times) => times + 1)}
      // While it slides in, it can't be closed.
      onIonDidOpen={goWithHome}
    >
      <IonContent>
        <div className="shipper-menu">
          <div className="row shipper-menu-head">
            <Picture className="person-picture" src={defaultAvatarImage} />
            <div className="grow">
              <p className="strong person-name">{written(profile.data?.hoten) || 'Người giao hàng mới'}</p>
              <p className="muted">{formatPhoneNumber(profile.data?.sdt)}</p>
            </div>
            <IonButton size="small" color={online ? 'primary' : 'medium'} onClick={switchOnline}>
              {online ? 'Trực tuyến' : 'Ngoại tuyến'}
            </IonButton>
          </div>
          {rows.map(item)}
          <button type="button" className="plain row danger" onClick={() => void close(end.deleteAccount)}>
            Xóa tài khoản
          </button>
          {otherRoles.map(item)}
          <button type="button" className="plain row" onClick={() => void close(openRepairworkerHome)}>
            <span className="grow">Về trang Thợ bảo dưỡng, sửa chữa</span>
            <Icon icon={chevronForward} className="muted" />
          </button>
          <button type="button" className="plain row" onClick={() => void close(() => undefined)}>
            Về Velmora
          </button>
        </div>
        <div className="actions">
          <IonButton color="medium" onClick={() => void close(end.signOut)}>
            Đăng xuất
          </IonButton>
        </div>
      </IonContent>
    </IonMenu>
  );
}
