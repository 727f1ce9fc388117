import { IonButton, IonButtons, IonTitle, IonToolbar } from '@ionic/react';
import { alertCircleOutline, arrowBack, chevronForward, cubeOutline, menu, scanOutline } from 'ionicons/icons';
import { useEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { equals } from '~/core/backend/reply';
import type { Position } from '~/core/device/position';
import { AppLink } from '~/core/screen/AppLink';
import { useVisit } from '~/core/screen/frame';
import { open, replace, returnAddress } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { openSheet } from '~/core/screen/sheet';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { useCover } from '~/core/screen/useWork';
import { Icon } from '~/core/widgets/Icon';
import { appLogoImage } from '~/core/widgets/pictures';
import { unread, useCount } from '~/marketplace/notices/count';
import { RoadButton, RoadHome } from '~/marketplace/road/RoadHome';
import { usePositionReport } from '~/marketplace/road/usePositionReport';
import { loadShipperProfile } from '../profile';
import { reportPosition } from './api';
import { ShipperSideMenu } from './ShipperSideMenu';
import { useShipperScan } from './useShipperScan';
import './deliveries.css';

const ROUTE = '/shipperhome';

/** Where the courier is, and the ways to the orders. */
export default function ShipperHomePage() {
  const { entry, state } = useVisit(ROUTE);
  const shipper = useSignedInId('shipper');
  const sideMenu = useRef<HTMLIonMenuElement>(null);
  const [at, setAt] = useState<Position>();
  const [located, setLocated] = useVisitState(entry, false);
  const scan = useShipperScan();
  const { data: profile } = useRecord({
    key: entry && shipper ? `${shipper} ${entry}` : null,
    load: () => loadShipperProfile(shipper),
  });
  const { count = 0 } = useCount(unread.shipper, entry);
  useCover(entry > 0 && !located);

  useEffect(() => {
    if (entry && !shipper) void replace('/shipperregister');
  }, [entry, shipper]);

  usePositionReport({
    route: ROUTE,
    entry,
    first: 0,
    waits: true,
    reportsLeaving: true,
    apply: setAt,
    begun: () => setLocated(true),
    post: shipper ? (position) => reportPosition(position, shipper) : undefined,
  });

  return (
    <Screen
      heading="Trang chủ người giao hàng"
      header={
        <>
          <IonToolbar>
            <IonButtons slot="start" className="way-out">
              <IonButton aria-label="Mở menu" onClick={() => void sideMenu.current?.open()}>
                <Icon slot="icon-only" icon={menu} />
              </IonButton>
            </IonButtons>
            <IonTitle>
              <img src={appLogoImage} alt="" height="30" />
            </IonTitle>
          </IonToolbar>
          {equals(profile?.role, 0) && (
            <AppLink to="/shipperprofileregister" className="plain row dossier-notice">
              <span className="grow danger">
                Vui lòng hoàn thành hồ sơ để giao hàng <Icon icon={alertCircleOutline} />
              </span>
              <Icon icon={chevronForward} className="muted" />
            </AppLink>
          )}
        </>
      }
    >
      <RoadHome at={at}>
        {Boolean(state.linknavigate) && (
          <RoadButton
            label="Quay lại"
            icon={arrowBack}
            onClick={() => void open(returnAddress(state.linknavigate, ROUTE))}
          />
        )}
        <RoadButton
          label={Number(count) > 0 ? 'Đơn hàng hôm nay, có thông báo mới' : 'Đơn hàng hôm nay'}
          icon={cubeOutline}
          dot={Number(count) > 0}
          onClick={showTodaysOrders}
        />
        <RoadButton label="Quét mã" icon={scanOutline} main onClick={scan} />
      </RoadHome>
      {createPortal(<ShipperSideMenu menu={sideMenu} />, document.querySelector('ion-app') ?? document.body)}
    </Screen>
  );
}

async function showTodaysOrders() {
  const wanted = await openSheet<true>({ label: 'Đơn hàng hôm nay' }, (close) => (
    <button type="button" className="plain row todays-orders" onClick={() => close(true)}>
      <span className="grow">
        <strong>Đơn hàng hôm nay</strong>
        <br />
        Xem đơn hàng
      </span>
      <Icon icon={chevronForward} />
    </button>
  ));
  if (wanted) await open('/shipperhistoryorder');
}
