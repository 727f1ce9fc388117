/*
 * Checks on the seeded market that fitsOf undoes what fittedNodes spreads out over the levels, and
 * that fitsOf reduces a choice to its lowest nodes or turns it down as a whole.
 */
import { expect, test } from 'vitest';
import { Market } from '../market';
import { fitsOf, fittedNodes } from './fits';

const market = new Market();
const idsOf = (fits: number[]) => fittedNodes(market, fits).map((nodes) => nodes.map(({ id }) => id));
const named = (name: string) => market.vehicles.find((node) => node.name === name)?.id ?? 0;

test('what every seeded product or service fits stays the same when it is sent back', () => {
  for (const { fits } of [...market.products, ...market.services]) {
    // Sending only the last type loses no other type whose makers are all listed: fitsOf folds a
    // full set of makers back into their type even when that type wasn't sent.
    const [types = [], ...below] = idsOf(fits);
    // Forms hold one type.
    expect(fitsOf(market, [types.slice(-1), ...below])?.sort()).toEqual([...fits].sort());
  }
});

test('the lowest of what was chosen counts, and only what there is', () => {
  const [car, toyota, honda, vios] = [1, named('Toyota'), named('Honda'), named('Vios')];
  // Toyota drops out because its child Vios was chosen too; Honda has no chosen child and stays.
  expect(fitsOf(market, [[car], [toyota, honda], [vios], []])).toEqual([vios, honda]);
  // All years of a model are told as they were chosen.
  const years = market.vehicles.filter(({ parent }) => parent === vios).map(({ id }) => id);
  expect(idsOf(fitsOf(market, [[car], [toyota], [vios], years]) ?? [])).toEqual([[car], [toyota], [vios], years]);
  // Vios is a model, so among the makers it fails the level check, and that one failure voids the
  // whole choice.
  expect(fitsOf(market, [[car], [vios], [], []])).toBeUndefined();
  expect(fitsOf(market, [[car], [toyota], [9], []])).toBeUndefined();
  expect(fitsOf(market, [[0], [toyota], [], []])).toBeUndefined();
});
