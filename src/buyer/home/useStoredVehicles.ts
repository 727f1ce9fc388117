import { useMemo, useSyncExternalStore } from 'react';
import { jsonOf, readJson } from '~/core/backend/json';
import { onStored } from '~/core/device/storage';
import { activeVehicle, storedVehicles, type Vehicle } from '~/marketplace/vehicles/vehicles';

interface StoredVehicles {
  vehicles: Vehicle[];
  /** Undefined when there was no choice yet. */
  active?: Vehicle;
}

const read = () => jsonOf({ vehicles: storedVehicles(), active: activeVehicle() });

/** The buyer's vehicles on the device, whichever screen changes them. */
export function useStoredVehicles(): StoredVehicles {
  const text = useSyncExternalStore(onStored, read);
  return useMemo(() => readJson(text) as StoredVehicles, [text]);
}
