import { post } from '~/core/backend/client';
import { logFailure } from '~/core/backend/http';
import { PushFCM } from '~/core/backend/outside';
import { accepted } from '~/core/backend/reply';
import { tryAgain } from '~/core/backend/tryAgain';

/** An order that the backend has just made. */
export interface CreatedOrder {
  /** Its code, as people read it. */
  maSoDH: number | string;
  /** The device of whoever is to fulfil it. Nobody can tell it of an order whose answer got lost. */
  device_identifier?: string;
  /** Its id, where a screen shows it next. */
  banhang_id?: number | string;
}

/** An order's code as the picture that is scanned at pick-up. */
export const drawCode = async (code: number | string): Promise<string> =>
  (await import('qrcode')).toDataURL(String(code), { margin: 1, width: 480 });

/** Draws an order's code, and stores the picture. Never fails towards its caller. */
export async function uploadOrderQrCode(masoDH: number | string): Promise<void> {
  const upload = async () => accepted(await post({ func: 'upqrcodeOrder', code: await drawCode(masoDH), masoDH }));
  await tryAgain(upload, [2000, 10_000, 60_000]).catch((error) =>
    logFailure('QR picture of an order not stored', error),
  );
}

/** Tells each provider of the new order. Nobody waits for it: it goes on when the buyer has left the screen. */
export function notifyCreatedOrders(orders: CreatedOrder[]): void {
  for (const { maSoDH, device_identifier } of orders) {
    void uploadOrderQrCode(maSoDH);
    const text = `Bạn vừa có một đơn hàng mới với mã đơn hàng #${maSoDH}`;
    if (device_identifier) void PushFCM('Bạn có 1 đơn hàng mới', text, device_identifier);
  }
}
