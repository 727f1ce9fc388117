// Every setting of the build, under the name that .env.example explains. A build without one still starts;
// what needs it says which is missing.
const env = import.meta.env as Record<string, string | undefined>;
const setting = (name: string) => env[`VITE_${name}`]?.trim() ?? '';

// The sandbox answers on the address that the app itself came from.
const origin = __SANDBOX__ ? window.location.origin : '';

export const BASEURL = setting('BASEURL') || origin;
export const APIURL = `${BASEURL}/API_v1/`;
export const UPLOADURL = `${BASEURL}/upload`;
export const INFOUPLOADURL = `${BASEURL}/quanlythongtin/upload/`;
export const ANOTHERIMGURL = `${BASEURL}/mobile/drivana_v3/src/assets/img/another/`;
export const FLAGURL = `${BASEURL}/mobile/drivana_v3/src/assets/img/nation_flag/`;

export const PUSHSENDURL = setting('PUSHSENDURL') || (origin && `${origin}/sandbox/push/send`);
export const PUSHSERVERKEY = setting('PUSHSERVERKEY');
export const PARTNERURL = setting('PARTNERURL') || (origin && `${origin}/sandbox/partner/v1`);
export const PARTNERAPIKEY = setting('PARTNERAPIKEY');

export const MAPSURL = setting('MAPSURL');
export const GEOCODEURL = setting('GEOCODEURL') || (origin && `${origin}/sandbox/geocode`);
export const MAPSKEY = setting('MAPSKEY');

export const SHORTCUTPHONE = setting('SHORTCUTPHONE');

export const cloudSettings = {
  apiKey: setting('CLOUD_APIKEY'),
  authDomain: setting('CLOUD_AUTHDOMAIN'),
  projectId: setting('CLOUD_PROJECTID'),
  storageBucket: setting('CLOUD_STORAGEBUCKET'),
  messagingSenderId: setting('CLOUD_MESSAGINGSENDERID'),
  appId: setting('CLOUD_APPID'),
  measurementId: setting('CLOUD_MEASUREMENTID'),
};

/** Fails, naming the setting, where a build is asked for something that it was not configured for. */
export function needed(name: string, value: string): string {
  if (value) return value;
  const message = `The setting VITE_${name} is missing from this build`;
  // Said here: the screens only tell their users that something failed.
  console.error(message);
  throw new Error(message);
}
