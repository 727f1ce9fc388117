import { equals } from '../../src/core/backend/reply';
import { Stage } from '../../src/marketplace/orders/records';
import { entryAt, vehicleName } from '../../src/marketplace/vehicles/vehicles';
import type { Market } from '../market';
import type { OwnedVehicle } from '../tables/garage';
import type { Order } from '../tables/orders';
import type { Good, Product } from '../tables/products';
import type { Service } from '../tables/services';
import type { VehicleNode } from '../tables/vehicles';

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

export const vehiclesOf = ({ garage }: Market, buyer: string | undefined): OwnedVehicle[] =>
  garage.filter((owned) => String(owned.buyer) === buyer);

/** Whether an order has come to its end, and was for this vehicle: orders only tell what it was called then. */
const isDoneFor = ({ stage, buyer, vehicle }: Order, owned: OwnedVehicle) =>
  stage === Stage.done && buyer === owned.buyer && vehicle.name === vehicleName(owned.vehicle);

/** What was used for some vehicles, by what is told of earlier times and by the orders since. */
const goodsOf = <G extends Good>({ used, orders }: Market, goods: G[], vehicles: OwnedVehicle[]): G[] => {
  const earlier = used.filter(({ vehicle }) => vehicles.some(({ id }) => id === vehicle)).map(({ good }) => good);
  const since = orders
    .filter((order) => vehicles.some((owned) => isDoneFor(order, owned)))
    .flatMap(({ lines }) => lines.flatMap(({ id, services_other_id }) => [Number(id), Number(services_other_id)]));
  const ids = new Set([...earlier, ...since]);
  return goods.filter(({ id }) => ids.has(id));
};

/** The parts that a buyer bought for one vehicle of the garage. */
export const usedProducts = (market: Market, buyer: string, vehicleId: string): Product[] =>
  goodsOf(
    market,
    market.products,
    vehiclesOf(market, buyer).filter(({ id }) => String(id) === vehicleId),
  );

/** The services that were done on a buyer's vehicles of one type. */
export const usedServices = (market: Market, buyer: string, vehicleTypeId: string): Service[] =>
  goodsOf(
    market,
    market.services,
    vehiclesOf(market, buyer).filter(({ vehicle }) => equals(entryAt(vehicle, 1)?.service_id, vehicleTypeId)),
  );
