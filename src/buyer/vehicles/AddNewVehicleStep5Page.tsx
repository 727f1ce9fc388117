import { IonButton } from '@ionic/react';
import { Refused } from '~/core/backend/reply';
import { Screen } from '~/core/screen/Screen';
import { signedInId } from '~/core/screen/session';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { NETWORK_CALM } from '~/core/texts';
import { Field } from '~/core/widgets/Field';
import { Form } from '~/core/widgets/Form';
import { activateFirst, refreshStoredVehicles } from '~/marketplace/vehicles/api';
import {
  activeVehicle,
  isShip,
  plateOf,
  sameVehicle,
  storedVehicles,
  storeVehicles,
  withPlate,
} from '~/marketplace/vehicles/vehicles';
import { addVehicle } from './api';
import { VehiclePath } from './VehiclePath';
import { useWizard } from './wizard';

const NOT_ADDED = 'Thêm phương tiện thất bại. vui lòng thử lại sau!';

/** The new vehicle's plate, or a ship's IMO number; may stay empty. */
export function AddNewVehicleStep5Page() {
  const { entry, vehicle, ...wizard } = useWizard(5);
  const [plate, setPlate] = useVisitState(entry, '');
  const work = useWork();
  const [title, hint] = isShip(vehicle) ? ['IMO', 'Nhập IMO'] : ['Biển số xe', 'Nhập biển số xe'];

  const save = async () => {
    const buyer = signedInId('buyer');
    // The buyer's home takes it in; nobody else would remember the plate.
    if (!buyer) return wizard.handOver('/vehicleservice', withPlate(vehicle, plate));
    try {
      const isKnown = (await addVehicle(buyer, plate, vehicle)) === 'known';
      const mine = withPlate(vehicle, plate);
      // The account has it already, from another phone or with its plate written otherwise.
      if (isKnown) await refreshStoredVehicles(buyer, activeVehicle());
      const held = storedVehicles();
      const isHeld = held.some((one) => sameVehicle(one, mine) && (isKnown || plateOf(one) === plate));
      if (!isHeld) storeVehicles([...held, mine]);
      await activateFirst(buyer, mine);
      wizard.finish();
    } catch (error) {
      wizard.tell(error instanceof Refused ? NOT_ADDED : NETWORK_CALM);
    }
  };

  const finish = () => void (vehicle.length > 0 && work.run(save));
  const confirm = (
    <div className="actions">
      <IonButton onClick={finish}>Hoàn thành</IonButton>
    </div>
  );

  return (
    <Screen title={title} back={wizard.back} footer={confirm}>
      <VehiclePath vehicle={vehicle} />
      <Form className="card" onSend={finish}>
        <Field label={title} placeholder={hint} autocapitalize="characters" value={plate} onType={setPlate} />
      </Form>
    </Screen>
  );
}
