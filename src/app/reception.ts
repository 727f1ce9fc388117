import { logFailure } from '~/core/backend/http';
import { equals } from '~/core/backend/reply';
import { onceAllowed, type PushNotice, push, pushAllowed } from '~/core/device/push';
import { showNativeToast } from '~/core/device/toast';
import { reloadAt } from '~/core/screen/navigation';
import { lookNow } from '~/core/screen/useLookAgain';
import { registerOwedTokens } from '~/marketplace/notices/deviceToken';

/** An order that the backend offers to a shipper; every other notice is shown as it is. */
export const offeredOrder = ({ data }: PushNotice): string | undefined =>
  equals(data?.role, 1) && data?.banhang_id ? String(data.banhang_id) : undefined;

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
        // Whatever role the notice was for, this is where the app shows notices.
        tapped: () => reloadAt('/tab31'),
      });
      await push.register();
      registerOwedTokens();
    } catch (error) {
      logFailure('No push reception', error);
    }
  });
  pushAllowed().catch((error) => logFailure('No pushes on this device', error));
}
