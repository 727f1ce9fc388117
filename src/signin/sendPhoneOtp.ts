import { logFailure } from '~/core/backend/http';
import { type PhoneVerification, sendCode } from '~/core/device/phoneSignIn';

/** A code belongs to the number that it was sent to; neither is of use without the other. */
export interface SentCode {
  verification: PhoneVerification;
  fullNumber: string;
  at: number;
}

/** Sends a one-time code to a number in international form, "+84901234567". Fails when none was sent. */
export async function sendPhoneOtp(fullNumber: string, captchaHolder: HTMLElement): Promise<SentCode> {
  try {
    return { verification: await sendCode(fullNumber, captchaHolder), fullNumber, at: Date.now() };
  } catch (error) {
    logFailure('No code sent', error);
    throw error;
  }
}
