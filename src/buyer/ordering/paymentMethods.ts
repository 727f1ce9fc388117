import { get } from '~/core/backend/client';
import { accepted, equals } from '~/core/backend/reply';
import { momoLogo, napasLogo, vnPayLogo } from '~/core/widgets/pictures';

interface Method {
  code: '1' | '2' | '3';
  label: string;
  logo: string;
  /** The buyer pays before the order is sent. With the other methods, afterwards. */
  isPaidAtOnce?: boolean;
}

export type PaymentMethod = Method['code'];

/** The payment methods, with the backend's codes and names. */
export const paymentMethods: Method[] = [
  { code: '1', label: 'Napas', logo: napasLogo },
  { code: '2', label: 'Momo', logo: momoLogo },
  { code: '3', label: 'VnPay', logo: vnPayLogo, isPaidAtOnce: true },
];

export const methodWith = (code: PaymentMethod | undefined): Method | undefined =>
  paymentMethods.find((method) => method.code === code);

/** The payment method for a code of the backend, which may be a number or a text. */
export const paymentMethodOf = (stored: unknown): PaymentMethod | undefined =>
  paymentMethods.find(({ code }) => equals(stored, code))?.code;

export async function loadDefaultPaymentMethod(nguoilienhe: string): Promise<PaymentMethod | undefined> {
  const reply = await get<{ loaithanhtoan_id?: number | string }[]>({ func: 'gpaymentdefaultngl', nguoilienhe });
  return paymentMethodOf(accepted(reply).data?.[0]?.loaithanhtoan_id);
}
