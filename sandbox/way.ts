import type { Position } from '../src/core/device/position';

/** Where the way turns, as shares of the whole way north and east: streets that cross, a little askew. */
const turns = [
  [0, 0],
  [0.05, 0.34],
  [0.42, 0.39],
  [0.48, 0.71],
  [0.94, 0.76],
  [1, 1],
] as const;

const between = (from: Position, to: Position, north: number, east = north): Position => ({
  lat: from.lat + (to.lat - from.lat) * north,
  lng: from.lng + (to.lng - from.lng) * east,
});

/** The way by road, as the sandbox has it: its map draws it, and whoever is under way follows it. */
export const wayBetween = (from: Position, to: Position): Position[] =>
  turns.map(([north, east]) => between(from, to, north, east));

/** Where someone is after a share of the way, which is drawn from the other end. */
export function driven(from: Position, to: Position, share: number): Position {
  const way = wayBetween(to, from).reverse();
  const done = Math.min(1, Math.max(0, share)) * (way.length - 1);
  const turn = Math.min(Math.floor(done), way.length - 2);
  return between(way[turn] as Position, way[turn + 1] as Position, done - turn);
}
