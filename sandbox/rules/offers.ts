import { dateOf } from '../../src/core/format/dates';
import type { Period } from '../../src/marketplace/marketing/marketers';
import { shownDate, written } from '../clock';
import type { Market } from '../market';
import { done, type Fields, type Handler, refused } from '../protocol';
import type { Provider } from '../tables/people';
import { idsIn } from './submitted';

/** What vouchers and promotions have in common: a provider's own, for a time, and for some of what it offers. */

export const providerOf = ({ providers }: Market, { sellerID, repairworkerID }: Fields): Provider | undefined =>
  providers.find(({ id, is_product, gone }) => !gone && String(id) === (is_product ? sellerID : repairworkerID));

/**
 * The chosen items, all of them the provider's own; undefined for anything else. What was deleted since may stand among
 * them: an offer goes on without it.
 */
export function itemsIn(
  { products, services }: Market,
  provider: Provider,
  sent: string | undefined,
): number[] | undefined {
  const own = [...products, ...services].filter(({ nhacungcap_id }) => nhacungcap_id === provider.id);
  const items = idsIn(sent);
  return items.every((id) => own.some((good) => good.id === id)) ? items : undefined;
}

/** Whatever form a day arrives in, it is kept as yyyy-MM-dd. */
export const dayIn = (text = ''): string | undefined => {
  const day = dateOf(text);
  return day && written(day).slice(0, 10);
};

function periodOf({ clock }: Market, first: string, last: string): Period {
  const today = clock.day(0).slice(0, 10);
  return today < first ? 'upcoming' : today > last ? 'end' : 'happenning';
}

export const isWhole = (text: string | undefined) => /^[1-9]\d*$/.test(text ?? '');

export interface Kind<Row extends { id: number }> {
  rows: (market: Market) => Row[];
  ownerOf: (row: Row) => number;
  daysOf: (row: Row) => [string, string];
  draw: (row: Row, provider: Provider) => { ngaybatdau: string; ngayhethan: string };
  idField: string;
  read: (market: Market, provider: Provider, sent: Fields, stored?: Row) => object | undefined;
}

export const list =
  <Row extends { id: number }>({ rows, ownerOf, daysOf, draw }: Kind<Row>): Handler =>
  (fields, market) => {
    const provider = providerOf(market, fields);
    if (!provider) return refused();
    const own = rows(market).filter((row) => ownerOf(row) === provider.id);
    const shown = own.filter((row) => periodOf(market, ...daysOf(row)) === fields.nametab).reverse();
    // Lists show the days as they are sent.
    return done(
      shown.map((row) => {
        const { ngaybatdau, ngayhethan, ...rest } = draw(row, provider);
        const [first, last] = [shownDate(ngaybatdau), shownDate(ngayhethan)];
        // An earlier list of vouchers reads them by other names.
        return { ...rest, ngaybatdau: first, ngayhethan: last, time_start: first, time_end: last };
      }),
    );
  };

/** What the fields name, where it belongs to whoever asks; otherwise nothing. */
export function own<Row extends { id: number }>({ rows, ownerOf, idField }: Kind<Row>, fields: Fields, market: Market) {
  const provider = providerOf(market, fields);
  const row = rows(market).find((row) => String(row.id) === fields[idField] && ownerOf(row) === provider?.id);
  return provider && row && { provider, row };
}

export const detail =
  <Row extends { id: number }>(kind: Kind<Row>): Handler =>
  (fields, market) => {
    const found = own(kind, fields, market);
    return found ? done(kind.draw(found.row, found.provider)) : refused();
  };

export const update =
  <Row extends { id: number }>(kind: Kind<Row>): Handler =>
  (fields, market) => {
    const found = own(kind, fields, market);
    const terms = found && kind.read(market, found.provider, fields, found.row);
    if (!terms) return refused();
    Object.assign(found.row, terms);
    return done();
  };

export const drop =
  <Row extends { id: number }>({ rows }: Kind<Row>): Handler =>
  ({ id }, market) => {
    const at = rows(market).findIndex((row) => String(row.id) === id);
    if (at < 0) return refused();
    rows(market).splice(at, 1);
    return done();
  };

/** The same answer for shops and for repair companies. */
export const both = (name: string, handler: Handler) => ({
  [`${name}Seller.php`]: handler,
  [`${name}Repairworker.php`]: handler,
});
