import { logFailure } from '~/core/backend/http';
import { Refused } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import { scanCode } from '~/core/device/scanner';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { tellLateChange } from '../orders/lateChanges';

export const NOT_PICKED_UP = 'Lấy hàng thất bại. Vui lòng kiểm tra đường truyền internet';

interface Options {
  /** Says that the order of this code is in the user's hands; the address of the next step. */
  send: (code: string) => Promise<string>;
  /** What `send` would have answered, looked up after no answer came: false when the order isn't taken over. */
  find: (code: string) => Promise<string | false>;
  /** Whether the code can be one that is wanted here. */
  fits?: (code: string) => boolean;
  lead: (address: string) => Promise<void>;
  header?: string;
}

/** Takes an order over by the code that its provider or its buyer shows. */
export function usePickupScan({ send, find, fits = () => true, lead, header }: Options): () => Promise<void> {
  const dialogs = useDialogs();
  const work = useWork();
  return async () => {
    await work.run(async (isHere) => {
      let code: string | undefined;
      try {
        code = await scanCode();
      } catch (error) {
        return logFailure('Nothing scanned', error);
      }
      if (!code || !fits(code)) return void dialogs.message('Mã QR không hợp lệ. Vui lòng thử lại sau!', header);
      let next: string;
      try {
        next = await sure(
          () => send(code),
          // Whoever can't look asks for it again: what is picked up already is refused.
          () => find(code).catch((): false => false),
          code,
        );
      } catch (error) {
        const reason = error instanceof Refused && error.status === 2 && error.message;
        return void dialogs.failure(reason || NOT_PICKED_UP, header);
      }
      if (isHere()) await lead(next);
      else tellLateChange();
    });
  };
}
