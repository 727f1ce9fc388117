import { useSyncExternalStore } from 'react';
import { forget, onStored, store, stored } from '../device/storage';
import { reloadAt } from './navigation';

const keys = { buyer: 'admin_id', seller: 'sellerID', shipper: 'ShipperID', worker: 'repairworkerID' } as const;

/** One device may be signed in as all four at once. */
export type Role = keyof typeof keys;

/** Who signs out. Until the app has started anew, what is left of it goes by them: it would lead to a sign-in. */
const leaving: { [role in Role]?: string | null } = {};

export const signedInId = (role: Role): string | null => leaving[role] ?? stored(keys[role]);

export const useSignedInId = (role: Role): string | null => useSyncExternalStore(onStored, () => signedInId(role));

/** Stores who signed in. True when that took the place of another account: then the app must start anew. */
export function startSession(role: Role, id: string | number): boolean {
  const earlier = signedInId(role);
  const tookOver = earlier !== null && earlier !== String(id);
  // A full store may not take the new id, and would start the app as the earlier account.
  if (tookOver) forget(keys[role]);
  store(keys[role], String(id));
  return tookOver;
}

/** Signs a role out. The app starts anew, so nothing of the account stays on any kept screen. */
export function endSession(role: Role, address: string): void {
  leaving[role] = signedInId(role);
  forget(keys[role]);
  reloadAt(address);
}
