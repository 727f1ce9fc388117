import { getJson, type Params } from './client';
import { fetchText, logFailure } from './http';
import { needed, PARTNERURL, PUSHSENDURL, PUSHSERVERKEY } from './settings';

/** Sends a push notice to a device. It never throws: it resolves with the error, or with undefined. */
export async function PushFCM(title: string, body: string, deviceToken: string | number): Promise<unknown> {
  try {
    await fetchText(needed('PUSHSENDURL', PUSHSENDURL), {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', Authorization: `key=${needed('PUSHSERVERKEY', PUSHSERVERKEY)}` },
      body: JSON.stringify({ to: String(deviceToken), notification: { body, title, sound: 'default' } }),
    });
    return undefined;
  } catch (error) {
    logFailure('Push not sent', error);
    return error;
  }
}

/** Sends a request to the delivery partner. */
export const ApiAhamove = async <T extends object>(path: string, params: Params): Promise<Partial<T>> =>
  getJson<T>(needed('PARTNERURL', PARTNERURL) + path, params);
