// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import type { Position } from '~/core/device/position';
import { type PlacedAddress, PlaceUnknown } from './geocoding';
import { PlaceSearch } from './placeSearch';

/** Every question to the service and the device, answered by hand and in any order. */
const asked = vi.hoisted(() => [] as { about: unknown; answer: (value: unknown) => void; fail: (e: Error) => void }[]);
const ask = vi.hoisted(() => (about?: unknown) => new Promise((answer, fail) => asked.push({ about, answer, fail })));
vi.mock('~/core/device/position', () => ({ readPosition: () => ask('device') }));
vi.mock('./geocoding', async (original) => ({
  ...(await original<typeof import('./geocoding')>()),
  positionOfAddress: ask,
  addressOfPosition: ask,
}));

const home: PlacedAddress = { address: 'Lê Lợi, Huế', lat: 16.46, lng: 107.59 };
const office: PlacedAddress = { address: 'Hùng Vương, Huế', lat: 16.47, lng: 107.6 };
const device: Position = { lat: 16.4, lng: 107.5 };
const tell = vi.fn(async () => undefined);

const start = (place: Partial<PlacedAddress> = {}) => new PlaceSearch(place, tell);
const answer = async (index: number, value: unknown) => {
  if (value instanceof Error) asked[index]?.fail(value);
  else asked[index]?.answer(value);
  await new Promise((resolve) => setTimeout(resolve));
};
const typeAndLeave = (search: PlaceSearch, text: string) => {
  search.type(text);
  search.lookUpTyped();
};

beforeEach(() => {
  asked.length = 0;
  tell.mockClear();
});

test('an address that was typed and is used at once comes with its own position', async () => {
  const search = start(home);
  search.type('hung vuong');
  const settled = search.settle();
  search.lookUpTyped();
  await answer(0, office);
  expect(await settled).toEqual(office);
  expect(asked).toHaveLength(1);
});

test('only the newest search counts, and what was typed meanwhile stays', async () => {
  const search = start();
  typeAndLeave(search, 'le loi');
  typeAndLeave(search, 'hung vuong');
  await answer(1, office);
  await answer(0, home);
  expect(search.place).toMatchObject({ ...office, searching: false });
  typeAndLeave(search, 'le loi');
  search.type('le loi 18');
  await answer(2, home);
  expect(search.place).toMatchObject({ ...office, address: 'le loi 18' });
});

test('a suggested place keeps the name by which it was picked', async () => {
  const search = start(home);
  search.type('hung');
  search.choose('Hùng Vương');
  search.lookUpTyped();
  const settled = search.settle();
  expect(asked.map(({ about }) => about)).toEqual(['Hùng Vương']);
  await answer(0, office);
  expect(await settled).toEqual({ ...office, address: 'Hùng Vương' });
});

test.each([
  ['hung vuong hue', 'Hùng Vương, Phường 1, Huế'],
  ['Tầng 5, Hùng Vương', 'Tầng 5, Hùng Vương'],
  ['1 Hùng Vương', '1 Hùng Vương'],
])('what is typed is completed, and keeps what the service leaves out: %s', async (typed, shown) => {
  const search = start();
  typeAndLeave(search, typed);
  await answer(0, { ...office, address: 'Hùng Vương, Phường 1, Huế' });
  expect(await search.settle()).toEqual({ ...office, address: shown });
});

test('a save whose form was closed meanwhile goes with the position of its own address', async () => {
  const search = start(home);
  typeAndLeave(search, 'hung vuong');
  search.end();
  const settled = search.settle();
  await answer(0, office);
  expect(await settled).toEqual(office);

  // Whoever asks for nothing any more isn't told of it either.
  typeAndLeave(search, 'nowhere');
  await answer(1, new PlaceUnknown());
  expect(tell).not.toHaveBeenCalled();
});

test('a text that wasn’t changed isn’t looked up', async () => {
  const search = start(home);
  search.lookUpTyped();
  search.type(`${home.address}x`);
  typeAndLeave(search, home.address);
  expect(asked).toEqual([]);
  expect(await search.settle()).toEqual(home);

  // A stored address without a position is one that nobody has looked up.
  start({ address: home.address }).lookUpTyped();
  expect(asked.map(({ about }) => about)).toEqual([home.address]);
});

test('the device’s position gives way to what was typed since, and helps where nothing else is known', async () => {
  const search = start();
  search.locate();
  typeAndLeave(search, 'a lane without a name');
  await answer(0, device);
  expect(search.place).toMatchObject({ ...device, address: 'a lane without a name' });
  await answer(1, new PlaceUnknown());
  expect(tell).toHaveBeenCalledOnce();
  expect(await search.settle()).toEqual({ ...device, address: 'a lane without a name' });

  typeAndLeave(search, 'hung vuong');
  search.locate();
  await answer(3, device);
  await answer(2, office);
  await answer(4, home.address);
  expect(search.place).toMatchObject({ ...device, address: home.address });
});

test('an address keeps its own position where the device’s has none to tell', async () => {
  for (const reply of [undefined, new PlaceUnknown(), new Error('cut')]) {
    const search = start(home);
    search.locate();
    await answer(asked.length - 1, device);
    await answer(asked.length - 1, reply);
    expect(await search.settle().catch(() => search.place)).toMatchObject(home);
  }
});

test('an address that may go as it is written does so once the user knows that it can’t be found', async () => {
  const search = start();
  search.write('Ki-ốt 4, Hùng Vương');
  const found = search.settleAsWritten();
  await answer(0, office);
  expect(await found).toEqual({ ...office, address: 'Ki-ốt 4, Hùng Vương' });

  for (const why of [new PlaceUnknown(), new Error('cut')]) {
    const search = start();
    tell.mockClear();
    search.write('nowhere');
    search.lookUpTyped();
    await answer(asked.length - 1, why);
    for (const outcome of why instanceof PlaceUnknown ? ['goes'] : ['told', 'goes']) {
      const settled = search.settleAsWritten();
      await answer(asked.length - 1, why);
      expect(await settled).toEqual(outcome === 'goes' ? { address: 'nowhere', lat: 0, lng: 0 } : undefined);
    }
    expect(tell).toHaveBeenCalledOnce();
  }
});

test('a confirmed address is what the service calls it; whoever gets no answer isn’t left in doubt', async () => {
  const search = start();
  search.write('Ki-ốt 4, Hùng Vương');
  const cut = search.confirm();
  await answer(0, new Error('cut'));
  expect(await cut).toBe(false);
  expect(tell).toHaveBeenCalledOnce();
  const found = search.confirm();
  await answer(1, office);
  expect(await found).toBe(true);
  expect(search.place).toMatchObject(office);
});

test('an address whose position isn’t known for sure isn’t used', async () => {
  const search = start(home);
  const settle = () => search.settle().catch((error) => error);
  search.type('nowhere');
  const unknown = settle();
  await answer(0, new PlaceUnknown());
  expect(await unknown).toBeInstanceOf(PlaceUnknown);
  // The user has been told, and means it.
  expect(await settle()).toEqual({ ...home, address: 'nowhere' });

  search.type('hung vuong');
  const cut = settle();
  await answer(1, new Error('cut'));
  expect(await cut).toBeInstanceOf(Error);
  const again = settle();
  await answer(2, office);
  expect(await again).toEqual(office);

  // Told already, but there is no earlier position to go with.
  const lost = start();
  typeAndLeave(lost, 'nowhere');
  await answer(3, new PlaceUnknown());
  expect(await lost.settle().catch((error) => error)).toBeInstanceOf(PlaceUnknown);
});
