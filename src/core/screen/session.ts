import { useSyncExternalStore } from 'react';
import { forget, onStored, store, stored } from '../device/storage';
import { reloadAt } from './navigation';

const keys = { buyer: 'admin_id', seller: 'sellerID', shipper: 'ShipperID', worker: 'repairworkerID' } as const;

/** One device may be signed in with all four roles at the same time. */
export type Role = keyof typeof keys;

/**
 * The ids of accounts that are signing out. Screens keep using them until the app has reloaded: without an id they would
 * open the sign-in.
 */
const leaving: { [role in Role]?: string | null } = {};

export const signedInId = (role: Role): string | null => leaving[role] ?? stored(keys[role]);

export const useSignedInId = (role: Role): string | null => useSyncExternalStore(onStored, () => signedInId(role));

/** Stores the id of a signed-in account. True when it replaced another account's: then the app has to be reloaded. */
export function startSession(role: Role, id: string | number): boolean {
  const earlier = signedInId(role);
  const tookOver = earlier !== null && earlier !== String(id);
  // If the store is full and can't take the new id, the app must not start with the old one.
  if (tookOver) forget(keys[role]);
  store(keys[role], String(id));
  return tookOver;
}

/** Signs a role out. The app reloads, so that no mounted screen still shows the account's data. */
export function endSession(role: Role, address: string): void {
  leaving[role] = signedInId(role);
  forget(keys[role]);
  reloadAt(address);
}
