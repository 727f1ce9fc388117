/*
 * Lays out a form for adding a vehicle: pick rows built from `ownVehicleFields`, then two free
 * text fields for the plate and the IMO number. The fields keep their own state, so the page holds
 * no values, and the footer button only shows a message that the function is still being
 * developed.
 */
import { IonButton } from '@ionic/react';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { LabelledField } from './FreeField';
import { ownVehicleFields } from './fields';
import { PickFields } from './PickFields';

/** A vehicle more for those that a buyer has. */
export function AddYourNewVehiclePage() {
  const { message } = useDialogs();
  return (
    <Screen
      title="Thêm phương tiện"
      back="/yourvehicle"
      footer={
        <div className="actions">
          <IonButton onClick={() => message('Chức năng đang phát triển')}>Hoàn thành</IonButton>
        </div>
      }
    >
      <div className="card pick-fields">
        <PickFields fields={ownVehicleFields} />
      </div>
      <div className="card form-section">
        <LabelledField label="Thông tin biển số xe" placeholder="Biển số xe..." />
        <LabelledField label="IMO No" placeholder="IMO No..." />
      </div>
    </Screen>
  );
}
