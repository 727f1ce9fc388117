import { logFailure } from '../backend/http';
import { cloudSettings, needed } from '../backend/settings';
import { isIos } from './phone';

/** A code that is on its way. Checking it gives the id of the user whom the sign-in service verified. */
export interface PhoneVerification {
  confirm(code: string): Promise<string>;
}

/** Has the sign-in service send a one-time code to a number in international form. Fails when it won't. */
export async function sendCode(fullNumber: string, captchaHolder: HTMLElement): Promise<PhoneVerification> {
  if (__SANDBOX__) return (await import('../../../sandbox/device/phoneSignIn')).sendCode(fullNumber);
  return isIos() ? sendNatively(fullNumber) : sendFromWeb(fullNumber, captchaHolder);
}

async function sendNatively(phoneNumber: string): Promise<PhoneVerification> {
  const { FirebaseAuthentication: plugin } = await import('@capacitor-firebase/authentication');
  await plugin.useAppLanguage();
  const verificationId = await new Promise<string>((resolve, reject) => {
    const listeners = [
      plugin.addListener('phoneCodeSent', (event) => settle(() => resolve(event.verificationId))),
      plugin.addListener('phoneVerificationFailed', (event) => settle(() => reject(new Error(event.message)))),
    ];
    const settle = (outcome: () => void) => {
      for (const listener of listeners) void listener.then((handle) => handle.remove());
      outcome();
    };
    Promise.all(listeners)
      .then(() => plugin.signInWithPhoneNumber({ phoneNumber, timeout: 30 }))
      .catch((error) => settle(() => reject(error)));
  });
  return {
    async confirm(verificationCode) {
      const { user } = await plugin.confirmVerificationCode({ verificationId, verificationCode });
      if (!user) throw new Error('The code was accepted without a user');
      // The app has what it needs; the plugin would keep the rest on the phone.
      plugin.signOut().catch((error) => logFailure('Sign-in service not left', error));
      return user.uid;
    },
  };
}

async function initCloudApp() {
  const { getApps, initializeApp } = await import('firebase/app');
  needed('CLOUD_APIKEY', cloudSettings.apiKey);
  return getApps()[0] ?? initializeApp(cloudSettings);
}

/** The web sign-in's invisible captcha. It belongs to an element, so it lasts as long as that is in the document. */
let RecaptchaVerifierSlot: { verifier: import('firebase/auth').RecaptchaVerifier; holder: HTMLElement } | undefined;

async function sendFromWeb(fullNumber: string, holder: HTMLElement): Promise<PhoneVerification> {
  const { inMemoryPersistence, initializeAuth, RecaptchaVerifier, signInWithPhoneNumber } = await import(
    'firebase/auth'
  );
  // By itself it would keep the number and the right to act for its user on the phone, also after signing out.
  const auth = initializeAuth(await initCloudApp(), { persistence: inMemoryPersistence });
  if (!RecaptchaVerifierSlot?.holder.isConnected) {
    RecaptchaVerifierSlot = { verifier: new RecaptchaVerifier(auth, holder, { size: 'invisible' }), holder };
  }
  const sent = await signInWithPhoneNumber(auth, fullNumber, RecaptchaVerifierSlot.verifier);
  return { confirm: async (code) => (await sent.confirm(code)).user.uid };
}
