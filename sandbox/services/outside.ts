/*
 * Stands in for the services that the app reaches besides its backend, with one function for each
 * exact path. Each gets the request's fields and the shared state, and returns a page for the
 * server to send. Sign-in takes two calls: the first stores the phone under a new id, and the
 * second needs that id to find it again.
 */
import type { IncomingMessage } from 'node:http';
import { type Fields, fieldsOf, type Page } from '../protocol';
import { deviceAt } from '../rules/people';
import type { State } from '../state';
import { CODE, DEAD_NUMBER } from '../tables/people';
import { geocode, suggestPlaces } from './geocode';
import { paymentPage, returnPage } from './payment';

type Service = (fields: Fields, sandbox: State, request: IncomingMessage) => Page;

/** The outside services: phone sign-in, push sending, delivery partner, geocoding, card payment, the device's position. */
const services: Record<string, Service> = {
  '/sandbox/signin/send': ({ phone = '' }, { market }) => {
    // The first digit gives way to the country code, so 0901234567 would be compared as
    // +84901234567.
    if (phone === `+84${DEAD_NUMBER.slice(1)}`) return { body: {}, status: 503 };
    if (!/^\+\d{4,15}$/.test(phone)) return { body: {}, status: 400 };
    const verification = String(market.nextId());
    market.sentCodes.set(verification, phone);
    return { body: { verification } };
  },

  '/sandbox/signin/confirm': ({ verification = '', code }, { market: { sentCodes } }) => {
    const phone = sentCodes.get(verification);
    // A wrong code leaves the verification in place, so it can be tried again; the right one
    // removes it, and a repeat gets 403.
    if (!phone || code !== CODE) return { body: {}, status: 403 };
    sentCodes.delete(verification);
    return { body: { uid: `uid-${phone}` } };
  },

  '/sandbox/push/send': (message, sandbox) => {
    const { to, notification } = message as unknown as { to: string; notification: object };
    sandbox.market.pushes.push({ to, ...(notification as { title: string; body: string }) });
    // The push is recorded and reported as a success even when no device listens on that token.
    sandbox.deliver({ event: 'received', notice: { ...notification, data: {} } }, to);
    return { body: { success: 1 } };
  },

  '/sandbox/partner/v1/partner/register_account': ({ mobile }) => ({ body: { token: `partner-${mobile}` } }),

  '/sandbox/geocode': (fields) => ({ body: geocode(fields) }),
  '/sandbox/places': ({ text = '' }) => ({ body: suggestPlaces(text) }),

  '/VnPay/index.php': paymentPage,
  '/VnPay/vnpay_return.php': returnPage,

  '/sandbox/position': (_, { market }) =>
    market.position ? { body: deviceAt(market) ?? {} } : { body: { message: 'User denied Geolocation' }, status: 403 },
};

export async function outside(sandbox: State, url: URL, request: IncomingMessage): Promise<Page | undefined> {
  const service = services[url.pathname];
  // For an unknown path the arguments aren't evaluated either, so the request's body stays unread
  // for whoever comes next.
  return service?.(await fieldsOf(request, url), sandbox, request);
}
