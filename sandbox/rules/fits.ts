import type { Market } from '../market';
import type { VehicleNode } from '../tables/vehicles';

/** All that a good fits, level by level from the type down: a node stands for all that lies below it. */
export function fittedNodes({ vehicles }: Market, fits: number[]): VehicleNode[][] {
  const stored = new Set(fits);
  const levels: VehicleNode[][] = [[], [], [], []];
  const inside = new Set<number>();
  // Parents come before their children.
  for (const node of vehicles) if (stored.has(node.id) || inside.has(node.parent)) inside.add(node.id);
  const above = new Set<number>();
  for (const node of vehicles.toReversed()) {
    if (!inside.has(node.id) && !above.has(node.id)) continue;
    above.add(node.parent);
    levels[node.level - 1]?.unshift(node);
  }
  return levels;
}

/**
 * What to store of the nodes that someone has chosen: the lowest of them, and in place of all that lie below a node the
 * node itself. Nothing when one of them isn't of its level.
 */
export function fitsOf({ vehicles }: Market, levels: number[][]): number[] | undefined {
  const sent = new Set(levels.flat());
  const chosen = vehicles.filter(({ id }) => sent.has(id));
  if (chosen.length < sent.size || chosen.some(({ id, level }) => !levels[level - 1]?.includes(id))) return undefined;
  const branched = new Set(chosen.map(({ parent }) => parent));
  const kept = new Set(chosen.filter(({ id }) => !branched.has(id)).map(({ id }) => id));
  for (const { id } of vehicles.toReversed()) {
    const below = vehicles.filter(({ parent }) => parent === id);
    if (!below.length || !below.every((node) => kept.has(node.id))) continue;
    for (const node of below) kept.delete(node.id);
    kept.add(id);
  }
  return vehicles.filter(({ id }) => kept.has(id)).map(({ id }) => id);
}
