import { IonButton } from '@ionic/react';
import { chevronForward } from 'ionicons/icons';
import { useEffect, useRef, useState } from 'react';
import { useVisit } from '~/core/screen/frame';
import { keepPlace, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { signedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { NETWORK_CALM } from '~/core/texts';
import { Icon } from '~/core/widgets/Icon';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { VehiclePositionMap } from '~/core/widgets/maps';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { hasPosition, usePlaceSearch } from '~/marketplace/places/placeSearch';
import { activateOfBuyer, LIST_CHANGED, loadBuyerVehicles } from '~/marketplace/vehicles/api';
import {
  activateVehicle,
  activeOf,
  activeVehicle,
  adoptWizardVehicle,
  describeVehicle,
  type Hashtag,
  isAmong,
  storedHashtags,
  storedVehicles,
  storeHashtags,
  storeVehicles,
  type Vehicle,
  withRole,
} from '~/marketplace/vehicles/vehicles';
import { VehiclePanel } from '../home/VehiclePanel';
import { PlaceAddressField } from '../PlaceAddressField';
import { loadNeeds } from './api';
import { NEEDS, NeedsSheet } from './NeedsSheet';
import { VehicleFacts } from './VehicleFacts';
import './vehicles.css';

const ROUTE = '/selectvehicletype1';
/** What the wizard brought since "Tiếp tục". Nobody else knows of it, so it outlasts the visit. */
let added: Vehicle[] = [];
const addVehicle = () => open('/addnewvehiclestep1', { linkback: ROUTE.slice(1) });

/** Which vehicle the buyer shops for, and what is needed. Nothing is kept before "Tiếp tục". */
export function SelectVehicleType1Page() {
  const { entry, state } = useVisit(ROUTE);
  const dialogs = useDialogs();
  const work = useWork();
  const [needs, setNeeds] = useState(storedHashtags);
  const [choosesNeeds, setChoosesNeeds] = useState(false);

  const garage = useRecord({
    key: entry || null,
    load() {
      const brought = state.SaveFinish ? (state.service_arr as Vehicle) : undefined;
      // Going back to this visit later must not choose the vehicle again.
      if (brought) keepPlace(ROUTE);
      return loadGarage(brought);
    },
    covered: true,
    failed: () => dialogs.message(NETWORK_CALM),
  });
  const catalogue = useRecord({ key: entry || null, load: loadNeeds });
  const vehicles = garage.data?.vehicles ?? [];
  const active = activeOf(vehicles);

  const known = garage.data?.needs;
  useEffect(() => {
    if (known) setNeeds(known);
  }, [known]);

  const goOn = async (isHere: () => boolean) => {
    const buyer = signedInId('buyer');
    let now = vehicles;
    try {
      if (buyer && active) now = await activateOfBuyer(buyer, active, { needs, added });
    } catch {
      return dialogs.message(NETWORK_CALM);
    }
    if (active && !isAmong(now, active)) {
      garage.update((data) => ({ ...data, vehicles: now }));
      return dialogs.message(LIST_CHANGED);
    }
    if (garage.data) {
      storeHashtags(needs);
      storeVehicles(now, activeOf(now) ?? []);
      added = [];
    } else {
      // Nobody knows what the buyer has: what the device remembers is better than nothing.
      storeHashtags(needs.length ? needs : storedHashtags());
      storeVehicles(storedVehicles(), activeVehicle() ?? []);
    }
    if (isHere()) await open('/vehicleservice');
  };

  return (
    <Screen
      title={<LogoTitle />}
      heading="Chọn phương tiện"
      back="/selectrolestart5vi"
      footer={
        <div className="actions">
          <IonButton onClick={() => work.run(goOn)}>Tiếp tục</IonButton>
        </div>
      }
    >
      {garage.missing && (
        <RetryNotice
          onRetry={() => {
            void garage.reload();
            void catalogue.reload();
          }}
        />
      )}
      <VehiclePanel
        label="Phương tiện của bạn"
        vehicles={vehicles}
        onChoose={(chosen) => garage.update((data) => ({ ...data, vehicles: activateVehicle(data.vehicles, chosen) }))}
        onAdd={addVehicle}
        first="Thêm phương tiện của bạn"
      >
        {active && <VehicleFacts vehicle={active} avatar={describeVehicle(active).avatar} />}
      </VehiclePanel>

      <div className="card">
        <button type="button" className="plain row" onClick={() => setChoosesNeeds(true)}>
          <span className="grow">
            <strong className="needs-title">{NEEDS}</strong>
            <span className="muted">{needs.map(({ name }) => name).join(', ')}</span>
          </span>
          <Icon icon={chevronForward} className="muted" />
        </button>
      </div>
      <NeedsSheet
        open={choosesNeeds}
        onClose={() => setChoosesNeeds(false)}
        catalogue={catalogue.data}
        chosen={needs}
        onChange={setNeeds}
      />

      <BuyerPosition entry={entry} />
    </Screen>
  );
}

/**
 * The buyer's vehicles and needs. The vehicle that the wizard has just brought is the active one; those from before only
 * where there is no other. Needs that nobody else knows stay as they are.
 */
async function loadGarage(brought: Vehicle | undefined): Promise<{ vehicles: Vehicle[]; needs?: Hashtag[] }> {
  const before = added;
  if (brought) added = [...before.filter((one) => !isAmong([brought], one)), brought];
  const buyer = signedInId('buyer');
  const { yourVehicle, hashtag } = buyer
    ? await loadBuyerVehicles(buyer)
    : { yourVehicle: storedVehicles(), hashtag: brought ? [] : storedHashtags() };
  const vehicles = [...yourVehicle];
  for (const vehicle of before) if (!isAmong(vehicles, vehicle)) vehicles.push(withRole(vehicle, 0));
  const chosen = brought ?? (activeOf(vehicles) ? undefined : before.at(-1));
  return {
    vehicles: chosen ? adoptWizardVehicle(vehicles, chosen) : vehicles,
    needs: buyer || hashtag.length ? hashtag : undefined,
  };
}

/** Only shown: neither the position nor the address goes anywhere. */
function BuyerPosition({ entry }: { entry: number }) {
  const search = usePlaceSearch(ROUTE);
  const typed = useRef(false);

  useEffect(() => {
    // What the buyer has typed stays, also after a visit to another screen.
    if (entry && !typed.current) search.locate();
  }, [entry, search]);

  return (
    <section
      className="card position"
      onInput={({ target }) => (typed.current = (target as HTMLInputElement).value !== '')}
    >
      <h3>Vị trí của bạn</h3>
      <PlaceAddressField search={search} />
      <div className="position-map">
        <VehiclePositionMap locat={search.place} isMarkerShown={hasPosition(search.place)} />
      </div>
    </section>
  );
}
