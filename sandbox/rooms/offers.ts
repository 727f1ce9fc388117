import type { Market } from '../market';
import { offerToCourier } from '../notices';
import { orderById } from '../orders';
import { done, type Fields, type Room, refused } from '../protocol';

const orderOf = ({ banhang_id }: Fields, market: Market) => orderById(market, banhang_id);

/** Orders that are offered to couriers. */
export const offers: Room = {
  scripts: {
    'Submit-Order-shipper.php': (fields, market) => {
      const order = orderOf(fields, market);
      const shipper = market.shippers.find(({ id }) => String(id) === fields.shipperID);
      if (!order || !shipper) return refused();
      if (order.stage !== 1 || order.assigned) return refused('Đơn hàng đã có người nhận', 2);
      order.assigned = shipper.id;
      return done();
    },
    'push-order-to-shipper-other.php': (fields, market) => {
      const order = orderOf(fields, market);
      if (!order) return refused();
      if (order.stage === 1 && !order.assigned) offerToCourier(market, order);
      return done();
    },
  },
  get: {
    ginfoOrderbyId: (fields, market) => {
      const order = orderOf(fields, market);
      if (!order) return refused('Đơn hàng không tồn tại');
      const shop = market.providers.find(({ id }) => id === order.provider);
      const withService = order.lines.some(({ services_other_id }) => Number(services_other_id));
      return done([{ status: order.stage, diachi: shop?.address, is_dichvu: withService ? 1 : 0 }]);
    },
  },
};
