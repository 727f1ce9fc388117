import { post } from '~/core/backend/client';
import { logFailure } from '~/core/backend/http';
import { ApiAhamove } from '~/core/backend/outside';
import { needed, PARTNERAPIKEY } from '~/core/backend/settings';

/** Makes the buyer known to the delivery partner. The sign-in neither waits for it nor fails with it. */
export async function registerPartnerAccount(phone: string, fullname?: string, diachi?: string): Promise<void> {
  try {
    const { token } = await ApiAhamove<{ token: string }>('/partner/register_account', {
      mobile: phone,
      name: fullname || phone,
      api_key: needed('PARTNERAPIKEY', PARTNERAPIKEY),
      address: diachi || undefined,
    });
    if (token) await post({ func: 'uptokenAhamovebyphone', token, didong: phone });
  } catch (error) {
    logFailure('Buyer not registered with the delivery partner', error);
  }
}
