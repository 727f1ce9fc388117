import { post } from '~/core/backend/client';
import { logFailure } from '~/core/backend/http';
import { succeeded } from '~/core/backend/reply';
import { push, pushAllowed } from '~/core/device/push';
import { forget, store, stored } from '~/core/device/storage';
import { type Role, signedInId } from '~/core/screen/session';
import { choose } from '~/core/screen/useDialogs';

interface TokenCall {
  func: string;
  idField: string;
  /** Shows the backend's message when it refuses the token. */
  tellsRefusal?: boolean;
}

const calls: Record<Role, TokenCall> = {
  buyer: { func: 'updevice_identifier', idField: 'nguoilienhe' },
  seller: { func: 'uTokenSeller', idField: 'id', tellsRefusal: true },
  shipper: { func: 'uptokenShipper', idField: 'shipID' },
  worker: { func: 'uTokenRepairworker', idField: 'id', tellsRefusal: true },
};

/** For whom this device's token is kept, by role. */
const owners = new Map<Role, string>();
let listening: Promise<void> | undefined;

/** Holds whoever signed in and may not get pushes yet: the app may start anew before the backend has the token. */
const owed = (role: Role) => `device_token_owed_${role}`;

async function keepToken(token: string, role: Role, id: string): Promise<void> {
  // The token of a device must not stay with an account that was signed out since.
  if (signedInId(role) !== id) return;
  const { func, idField, tellsRefusal } = calls[role];
  const reply = await post({ func, device_identifier: token, [idField]: id });
  if (stored(owed(role)) === id) forget(owed(role));
  if (tellsRefusal && !succeeded(reply) && reply.message) {
    await choose({ header: 'Thông báo', message: reply.message, buttons: [{ text: 'Đóng', value: true }] });
  }
}

/** Has the backend keep this device's push token for whoever just signed in. It never holds up the sign-in. */
export async function registerDeviceToken(role: Role, id: string | number): Promise<void> {
  store(owed(role), String(id));
  try {
    if (!(await pushAllowed())) return;
    owners.set(role, String(id));
    listening ??= push.listen({
      token: (token) => {
        for (const [role, id] of owners) {
          keepToken(token, role, id).catch((error) => logFailure('Push token not kept', error));
        }
      },
    });
    await listening;
    await push.register();
  } catch (error) {
    logFailure('Push not registered', error);
  }
}

/** Makes good at a start what an earlier run of the app didn't come to. */
export function registerOwedTokens(): void {
  for (const role of Object.keys(calls) as Role[]) {
    const id = signedInId(role);
    if (id && id === stored(owed(role))) void registerDeviceToken(role, id);
  }
}
