/*
 * Shows and changes the weekly working times of shops and repair workers. Both sides use the same
 * handlers, built by `ofSide` for one value of `is_product` and one id field. Reading groups a
 * provider's flat list of times by day, and updating flattens the sent days again and checks them
 * before anything is written. Times are removed by a separate call, not by leaving them out of an
 * update.
 */
import type { WorkingDay } from '../../src/marketplace/hours/week';
import type { Market } from '../market';
import { done, type Handler, listOf, type Room, refused } from '../protocol';
import { dayIds, timings, weekdays } from '../tables/hours';
import type { Provider } from '../tables/people';

/**
 * Each day in `dayIds` appears, with an empty `time` when nothing is planned. `id % 7` turns a day
 * id into an index of `weekdays`; an id of 7 would read index 0.
 */
const weekOf = ({ week }: Provider): WorkingDay[] =>
  dayIds.map((id) => ({
    id,
    ngay: weekdays[id % 7] ?? '',
    time: week.filter(({ day }) => day === id).map(({ id, timing }) => ({ id, timing_id: timing })),
  }));

/** Stores a week. Times without an id are new ones; those that it doesn't tell stay as they are. */
function plan(market: Market, { week }: Provider, days: WorkingDay[]): boolean {
  const told = days.flatMap(({ id, time }) =>
    (time ?? []).map((one) => ({ day: Number(id), timing: Number(one.timing_id), id: one.id })),
  );
  const stored = (id: number | string) => week.find((one) => String(one.id) === String(id));
  // A time is accepted if its day and timing exist and its id is either '' for a new one or
  // already in this provider's week. An id from another provider's week is unknown here.
  const isKnown = ({ day, timing, id }: (typeof told)[number]) =>
    dayIds.includes(day) && timings.some((one) => one.id === timing) && (id === '' || stored(id));
  // All times are checked before the first is stored, so a refused update changes nothing. A list
  // without days is refused too.
  if (!days.length || !told.every(isKnown)) return false;
  for (const { id, ...time } of told) {
    const known = stored(id);
    // `time` holds day and timing, so a stored time can move to another day and still keep its id.
    if (known) Object.assign(known, time);
    else week.push({ id: market.nextId(), ...time });
  }
  return true;
}

const ofSide = (is_product: 0 | 1, idField: string) => {
  const own = ({ providers }: Market) => providers.filter((one) => one.is_product === is_product && !one.gone);
  // Finds the provider for a handler and refuses when there is none of this side, so `answer` can
  // rely on having one.
  const as =
    (answer: (provider: Provider, ...call: Parameters<Handler>) => object): Handler =>
    (fields, market) => {
      const provider = own(market).find(({ id }) => String(id) === fields[idField]);
      return provider ? answer(provider, fields, market) : refused();
    };
  const remove: Handler = ({ id }, market) => {
    const isMeant = (time: { id: number }) => String(time.id) === id;
    const week = own(market).find(({ week }) => week.some(isMeant))?.week;
    // `week` was found by the same test, so the index can't be -1, which would cut off the last
    // entry. Without a week the optional call does nothing.
    week?.splice(week.findIndex(isMeant), 1);
    return week ? done() : refused();
  };
  return {
    remove,
    detail: as((provider) => done(weekOf(provider))),
    update: as((provider, { listCalendar }, market) =>
      plan(market, provider, listOf(listCalendar)) ? done() : refused(),
    ),
  };
};

const shops = ofSide(1, 'sellerID');
const workers = ofSide(0, 'repairworkerID');

/** When shops deliver and repair workers come. */
export const hours: Room = {
  scripts: {
    'DetailWorkingHourSeller.php': shops.detail,
    'UpdateWorkingHourSeller.php': shops.update,
    'DetailWorkingHourRepairworker.php': workers.detail,
    'UpdateWorkingHourRepairworker.php': workers.update,
  },
  get: {
    gListTimming: () => done(timings),
  },
  post: {
    dTimeWorkingHourSeller: shops.remove,
    dTimeWorkingHourRepairworker: workers.remove,
  },
};
