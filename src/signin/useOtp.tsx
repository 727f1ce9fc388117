import { useRef } from 'react';
import { useIsHere } from '~/core/screen/frame';
import { useDialogs } from '~/core/screen/useDialogs';
import { type SentCode, sendPhoneOtp } from './sendPhoneOtp';

const otpTexts = { sent: 'Mã OTP đã được gửi.', notSent: 'Không thể gửi mã OTP, vui lòng thử lại.' };

/** Sends codes and checks them, and tells how that went. `captcha` has its place on the screen that does so. */
export function useOtp(header?: string, { sent: told, notSent } = otpTexts) {
  const dialogs = useDialogs();
  const isHere = useIsHere();
  const holder = useRef<HTMLDivElement>(null);

  const tellSent = async () => {
    await dialogs.message(told, header);
    const code = holder.current
      ?.closest('.ion-page')
      ?.querySelector<HTMLElement>('input[autocomplete="one-time-code"]');
    if (isHere()) code?.focus();
  };

  return {
    async send(fullNumber: string): Promise<SentCode | undefined> {
      if (!holder.current) return undefined;
      try {
        const sent = await sendPhoneOtp(fullNumber, holder.current);
        void tellSent();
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
