import { useEffect } from 'react';
import { equals, messageOf, Refused, unlessRefused } from '~/core/backend/reply';
import { AppLink } from '~/core/screen/AppLink';
import { useVisit } from '~/core/screen/frame';
import { back, keepPlace, link, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { signedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { NETWORK, TRY_LATER } from '~/core/texts';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { refreshStoredVehicles } from '~/marketplace/vehicles/api';
import {
  activeVehicle,
  describeVehicle,
  findVehicle,
  isShip,
  shownName,
  storeBackendVehicles,
  storedVehicles,
} from '~/marketplace/vehicles/vehicles';
import { deleteVehicle, loadVehicles, type VehicleRecord } from './api';
import { UsedProductCategories, UsedServiceCategories } from './UsedCategories';
import { VehicleFacts } from './VehicleFacts';
import { VehicleStrip } from './VehicleStrip';

/** The signed-in buyer's vehicles as the backend keeps them. Looking at one doesn't make it the active one. */
export function YourVehiclePage() {
  const { entry, query, state, name } = useVisit('/yourvehicle');
  const buyer = signedInId('buyer');
  const dialogs = useDialogs();
  const work = useWork();
  const garage = useRecord<VehicleRecord[]>({
    key: entry ? buyer : null,
    revision: entry,
    load: (before = []) => unlessRefused(loadVehicles(buyer ?? ''), before),
    covered: true,
    failed: () => dialogs.message(NETWORK),
  });
  const records = garage.data ?? [];

  const [tapped, setTapped] = useVisitState<VehicleRecord['id'] | undefined>(entry, undefined);
  const asked = tapped ?? state.vehicleID;
  const isWanted = ({ id, status }: VehicleRecord) => (asked ? equals(id, String(asked)) : equals(status, 1));
  // After a deletion the account may mark none as active: then it is the one that the app shops for.
  const active = findVehicle(
    records.map(({ vehicle }) => vehicle),
    activeVehicle() ?? [],
  );
  const shown = records.find(isWanted) ?? records[active] ?? records[0];

  useEffect(() => {
    // The vehicle that is asked for counts for this visit, not for every way back to it.
    if (entry) keepPlace(`/${name}`);
  }, [entry, name]);

  useEffect(() => {
    if (entry && !buyer) void dialogs.signIn(name, { cancelled: () => back('/vehicleservice') });
  }, [entry, buyer, name, dialogs]);

  /** What is about the vehicle in view leads back to it; so does the phone's own way. */
  const onLeave = () => keepPlace(`/${name}`, { vehicleID: shown?.id });

  const remove = async ({ id, vehicle }: VehicleRecord) => {
    if (!buyer || !(await dialogs.confirm('Bạn muốn xóa phương tiện này ?'))) return;
    await work.run(async () => {
      try {
        await deleteVehicle(id, buyer);
        setTapped(undefined);
        garage.update((records) => records.filter((record) => record.id !== id));
        const onDevice = storedVehicles();
        const place = findVehicle(onDevice, vehicle);
        storeBackendVehicles(onDevice.filter((_, index) => index !== place));
        await refreshStoredVehicles(buyer);
      } catch (error) {
        void dialogs.message(messageOf(error, error instanceof Refused ? TRY_LATER : NETWORK));
      }
      await garage.renew();
    });
  };

  return (
    <Screen title="Phương tiện của tôi" back={query.tabid === 'tab2' ? '/tab2' : '/tab5'}>
      {garage.missing && <RetryNotice onRetry={garage.reload} />}
      {(garage.data || !buyer) && (
        <section className="card">
          <VehicleStrip
            vehicles={records.map(({ id, avatar, biensoxe, vehicle }) => {
              const vehicle_year = describeVehicle(vehicle).vehicle_year || biensoxe;
              return { key: id, avatar, vehicle_name: shownName(vehicle), vehicle_year, active: id === shown?.id };
            })}
            onChoose={(index) => setTapped(records[index]?.id)}
            onRemove={(index) => void remove(records[index] as VehicleRecord)}
            onAdd={() => open('/addnewvehiclestep1')}
          />
          {!shown && <EmptyDataNotice />}
        </section>
      )}
      {shown && (
        <>
          <VehicleInfoCard record={shown} onLeave={onLeave} />
          <UsedProductCategories record={shown} revision={entry} onLeave={onLeave} />
          <UsedServiceCategories record={shown} revision={entry} onLeave={onLeave} />
        </>
      )}
    </Screen>
  );
}

interface CardProps {
  record: VehicleRecord;
  onLeave: () => void;
}

function VehicleInfoCard({ record: { id: vehicleID, avatar, biensoxe, vehicle }, onLeave }: CardProps) {
  const label = isShip(vehicle) ? 'IMO' : 'Biển số';
  return (
    <section className="card">
      <div className="row wraps">
        <h2 className="grow">Thông tin phương tiện</h2>
        <AppLink
          className="row"
          to={link('/edityourvehicle', { vehicleID, LicensePlate: biensoxe, label })}
          onClickCapture={onLeave}
        >
          Chỉnh sửa
        </AppLink>
      </div>
      <VehicleFacts vehicle={vehicle} avatar={avatar} plate={{ label, text: biensoxe }} />
    </section>
  );
}
