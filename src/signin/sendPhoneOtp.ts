import { logFailure } from '~/core/backend/http';
import { type PhoneVerification, sendCode } from '~/core/device/phoneSignIn';

/** A code belongs to the number that it was sent to; neither is of use without the other. */
export interface SentCode {
  verification: PhoneVerification;
  digits: string;
  at: number;
}

/** Sends a one-time code to a Vietnamese number, given without its leading 0. Fails when none was sent. */
export async function sendPhoneOtp(digits: string, captchaHolder: HTMLElement): Promise<SentCode> {
  try {
    return { verification: await sendCode(`+84${digits}`, captchaHolder), digits, at: Date.now() };
  } catch (error) {
    logFailure('No code sent', error);
    throw error;
  }
}
