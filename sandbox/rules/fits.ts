import type { Market } from '../market';
import type { VehicleNode } from '../tables/vehicles';

/**
 * What a good fits, level by level from the type down: a node stands for all that lies below it. A whole type is told by
 * its makers, as forms ask for these.
 */
export function fittedNodes({ vehicles }: Market, fits: number[]): VehicleNode[][] {
  const stored = new Set(fits);
  const levels: VehicleNode[][] = [[], [], [], []];
  const inside = new Set<number>();
  // Parents come before their children.
  for (const { id, level, parent } of vehicles)
    if (stored.has(id) || (level === 2 && inside.has(parent))) inside.add(id);
  const above = new Set<number>();
  for (const node of vehicles.toReversed()) {
    if (!inside.has(node.id) && !above.has(node.id)) continue;
    above.add(node.parent);
    levels[node.level - 1]?.unshift(node);
  }
  return levels;
}

/**
 * What to store of the nodes that someone has chosen: the lowest of them, and in place of all makers their type. Nothing
 * when one of them isn't of its level.
 */
export function fitsOf({ vehicles }: Market, levels: number[][]): number[] | undefined {
  const sent = new Set(levels.flat());
  const chosen = vehicles.filter(({ id }) => sent.has(id));
  if (chosen.length < sent.size || chosen.some(({ id, level }) => !levels[level - 1]?.includes(id))) return undefined;
  const branched = new Set(chosen.map(({ parent }) => parent));
  const kept = new Set(chosen.filter(({ id }) => !branched.has(id)).map(({ id }) => id));
  for (const type of vehicles.filter(({ level }) => level === 1)) {
    const makers = vehicles.filter(({ parent }) => parent === type.id);
    if (!makers.length || !makers.every(({ id }) => kept.has(id))) continue;
    for (const { id } of makers) kept.delete(id);
    kept.add(type.id);
  }
  return vehicles.filter(({ id }) => kept.has(id)).map(({ id }) => id);
}
