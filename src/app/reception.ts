import { logFailure } from '~/core/backend/http';
import { equals } from '~/core/backend/reply';
import { staysOpen } from '~/core/device/inAppBrowser';
import { onceAllowed, type PushNotice, push, pushAllowed } from '~/core/device/push';
import { showNativeToast } from '~/core/device/toast';
import { reloadAt } from '~/core/screen/navigation';
import { type Role, signedInId } from '~/core/screen/session';
import { lookNow } from '~/core/screen/useLookAgain';
import { registerOwedTokens } from '~/marketplace/notices/deviceToken';

/** An order that the backend offers to a shipper; every other notice is shown as it is. */
export const offeredOrder = ({ data }: PushNotice): string | undefined =>
  equals(data?.role, 1) && data?.banhang_id ? String(data.banhang_id) : undefined;

/** Where those who aren't buyers read their notices. The list of a repair company leads single workers on to theirs. */
const lists: [Role, string][] = [
  ['seller', '/sellerchat'],
  ['shipper', '/shippernotification'],
  ['worker', '/repairworkerchat'],
];

/** The notices of whoever is signed in. The buyers' list also asks whoever isn't to sign in. */
function noticesHere(): string {
  const other = signedInId('buyer') ? undefined : lists.find(([role]) => signedInId(role));
  return other?.[1] ?? '/tab31';
}

/** Receives pushes from the moment on in which they are allowed. */
export function receivePushes(offer: (banhang_id: string) => void): void {
  onceAllowed(async () => {
    try {
      await push.listen({
        failed: (error) => window.alert(`Error on registration: ${JSON.stringify(error)}`),
        received(notice) {
          const order = offeredOrder(notice);
          if (order) return offer(order);
          if (notice.body) void showNativeToast(notice.body);
          // A shop that is told of a new order has its list open, as often as not.
          lookNow();
        },
        tapped(notice) {
          // Whoever pays by card looks up the bank's code, and may come back by a notice.
          if (staysOpen()) return;
          reloadAt(offeredOrder(notice) && signedInId('shipper') ? '/shippernotification' : noticesHere());
        },
      });
      await push.register();
      registerOwedTokens();
    } catch (error) {
      logFailure('No push reception', error);
    }
  });
  pushAllowed().catch((error) => logFailure('No pushes on this device', error));
}
