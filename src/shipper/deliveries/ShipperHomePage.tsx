import { IonButton, IonButtons, IonIcon, IonTitle, IonToolbar } from '@ionic/react';
import {
  alertCircleOutline,
  arrowBack,
  chevronForward,
  cubeOutline,
  mapOutline,
  menu,
  scanOutline,
} from 'ionicons/icons';
import { useEffect, useRef } from 'react';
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
import { OwnPositionMap } from '~/core/widgets/maps';
import { appLogoImage } from '~/core/widgets/pictures';
import { unread, useCount } from '~/marketplace/notices/count';
import { usePositionReport } from '~/marketplace/road/usePositionReport';
import { loadShipperProfile } from '../profile';
import { reportPosition } from './api';
import { ShipperSideMenu } from './ShipperSideMenu';
import { useShipperScan } from './useShipperScan';
import '~/marketplace/road/road.css';
import './deliveries.css';

const ROUTE = '/shipperhome';

/** Where the courier is, and the ways to the orders. */
export default function ShipperHomePage() {
  const { entry, state } = useVisit(ROUTE);
  const shipper = useSignedInId('shipper');
  const sideMenu = useRef<HTMLIonMenuElement>(null);
  const [at, setAt] = useVisitState<Position | undefined>(entry, undefined);
  const scan = useShipperScan();
  const { count = 0 } = useCount(unread.shipper, entry);
  const { data: profile } = useRecord({
    key: entry && shipper ? `${shipper} ${entry}` : null,
    load: () => loadShipperProfile(shipper),
  });

  useEffect(() => {
    if (entry && !shipper) void replace('/shipperregister');
  }, [entry, shipper]);

  usePositionReport({
    ...{ route: ROUTE, entry: shipper ? entry : 0, first: 0, waits: true, afterwards: true },
    apply: setAt,
    post: (position) => reportPosition(position, shipper),
  });

  return (
    <Screen
      heading="Trang chủ người giao hàng"
      header={
        <>
          <IonToolbar>
            <IonButtons slot="start" className="way-out">
              <IonButton aria-label="Mở menu" onClick={() => void sideMenu.current?.open()}>
                <IonIcon slot="icon-only" icon={menu} aria-hidden="true" />
              </IonButton>
            </IonButtons>
            <IonTitle>
              <img src={appLogoImage} alt="" height="30" />
            </IonTitle>
          </IonToolbar>
          {equals(profile?.role, 0) && (
            <AppLink to="/shipperprofileregister" className="plain row dossier-notice">
              <span className="grow danger">
                Vui lòng hoàn thành hồ sơ để giao hàng <IonIcon icon={alertCircleOutline} aria-hidden="true" />
              </span>
              <IonIcon icon={chevronForward} className="muted" aria-hidden="true" />
            </AppLink>
          )}
        </>
      }
    >
      <div className="road">
        {at ? (
          <OwnPositionMap locat={at} />
        ) : (
          <div className="map">
            <IonIcon icon={mapOutline} aria-hidden="true" />
          </div>
        )}
        <div className="road-buttons">
          <button
            type="button"
            className="plain road-button"
            aria-label="Quay lại"
            disabled={!state.linknavigate}
            onClick={() => void open(returnAddress(state.linknavigate, ROUTE))}
          >
            <IonIcon icon={arrowBack} aria-hidden="true" />
          </button>
          <button
            type="button"
            className="plain road-button"
            aria-label={Number(count) > 0 ? 'Đơn hàng hôm nay, có thông báo mới' : 'Đơn hàng hôm nay'}
            onClick={showTodaysOrders}
          >
            <IonIcon icon={cubeOutline} aria-hidden="true" />
            {Number(count) > 0 && <span className="road-dot" />}
          </button>
          <button type="button" className="plain road-button road-button-main" aria-label="Quét mã" onClick={scan}>
            <IonIcon icon={scanOutline} aria-hidden="true" />
          </button>
        </div>
      </div>
      {createPortal(<ShipperSideMenu menu={sideMenu} />, document.querySelector('ion-app') ?? document.body)}
    </Screen>
  );
}

async function showTodaysOrders() {
  const wanted = await openSheet<true>({ label: 'Đơn hàng hôm nay' }, (close) => (
    <div className="actions">
      <button type="button" className="plain card ion-color-primary order-band" onClick={() => close(true)}>
        <strong>Đơn hàng hôm nay</strong>
        <p>Xem đơn hàng</p>
      </button>
    </div>
  ));
  if (wanted) await open('/shipperhistoryorder');
}
