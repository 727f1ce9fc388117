import { useIsHere } from '~/core/screen/frame';
import { type back, reloadAt } from '~/core/screen/navigation';
import { startSession } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { registerDeviceToken } from '~/marketplace/notices/deviceToken';
import type { SignIn } from './roles';

/** Signs someone in whose code was right, with all that belongs to it, and leads on. */
export function useSignIn({ role, route, signIn, failure }: SignIn, goOn: typeof back) {
  const dialogs = useDialogs();
  const isHere = useIsHere();
  return async (...who: Parameters<SignIn['signIn']>): Promise<void> => {
    let tookOver = false;
    try {
      const { id, home, settle } = await signIn(...who);
      tookOver = startSession(role, id);
      void registerDeviceToken(role, id);
      await settle?.();
      if (tookOver) return reloadAt(home);
      // Whoever has gone back meanwhile is signed in too, but stays there.
      if (!isHere()) return;
      await goOn(home);
    } catch (error) {
      const told = dialogs.message(failure(error));
      // Signed in all the same, so the screens of the account before must go.
      if (tookOver) void told.then(() => reloadAt(route));
    }
  };
}
