import { useSyncExternalStore } from 'react';
import { forget, onStored, store, stored } from '../device/storage';
import { reloadAt } from './navigation';

const keys = { buyer: 'admin_id', seller: 'sellerID', shipper: 'ShipperID', worker: 'repairworkerID' } as const;

/** One device may be signed in as all four at once. */
export type Role = keyof typeof keys;

export const signedInId = (role: Role): string | null => stored(keys[role]);

export const useSignedInId = (role: Role): string | null => useSyncExternalStore(onStored, () => signedInId(role));

/** Stores who signed in. True when that took the place of another account: then the app must start anew. */
export function startSession(role: Role, id: string | number): boolean {
  const earlier = signedInId(role);
  store(keys[role], String(id));
  return earlier !== null && earlier !== String(id);
}

/** Signs a role out. The app starts anew, so nothing of the account stays on any kept screen. */
export function endSession(role: Role, address: string): void {
  forget(keys[role]);
  reloadAt(address);
}
