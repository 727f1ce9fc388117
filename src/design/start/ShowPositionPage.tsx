import { IonButton } from '@ionic/react';
import { locationOutline } from 'ionicons/icons';
import { goBack, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { Icon } from '~/core/widgets/Icon';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { address } from '../people';
import { StillMap } from '../StillMap';
import { FreeSearch } from './FreeField';
import { genuine } from './slogans';
import './wizard.css';

/** Where one is, before the market opens. */
export const ShowPositionPage = () => (
  <Screen
    title={<LogoTitle lines={[genuine]} />}
    heading="Vị trí của bạn"
    back={goBack}
    footer={
      <div className="actions">
        <IonButton onClick={() => open('/vehicleservice')}>Xác nhận</IonButton>
      </div>
    }
  >
    <StillMap>
      <div className="position-cards">
        <FreeSearch label="Tìm kiếm địa chỉ" />
        <p className="card row">
          <Icon icon={locationOutline} color="primary" />
          {address}
        </p>
      </div>
    </StillMap>
  </Screen>
);
