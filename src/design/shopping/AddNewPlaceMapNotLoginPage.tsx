import { IonButton } from '@ionic/react';
import { locateOutline, locationOutline, search } from 'ionicons/icons';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { Icon } from '~/core/widgets/Icon';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { address } from '../people';
import { StillMap } from '../StillMap';
import './shopping.css';

/** Where a new address lies. */
export function AddNewPlaceMapNotLoginPage() {
  const { inDevelopment } = useDialogs();
  return (
    <Screen
      title={<LogoTitle />}
      heading="Chọn vị trí"
      back="/listplace"
      end={
        <IonButton aria-label="Dùng vị trí hiện tại" onClick={inDevelopment}>
          <Icon slot="icon-only" icon={locateOutline} />
        </IonButton>
      }
    >
      <StillMap
        foot={
          <>
            <p className="card row">
              <Icon icon={locationOutline} color="primary" />
              {address}
            </p>
            <div className="map-action">
              <IonButton expand="block" onClick={inDevelopment}>
                Tiếp tục
              </IonButton>
            </div>
          </>
        }
      >
        <button type="button" className="plain card row place-search" onClick={inDevelopment}>
          <Icon icon={search} />
          Nhập vị trí
        </button>
      </StillMap>
    </Screen>
  );
}
