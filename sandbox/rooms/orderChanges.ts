import { differenceInDays, isValid, parse } from 'date-fns';
import type { CancelInfo } from '../../src/buyer/orders/api';
import { Stage } from '../../src/marketplace/orders/records';
import type { Market } from '../market';
import { done, type Fields, type Room, refused } from '../protocol';
import { ring, tellOfOrder } from '../rules/notices';
import { dueOf, forBuyer, moveOrder, orderById } from '../rules/orders';
import { holderOf } from '../rules/people';
import { endingOf } from '../rules/providerOrders';
import { type Order, sinceOf } from '../tables/orders';

const REFUND_DAYS = 7;

const byQuote = ({ orders }: Market, id: string | undefined) => orders.find(({ quote }) => String(quote) === id);

/** The order, where all that is said about it is true. Calls may say less than they could. */
function named(market: Market, fields: Fields): Order | undefined {
  const order = orderById(market, fields.banhang_id);
  if (!order) return undefined;
  const facts: [string | undefined, unknown][] = [
    [fields.baogia_id, order.quote],
    [fields.shopID, order.provider],
    [fields.Madh, order.code],
    [fields.nguoilienhe, order.buyer],
  ];
  return facts.every(([said, known]) => said === undefined || said === String(known)) ? order : undefined;
}

const written = (time: string) => new Date(time.replace(' ', 'T'));

/** What a buyer does with an order once it is made. */
export const orderChanges: Room = {
  scripts: {
    'Cancel-Order.php': (fields, market) => {
      const order = fields.baogia_id ? named(market, fields) : undefined;
      const ended = { by: 'buyer' as const, reason: fields.reason ?? '' };
      const from = order && forBuyer(market, order).stage === Stage.waiting ? [order.stage] : [];
      const problem = moveOrder(market, order, { from, to: Stage.cancelled, ended });
      if (!order || problem) return refused(problem);
      if (order.kind !== 1) ring(market, order, holderOf(market, order));
      const provider = market.providers.find(({ id }) => id === order.provider);
      return done(provider?.device_identifier ?? '');
    },

    'refundOrder.php': (fields, market) => {
      const order = fields.baogia_id && fields.shopID && fields.Madh ? named(market, fields) : undefined;
      if (!order) return refused('Đơn hàng không tồn tại');
      if (order.stage !== Stage.done || order.received) return refused('Không thể trả hàng cho đơn hàng này');
      if (differenceInDays(market.clock.now(), written(sinceOf(order))) >= REFUND_DAYS) {
        return refused('Đã quá thời hạn trả hàng / hoàn tiền');
      }
      order.refundAsked = true;
      tellOfOrder(market, order, 'có yêu cầu trả hàng / hoàn tiền');
      return done();
    },
  },
  get: {
    gReasonCancelOrder: () =>
      done(
        [
          'Tôi muốn thay đổi địa chỉ giao hàng',
          'Tôi muốn thêm hoặc thay đổi mã giảm giá',
          'Tôi tìm thấy nơi khác có giá tốt hơn',
          'Tôi không có nhu cầu mua nữa',
        ].map((reason) => ({ reason })),
      ),

    GreasonCancelbybanhang: ({ banhang_id }, market) => {
      const order = orderById(market, banhang_id);
      if (!order || order.stage < Stage.refunded) return refused();
      const { byBuyer, lydohuy, thoigianhuy } = endingOf(order);
      const id_nguoilienhe = byBuyer ? order.buyer : undefined;
      const info: CancelInfo = { lydohuy, id_nguoilienhe, date_cancel: thoigianhuy };
      return done([info]);
    },
  },
  post: {
    upngaygiao_dukien: ({ banhang_id, ngdk = '' }, market) => {
      const order = orderById(market, banhang_id);
      const [time = '', day = ''] = ngdk.split(', ');
      const at = parse(ngdk, 'HH:mm, dd/MM/yyyy', new Date());
      if (order?.kind !== 1 || order.stage > Stage.accepted || !isValid(at) || at < market.clock.now())
        return refused();
      Object.assign(order, { time, day: day.split('/').reverse().join('-') });
      tellOfOrder(market, order, `được hẹn lại lúc ${dueOf(order)}`);
      return done();
    },

    upDanhandonhang: ({ order_id }, market) => {
      const order = byQuote(market, order_id);
      if (order?.stage !== Stage.done || order.received || order.refundAsked) return refused('Đơn hàng chưa được giao');
      order.received = true;
      tellOfOrder(market, order, 'đã đến tay người mua');
      return done();
    },

    updatengayketthucorder: ({ banhang_id, ngayketthuc = '' }, market) => {
      const order = orderById(market, banhang_id);
      if (!order?.received || !/^\d\d-\d\d-\d{4}$/.test(ngayketthuc)) return refused();
      order.closed = ngayketthuc;
      return done();
    },

    upViewedOrderByidbh: ({ order_id, status_viewed }, market) => {
      const order = byQuote(market, order_id);
      if (!order || status_viewed !== '1') return refused();
      order.seen.buyer = true;
      return done();
    },

    upviewedOrderCancel: ({ nguoilienhe }, { orders }) => {
      for (const { buyer, stage, seen } of orders) {
        if (stage === Stage.cancelled && String(buyer) === nguoilienhe) seen.buyer = true;
      }
      return done();
    },
  },
};
