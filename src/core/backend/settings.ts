// All settings of the build; .env.example explains them. The app starts without them, and the features that need a missing
// one fail with its name; of the cloud project's settings, only with that of the API key. Each is read by its full name:
// import.meta.env as a whole would put every VITE_ variable of the building machine into the app.
// A sandbox build takes none of them: on a machine that also builds releases, a test would change real orders.
const given = (setting: string | undefined) => (__SANDBOX__ ? '' : (setting?.trim() ?? ''));

// In a sandbox build, the sandbox answers at the app's own origin.
const origin = __SANDBOX__ ? window.location.origin : '';
const anyKey = __SANDBOX__ ? 'sandbox' : '';

export const BASEURL = given(import.meta.env.VITE_BASEURL) || origin;
export const APIURL = `${BASEURL}/API_v1/`;
export const UPLOADURL = `${BASEURL}/upload`;
export const INFOUPLOADURL = `${BASEURL}/quanlythongtin/upload/`;
export const ANOTHERIMGURL = `${BASEURL}/mobile/drivana_v3/src/assets/img/another/`;
export const FLAGURL = `${BASEURL}/mobile/drivana_v3/src/assets/img/nation_flag/`;

export const PUSHSENDURL = given(import.meta.env.VITE_PUSHSENDURL) || (origin && `${origin}/sandbox/push/send`);
export const PUSHSERVERKEY = given(import.meta.env.VITE_PUSHSERVERKEY) || anyKey;
export const PARTNERURL = given(import.meta.env.VITE_PARTNERURL) || (origin && `${origin}/sandbox/partner/v1`);
export const PARTNERAPIKEY = given(import.meta.env.VITE_PARTNERAPIKEY) || anyKey;

export const MAPSURL = given(import.meta.env.VITE_MAPSURL);
export const GEOCODEURL = given(import.meta.env.VITE_GEOCODEURL) || (origin && `${origin}/sandbox/geocode`);
export const MAPSKEY = given(import.meta.env.VITE_MAPSKEY) || anyKey;

export const SHORTCUTPHONE = given(import.meta.env.VITE_SHORTCUTPHONE);

export const cloudSettings = {
  apiKey: given(import.meta.env.VITE_CLOUD_APIKEY),
  authDomain: given(import.meta.env.VITE_CLOUD_AUTHDOMAIN),
  projectId: given(import.meta.env.VITE_CLOUD_PROJECTID),
  storageBucket: given(import.meta.env.VITE_CLOUD_STORAGEBUCKET),
  messagingSenderId: given(import.meta.env.VITE_CLOUD_MESSAGINGSENDERID),
  appId: given(import.meta.env.VITE_CLOUD_APPID),
  measurementId: given(import.meta.env.VITE_CLOUD_MEASUREMENTID),
};

/** The value of a setting; throws, with the setting's name, if the build lacks it. */
export function needed(name: string, value: string): string {
  if (value) return value;
  const message = `The setting VITE_${name} is missing from this build`;
  // Logged here, since screens only tell the user that something has failed.
  console.error(message);
  throw new Error(message);
}
