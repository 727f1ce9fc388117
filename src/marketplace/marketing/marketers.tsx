import type { ReactNode } from 'react';
import { get } from '~/core/backend/client';
import { uploaded } from '~/core/backend/pictures';
import { accepted, dataOf, equals, rowsOf, unlessRefused } from '~/core/backend/reply';
import { formatDate, isDayBefore } from '~/core/format/dates';
import { inDong } from '~/core/format/numbers';
import { NETWORK } from '~/core/texts';
import { Picture } from '~/core/widgets/Picture';
import { serviceFallbackImage } from '~/core/widgets/pictures';
import type { EditorSettings } from '../editor/EditorScreen';
import { orGone } from '../editor/gone';
import type { Count } from '../notices/count';
import { askFor } from '../provider/earner';

/** What a provider can promote. */
export interface OwnItem {
  id: Count;
  name: string;
  price: Count;
  picture?: string;
  /** In stock; services have none. */
  count?: Count;
}

/** What differs between shops and repair companies that make offers. */
export interface Marketer {
  earner: 'seller' | 'worker';
  /** How the backend's scripts and funcs for it end. */
  ending: 'Seller' | 'Repairworker';
  hub: string;
  /** What is promoted, in words. */
  unit: 'sản phẩm' | 'dịch vụ';
  loadItems: (id: string | null) => Promise<OwnItem[]>;
}

type Row = Record<string, string>;

export const marketers: Record<'seller' | 'worker', Marketer> = {
  seller: {
    earner: 'seller',
    ending: 'Seller',
    hub: '/sellerstoremanager',
    unit: 'sản phẩm',
    loadItems: async (sellerID) =>
      rowsOf(await get<Row[]>({ func: 'gListProductSeller', sellerID })).map(
        ({ id = '', title = '', price = '', imageCourse, count }) => ({
          id,
          name: title,
          price,
          picture: imageCourse,
          count,
        }),
      ),
  },
  worker: {
    earner: 'worker',
    ending: 'Repairworker',
    hub: '/repairworkerstoremanager',
    unit: 'dịch vụ',
    loadItems: async (repairworkerID) =>
      rowsOf(await get<Row[]>({ func: 'gListServiceRepairworker', repairworkerID })).map(
        ({ id = '', name = '', price = '', image }) => ({ id, name, price, picture: image }),
      ),
  },
};

/** One of the offers' scripts: "AddVoucher" is AddVoucherSeller.php for a shop. */
export const ask = <T,>({ earner, ending }: Marketer, script: string, id: string | null, params = {}) =>
  askFor<T>(`${script}${ending}.php`, earner, id, params);

/** Makes or changes an offer. Its lists travel as JSON, and why it is refused may stand within the reply's data. */
export async function change(marketer: Marketer, script: string, id: string | null, offer: object): Promise<void> {
  const written = (value: unknown) => (Array.isArray(value) ? JSON.stringify(value) : value);
  const fields = Object.entries(offer).map(([name, value]) => [name, written(value)]);
  const reply = await ask<{ message?: string }>(marketer, script, id, Object.fromEntries(fields));
  accepted({ ...reply, message: reply.data?.message ?? reply.message });
}

export const remove = async ({ ending }: Marketer, what: 'Voucher' | 'Programme', id: Count) =>
  accepted(await get({ func: `d${what}${ending}`, id }));

/** Tells a stored offer, for the screen on which it is changed. */
export const loadOffer = <T,>(marketer: Marketer, what: 'Voucher' | 'Programme') =>
  orGone(
    async (id: string, account: string) =>
      dataOf(await ask<T>(marketer, `Detail${what}`, account, { [`${what.toLowerCase()}_id`]: id })),
    async (id, account) => {
      const lists = await Promise.all(periods.map((period) => isGone(id, marketer, what, account, period)));
      return lists.every(Boolean);
    },
  );

export type Period = 'upcoming' | 'happenning' | 'end';
const periods: Period[] = ['upcoming', 'happenning', 'end'];

/** The offers of a period. */
export const loadOffers = async <Row,>(
  marketer: Marketer,
  what: 'Voucher' | 'Programme',
  id: string | null,
  nametab: Period,
): Promise<Row[]> => rowsOf(await ask<Row[]>(marketer, `List${what}`, id, { nametab }));

/** Whether an offer that somebody has tried to delete is gone. */
export const isGone = async (gone: Count, ...offers: Parameters<typeof loadOffers>): Promise<boolean> =>
  !(await loadOffers<{ id: Count }>(...offers)).some(({ id }) => equals(id, gone));

/** The offers of all periods. An empty list may be refused: that keeps nobody from making an offer. */
export async function loadAllOffers<Row>(
  marketer: Marketer,
  what: 'Voucher' | 'Programme',
  id: string | null,
): Promise<Row[]> {
  const load = (period: Period) => unlessRefused(loadOffers<Row>(marketer, what, id, period), []);
  return (await Promise.all(periods.map(load))).flat();
}

/** The settings of a marketer's forms for vouchers and promotions. */
export const offerEditor =
  (marketer: Marketer) =>
  (route: string, title: string, list: string, button?: string): EditorSettings => ({
    route,
    title,
    list,
    button,
    of: marketer.earner,
    failure: NETWORK,
  });

/** Whether an offer still needs a last day. One before the first day is none: buyers could never use the offer. */
export const lacksLastDay = (first: string, last: string): boolean => !last || isDayBefore(last, first);

/** Whether an offer holds on the days that were sent: they tell it from an older one of its name. */
export const isOnDays = (
  { ngaybatdau, ngayhethan }: { ngaybatdau: string; ngayhethan: string },
  { selectedDateStart, selectedDateEnd }: { selectedDateStart: string; selectedDateEnd: string },
): boolean =>
  formatDate(ngaybatdau) === formatDate(selectedDateStart) && formatDate(ngayhethan) === formatDate(selectedDateEnd);

export const drawItem = ({ name, price, picture, count }: OwnItem): ReactNode => (
  <span className="row own-item">
    {picture !== undefined && <Picture src={uploaded(picture)} fallback={serviceFallbackImage} />}
    <span className="grow">
      <span className="two-lines strong">{name}</span>
      <span className="muted">Giá: {inDong(price)}</span>
      {count !== undefined && <span className="muted">Số lượng: {count}</span>}
    </span>
  </span>
);
