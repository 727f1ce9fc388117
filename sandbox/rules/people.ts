import type { Position } from '../../src/core/device/position';
import { Stage } from '../../src/marketplace/orders/records';
import type { Market } from '../market';
import { type Order, sinceOf } from '../tables/orders';
import type { Buyer, Person } from '../tables/people';
import { driven } from '../way';

/** Told whoever asks for an account that doesn't exist, or that was deleted. */
export const NOBODY = 'Tài khoản không tồn tại';

/** Who may buy: whoever has deleted the account orders nothing any more. */
export const buyerWith = ({ buyers }: Market, id: string | undefined): Buyer | undefined =>
  buyers.find((one) => !one.gone && String(one.id) === id);

/** What a buyer is called: by the account, or else by the address book. */
export function nameOf({ addresses }: Market, { id, fullname }: Buyer): string {
  const book = addresses.filter(({ buyer }) => buyer === id);
  return fullname || ((book.find(({ status }) => status === 1) ?? book[0])?.fullname ?? '');
}

/** Who ordered. The address tells what the account doesn't. */
export function customerOf({ buyers }: Market, { buyer, receiver }: Order): Pick<Buyer, 'fullname' | 'phone'> {
  const { fullname, phone } = buyers.find(({ id }) => id === buyer) ?? receiver;
  return { fullname: fullname || receiver.fullname, phone: phone || receiver.phone };
}

/** A courier, a company's worker or a worker who works alone: their ids don't overlap. */
export function personOf({ shippers, staff, providers }: Market, id: number): Person | undefined {
  const employed = staff.find((one) => one.id === id);
  if (employed) return employed;
  const courier = shippers.find((one) => one.id === id);
  if (courier) return { ...courier, name: courier.fullname };
  const worker = providers.find((one) => one.id === id && one.is_product === 0);
  return worker && { ...worker, avatar: worker.files && `/${worker.files}` };
}

/** Who could bring an order or do its job: the first who may. */
export const someoneFor = ({ shippers, staff }: Market, { kind, provider }: Order): number =>
  (kind === 1 ? shippers[0] : staff.find(({ company, gone }) => !gone && company === provider))?.id ?? provider;

/** Whether an order is a job for someone who works alone. */
export const isForOne = ({ providers }: Market, { kind, provider }: Order): boolean =>
  kind !== 1 && providers.find(({ id }) => id === provider)?.role === 1;

/** To whom an order belongs: its shop or company. A job of someone who works alone belongs to whoever does it by now. */
export const holderOf = (market: Market, order: Order): number =>
  (isForOne(market, order) && order.assigned) || order.provider;

/** Where the device is. */
export function deviceAt({ position, drive }: Market): Position | undefined {
  if (!position || !drive) return position;
  return driven(drive.from, position, (Date.now() - drive.start) / drive.takes);
}

const DRIVE = 25 * 60_000;

/** Where whoever brings an order or does its job is: as reported last, or else under way at a steady pace. */
export function whereabouts(market: Market, order: Order): Position | undefined {
  const reported = market.reports.get(order.assigned);
  if (reported) return reported;
  const from = market.providers.find(({ id }) => id === order.provider);
  if (!order.assigned || !from) return undefined;
  const underWay = market.clock.now().getTime() - new Date(sinceOf(order).replace(' ', 'T')).getTime();
  const share = order.stage < Stage.underWay ? 0 : Math.min(0.95, underWay / DRIVE);
  return driven(from, order.receiver, share);
}
