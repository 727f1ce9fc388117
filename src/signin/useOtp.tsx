import { useRef } from 'react';
import { useDialogs } from '~/core/screen/useDialogs';
import { type SentCode, sendPhoneOtp } from './sendPhoneOtp';

const otpTexts = { sent: 'Mã OTP đã được gửi.', notSent: 'Không thể gửi mã OTP, vui lòng thử lại.' };

/** Sends codes and checks them, and tells how that went. `captcha` has its place on the screen that does so. */
export function useOtp(header?: string, { sent: told, notSent } = otpTexts) {
  const dialogs = useDialogs();
  const holder = useRef<HTMLDivElement>(null);
  return {
    async send(fullNumber: string): Promise<SentCode | undefined> {
      if (!holder.current) return undefined;
      try {
        const sent = await sendPhoneOtp(fullNumber, holder.current);
        void dialogs.message(told, header);
        return sent;
      } catch {
        return void dialogs.message(notSent, header);
      }
    },
    /** The id of the user whom the code belongs to. */
    async check({ verification }: SentCode, code: string): Promise<string | undefined> {
      try {
        return await verification.confirm(code);
      } catch {
        return void dialogs.message('Mã OTP không chính xác.', header);
      }
    },
    captcha: <div ref={holder} id="recaptcha-container" />,
  };
}
