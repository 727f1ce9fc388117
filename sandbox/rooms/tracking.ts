import type { DeliveryPosition } from '../../src/marketplace/orders/useDeliveryTracking';
import { done, type Room, refused } from '../protocol';
import { orderById } from '../rules/orders';
import { whereabouts } from '../rules/people';

/** Where an order's customer is, and whoever is on the way there. */
export const tracking: Room = {
  get: {
    gdeliverylatlngbyorrderID: ({ banhang_id }, market) => {
      const order = orderById(market, banhang_id);
      if (!order) return refused();
      const { lat, lng } = order.receiver;
      const at = whereabouts(market, order);
      const [byRoad, ofWorker] = order.kind === 1 ? [at, undefined] : [undefined, at];
      const place: DeliveryPosition = {
        latcus: String(lat),
        lngcus: String(lng),
        lat_ship: byRoad?.lat,
        lng_ship: byRoad?.lng,
        tsc_lat: ofWorker?.lat,
        tsc_lng: ofWorker?.lng,
      };
      return done([place]);
    },
  },
};
