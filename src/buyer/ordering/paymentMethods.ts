import { get } from '~/core/backend/client';
import { accepted, equals } from '~/core/backend/reply';

/** "1" Napas, "2" Momo, "3" VnPay. */
export type PaymentMethod = '1' | '2' | '3';

/** The method that the backend keeps as a number or as text. */
export const paymentMethodOf = (stored: unknown): PaymentMethod | undefined =>
  (['1', '2', '3'] as const).find((code) => equals(stored, code));

export async function loadDefaultPaymentMethod(nguoilienhe: string): Promise<PaymentMethod | undefined> {
  const reply = await get<{ loaithanhtoan_id?: number | string }[]>({ func: 'gpaymentdefaultngl', nguoilienhe });
  return paymentMethodOf(accepted(reply).data?.[0]?.loaithanhtoan_id);
}
