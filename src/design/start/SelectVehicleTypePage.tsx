/*
 * Draws a vehicle screen that its caller configures: pick rows from `fields`, then an address
 * field above a street map picture, and a footer button. What is picked or typed stays inside
 * `PickFields` and `FreeField` and plays no part in going on.
 */
import { IonButton } from '@ionic/react';
import { notificationsOutline } from 'ionicons/icons';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { Icon } from '~/core/widgets/Icon';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { Picture } from '~/core/widgets/Picture';
import { streetMapImage } from '~/core/widgets/pictures';
import { address } from '../people';
import { FreeField } from './FreeField';
import { type PickField, PickFields } from './PickFields';

export interface VehicleChoice {
  back: string;
  /**
   * The label of the first one is also the heading of the screen; with an empty list the heading
   * is undefined.
   */
  fields: PickField[];
  /**
   * Used twice, as the heading of the address section and as the label of the field in it.
   */
  place: string;
  button: string;
  /**
   * Opened by the footer button, whatever has been picked.
   */
  home: string;
  /** Leads to the notices. */
  notices?: boolean;
}

/** Which vehicle one has, what it needs and where it is. */
export function SelectVehicleTypePage({ back, fields, place, button, home, notices }: VehicleChoice) {
  const { inDevelopment } = useDialogs();
  return (
    <Screen
      title={<LogoTitle />}
      heading={fields[0]?.label}
      back={back}
      end={
        notices && (
          <IonButton aria-label="Thông báo" onClick={inDevelopment}>
            <Icon slot="icon-only" icon={notificationsOutline} />
          </IonButton>
        )
      }
      footer={
        <div className="actions">
          <IonButton onClick={() => open(home)}>{button}</IonButton>
        </div>
      }
    >
      <div className="card pick-fields">
        <PickFields fields={fields} />
      </div>
      <section className="card vehicle-place">
        <h2>{place}</h2>
        <FreeField label={place} first={address} />
        <Picture src={streetMapImage} />
      </section>
    </Screen>
  );
}
