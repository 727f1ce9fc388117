import { IonButton } from '@ionic/react';
import { useEffect } from 'react';
import { messageOf, Refused } from '~/core/backend/reply';
import { leaveForm, useVisit } from '~/core/screen/frame';
import { back } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { signedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { TRY_LATER } from '~/core/texts';
import { Field } from '~/core/widgets/Field';
import { Form } from '~/core/widgets/Form';
import { joinOwed, refreshStoredVehicles } from '~/marketplace/vehicles/api';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import { savePlate } from './api';
import './vehicles.css';

const ROUTE = '/edityourvehicle';

/** Changes a vehicle's plate, or a ship's IMO number. */
export function EditYourVehiclePage() {
  const { entry, query, name } = useVisit(ROUTE);
  const { vehicleID, LicensePlate = '', label = 'Biển số xe' } = query;
  const buyer = signedInId('buyer');
  const cart = useCartCount(entry);
  const dialogs = useDialogs();
  const work = useWork();
  const [plate, setPlate] = useVisitState(entry, buyer ? LicensePlate : '');

  useEffect(() => {
    if (entry && !buyer) void dialogs.signIn(name);
  }, [entry, buyer, name, dialogs]);

  const save = async (isHere: () => boolean) => {
    if (!buyer) return dialogs.signIn(name);
    if (!vehicleID) return back('/yourvehicle');
    try {
      // Joined afterwards, the device's copy would bring the former plate back as another vehicle.
      await joinOwed(buyer);
      await savePlate(buyer, vehicleID, plate);
    } catch (error) {
      const otherwise =
        error instanceof Refused ? TRY_LATER : 'Cập nhật thất bại. Vui lòng kiểm tra đường truyền internet!';
      return dialogs.failure(messageOf(error, otherwise));
    }
    // Orders take the plate from the device's copy.
    await refreshStoredVehicles(buyer);
    await leaveForm('/yourvehicle', isHere, { vehicleID });
  };

  const finish = () => void work.run(save);

  return (
    <Screen
      title="Sửa thông tin phương tiện"
      back={() => back('/yourvehicle', { vehicleID })}
      end={<CartButton count={cart.count} from={name} />}
    >
      <Form className="card form-card" onSend={finish}>
        <h3>{label}</h3>
        <Field label={label} autocapitalize="characters" value={plate} onType={setPlate} />
        <IonButton expand="block" onClick={finish}>
          Hoàn thành
        </IonButton>
      </Form>
    </Screen>
  );
}
