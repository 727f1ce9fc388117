/*
 * Runs findGoods over four products built from one seeded record and compares the ids that come
 * back, order included. The vehicle, hashtag and advanced filters all run in each case of the
 * table, so a case also shows that the filters whose fields are absent let goods through. A second
 * test covers paging and distances.
 */
import { expect, test } from 'vitest';
import { Market } from '../market';
import type { Fields } from '../protocol';
import type { Product } from '../tables/products';
import { fitting, vehicleNamed } from '../tables/vehicles';
import { asFiltered, findGoods, forVehicle, withHashtag } from './goods';

const market = new Market();
/**
 * Lends the fields that the parts don't set, among them its state: findGoods drops whatever isn't
 * shown.
 */
const [any] = market.products as [Product];
const part = (id: number, changes: Partial<Product>): Product => ({ ...any, id, ...changes });

const plain: Partial<Product> = { price: 100_000, discount: 0, role: 0, thuonghieu: 'Hayaki', hashtags: [] };
/**
 * Part 2 costs 200,000 less 60%, so it is shown at 80,000: just inside a range that starts there,
 * and cheapest of all. Parts 1 and 3 tie at 100,000 and keep their given order.
 */
const parts = [
  part(1, { ...plain, fits: fitting('Ô tô'), nhacungcap_id: 105 }),
  part(2, { ...plain, fits: fitting('Toyota Vios 2018-2021'), nhacungcap_id: 101, price: 200_000, discount: 60 }),
  part(3, { ...plain, fits: fitting('Xe máy'), nhacungcap_id: 102, thuonghieu: 'Pakdee', hashtags: ['Bugi'] }),
  part(4, { ...plain, fits: [], nhacungcap_id: 104, price: 300_000, role: 3 }),
];

const found = (fields: Fields) =>
  findGoods(market, parts, fields, forVehicle, withHashtag, asFiltered).items.map(({ id }) => id);

const vios = vehicleNamed('Toyota Vios 2021', 1, '75A-123.45');
const here = { lat: '16.4637', lng: '107.5909' };

// Part 4 has no fits and so passes for each vehicle, while part 2 ends at 2018-2021 and drops out
// for 2012.
test.each<[string, Fields, number[]]>([
  ['a vehicle as stored', { service_arr: JSON.stringify(vios) }, [1, 2, 4]],
  ['another year', { vehicle_arr: JSON.stringify(vehicleNamed('Toyota Vios 2012')) }, [1, 4]],
  [
    'ids and levels',
    { service_arr: JSON.stringify(vios.map(({ service_id: id, level }) => ({ id, level }))) },
    [1, 2, 4],
  ],
  ['no vehicle', { service_arr: '[]' }, [1, 2, 3, 4]],
  ['one hashtag', { hashtagKey: 'Bugi' }, [3]],
  ['needs, which put first and leave nothing out', { hashtag: '[{"id":7004,"name":"Bugi"}]' }, [3, 1, 2, 4]],
  [
    'an untouched filter',
    { TradeMark: '[]', star: '0', ProductRole: '', priceFrom: '', ProductType: '0' },
    [1, 2, 3, 4],
  ],
  ['a brand and a stock state', { TradeMark: '["Hayaki"]', ProductRole: '2' }, [4]],
  ['the price that is shown', { priceFrom: '80000', priceTo: '99.999' }, [2]],
  ['the cheapest first', { sortPrice: 'ASC' }, [2, 1, 3, 4]],
  ['the nearest first', { sortDistance: 'ASC', ...here }, [2, 3, 4, 1]],
])('%s', (_, fields, ids) => expect(found(fields)).toEqual(ids));

test('a page knows the total of all pages and how far away each good is', () => {
  // Without a sort or needs all ranks are equal, so an offset of 2 skips parts 1 and 2.
  const page = findGoods(market, parts, { limit: '2', offset: '2', ...here });
  expect(page).toMatchObject({ total: 4, items: [{ id: 3, kilomet: '1.6 Km' }, { id: 4 }] });
  // Zero for both coordinates counts as no position, so no distance is worked out.
  expect(findGoods(market, parts, { lat: '0', lng: '0' }).items[0]?.kilomet).toBe('');
});
