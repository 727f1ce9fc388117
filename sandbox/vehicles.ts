import type { Market } from './market';

/** A node of the vehicle tree: type, manufacturer, model, year. `parent` of a type is 0. */
export interface VehicleNode {
  id: number;
  level: number;
  parent: number;
  name: string;
  /** Of a type: its picture. */
  imgicon: string;
}

/** What lies below a node; the part categories are level 5, below every year. */
export function childrenOf(market: Market, level: number | string, parentId: number | string): VehicleNode[] {
  const parent = Number(parentId);
  if (Number(level) < 5)
    return market.vehicles.filter((node) => node.level === Number(level) && node.parent === parent);
  const isYear = market.vehicles.some(({ id, level }) => id === parent && level === 4);
  return isYear ? market.partCategories.map((category) => ({ ...category, level: 5, parent })) : [];
}

/** A node and those above it, the type first. */
export function pathTo(market: Market, id: number | string): VehicleNode[] {
  const node = market.vehicles.find((node) => node.id === Number(id));
  return node ? [...pathTo(market, node.parent), node] : [];
}
