import { get, requestUrl } from '~/core/backend/client';
import { accepted, dataOf, equals, rowsOf } from '~/core/backend/reply';
import { sure } from '~/core/backend/sure';
import type { PaymentMethod } from '../ordering/paymentMethods';

/** What the backend knows of a buyer. Numbers may arrive as text. */
export interface CustomerProfile {
  fullname: string;
  didong: string;
  /** A complete address. */
  photo_url: string;
  timestart: string;
  email: string;
  gender: string;
  ngaysinh?: string;
  loaithanhtoan_id: number | string;
  /** The name of the usual way to pay. */
  payment: string;
  /** At the phone sign-in service; friends are invited by it. */
  uid: string;
}

export const loadProfile = async (nguoilienhe: string | null): Promise<CustomerProfile> =>
  dataOf(await requestUrl<CustomerProfile>('profile_customer.php', 'post', { nguoilienhe }));

export const saveUsualPayment = (nguoilienhe: string | null, payment_id: PaymentMethod) =>
  sure<unknown>(
    async () => accepted(await requestUrl('update-payment-default.php', 'post', { nguoilienhe, payment_id })),
    async () => equals((await loadProfile(nguoilienhe)).loaithanhtoan_id, payment_id),
  );

export const loadContent = async (flag: number): Promise<string | undefined> =>
  rowsOf(await get<{ content: string }[]>({ func: 'general', flag }))[0]?.content;
