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
  const below = new Map<number, number[]>();
  // Children come before their parents.
  for (const { id, parent } of vehicles.toReversed()) {
    const inside = below.get(id) ?? [];
    if (inside.length && inside.every((child) => kept.has(child))) {
      for (const child of inside) kept.delete(child);
      kept.add(id);
    }
    below.set(parent, [...(below.get(parent) ?? []), id]);
  }
  return vehicles.filter(({ id }) => kept.has(id)).map(({ id }) => id);
}
