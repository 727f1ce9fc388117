import { logFailure } from '~/core/backend/http';
import { type PhoneVerification, sendCode } from '~/core/device/phoneSignIn';

/** A code belongs to the number that it was sent to; neither is of use without the other. */
export interface SentCode {
  verification: PhoneVerification;
  fullNumber: string;
  at: number;
}

/** The service takes a code once. What it has confirmed stays so, for a sign-in that has to be tried again. */
function confirmingOnce({ confirm }: PhoneVerification): PhoneVerification {
  let confirmed: { code: string; uid: string } | undefined;
  return {
    async confirm(code) {
      if (confirmed?.code !== code) confirmed = { code, uid: await confirm(code) };
      return confirmed.uid;
    },
  };
}

/** Sends a one-time code to a number in international form, "+84901234567". Fails when none was sent. */
export async function sendPhoneOtp(fullNumber: string, captchaHolder: HTMLElement): Promise<SentCode> {
  try {
    return { verification: confirmingOnce(await sendCode(fullNumber, captchaHolder)), fullNumber, at: Date.now() };
  } catch (error) {
    logFailure('No code sent', error);
    throw error;
  }
}
