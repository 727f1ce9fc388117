// @vitest-environment happy-dom
import { describe, expect, test } from 'vitest';
import {
  activateVehicle,
  activeVehicle,
  adoptWizardVehicle,
  describeVehicle,
  isActive,
  storeBackendVehicles,
  storedHashtags,
  storedVehicles,
  storeVehicles,
  type Vehicle,
  vehicleName,
  withPlate,
} from './vehicles';

const car = (year: number, role: number | string = 0): Vehicle => [
  { level: '1', service_id: '1', name: 'Ô tô', avatar: '/oto.svg', role, biensoxe: '' },
  { level: 2, service_id: 20, name: 'Toyota' },
  { level: 3, service_id: 30, name: 'Vios' },
  { level: 4, service_id: year, name: String(year) },
];
const ship: Vehicle = [
  { level: 1, service_id: '80', name: 'Tàu thuyền', avatar: '/tau.svg', role: '1', biensoxe: '9074729' },
  { level: 2, service_id: 81, name: 'Damen' },
  { level: 3, service_id: 82, name: 'Stan Tug' },
];

test.each([
  [
    'a car by model and year',
    car(2021),
    { vehicle_name: 'Vios', vehicle_year: '2021', avatar: '/oto.svg', role: false },
  ],
  ['a ship by its maker', ship, { vehicle_name: 'Damen', vehicle_year: '', avatar: '/tau.svg', role: true }],
  [
    'nothing without names',
    [{ id: 1, level: 3 }] as never,
    { vehicle_name: '', vehicle_year: '', avatar: '', role: false },
  ],
])('describes %s', (_, vehicle, summary) => expect(describeVehicle(vehicle)).toEqual(summary));

test.each([
  [car(2021), 'Vios 2021'],
  [withPlate(car(2021).slice(0, 3), '75A-123.45'), 'Vios | 75A-123.45'],
  [ship, 'Damen | 9074729'],
  // A trailer, and a coach: their makers name no models.
  [withPlate(car(2021).slice(0, 1), '75R-001.23'), 'Ô tô | 75R-001.23'],
  [car(2021).slice(0, 2), 'Toyota'],
  [[], ''],
])('names the vehicle of an order (%#)', (vehicle, name) => expect(vehicleName(vehicle)).toBe(name));

describe('the vehicle that the wizard hands back', () => {
  const marks = (vehicles: Vehicle[]) => vehicles.map(isActive);

  test('becomes the active one, beside what was there', () => {
    const list = adoptWizardVehicle([car(2020, 1), ship], car(2021));
    expect(list).toHaveLength(3);
    expect(marks(list)).toEqual([false, false, true]);
  });

  test('is not added twice, whatever form its ids have', () => {
    const known = car(2021).map((entry) => ({ ...entry, service_id: String(entry.service_id) }));
    const list = adoptWizardVehicle([ship, known], car(2021));
    expect(list).toHaveLength(2);
    expect(marks(list)).toEqual([false, true]);
  });

  const platesOf = (vehicles: Vehicle[]) => vehicles.map(([type]) => type?.biensoxe);

  test.each([
    ['is another car of the model', ['75A-1'], '75A-2', ['75A-1', '75A-2']],
    ['goes to the car that has none', ['75A-1', ''], '75A-2', ['75A-1', '75A-2']],
    ['goes to no other car where it is known', ['', '75A-2'], '75A-2', ['', '75A-2']],
    ['stays where none was typed', ['75A-1'], '', ['75A-1']],
  ])('its plate %s', (_, known, typed, plates) => {
    const list = known.map((plate) => withPlate(car(2021), plate));
    expect(platesOf(adoptWizardVehicle(list, withPlate(car(2021), typed)))).toEqual(plates);
  });
});

test('choosing a vehicle leaves the given list alone', () => {
  const before = [car(2020, 1), car(2021)];
  expect(activateVehicle(before, 1).map(isActive)).toEqual([false, true]);
  expect(before.map(isActive)).toEqual([true, false]);
});

test.each([
  ['nothing', [null, null], [undefined, 0]],
  ['no vehicle, on purpose', ['[]', '[]'], [[], 0]],
  ['something broken', ['[null]', '[null, {}, [{}], 5'], [[], 0]],
  ['unknown entries', ['[{}]', [null, {}, [], [null], [{}], ship]], [ship, 1]],
  ['a filter in place of the active vehicle', [[{ id: 80, level: 1 }], [car(2020), ship]], [ship, 2]],
  ['an empty filter in its place', ['[]', [car(2020), ship]], [ship, 2]],
  ['a vehicle that isn’t in the list', [car(2021), [ship]], [car(2021), 1]],
])('reads a store with %s', (_, [active, all], [vehicle, count]) => {
  const texts = { service_nguoilienhe: active, YourVehicles: all, hashtag_nguoilienhe: '[null, {}, {"name": "Lốp"}]' };
  for (const [key, value] of Object.entries(texts)) {
    localStorage.setItem(key, typeof value === 'string' ? value : JSON.stringify(value ?? ''));
    if (value === null) localStorage.removeItem(key);
  }
  expect([activeVehicle(), storedVehicles().length]).toEqual([vehicle, count]);
  expect(storedHashtags()).toEqual([{ name: 'Lốp' }]);
});

test.each([
  ['the next one in the place of one that is gone', [1, 3], 3],
  ['the first one in the place of the last', [1], 1],
  ['none where none is left', [], undefined],
  ['the one that the device has', [3, 2, 1], 2],
  ['the one whose plate was corrected', [1, 9, 3], 9],
])('where the account marks no active vehicle, that is %s', (_, plates, active) => {
  const vehicles = (plates: number[]) => plates.map((plate) => withPlate(car(2021), String(plate)));
  const before = activateVehicle(vehicles([1, 2, 3]), 1);
  storeVehicles(before, before[1]);
  storeBackendVehicles(vehicles(plates));
  const wanted = active && withPlate(car(2021, 1), String(active));
  expect(activeVehicle()).toEqual(wanted ?? []);
  expect(storedVehicles().filter(isActive)).toEqual(wanted ? [wanted] : []);
});
