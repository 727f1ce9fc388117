import type { Role } from '../../src/core/screen/session';
import type { NotificationItem } from '../../src/marketplace/notices/records';
import { shownTime, written } from '../clock';
import type { Market } from '../market';
import { done, type Handler, pageOf, type Room, refused } from '../protocol';
import { orderById } from '../rules/orders';
import { ownOrder } from '../rules/providerOrders';
import type { Notice, NoticeRow } from '../tables/notices';

const keys = {
  buyer: 'notifcation_user_id',
  seller: 'notifcation_seller_id',
  worker: 'notifcation_repairworker_id',
  shipper: 'notifcation_ship_id',
} as const;

const rowsOf = ({ noticeRows }: Market, role: Role, person: string | undefined): NoticeRow[] =>
  noticeRows.filter((row) => row.role === role && String(row.person) === person).reverse();

/** 1 is general, 2 about an order; couriers have a kind of their own for theirs. */
const categoryFor = (role: Role, order: number | undefined) => (!order ? 1 : role === 'shipper' ? 3 : 2);

function item(market: Market, { id, notice, role, person, seen }: NoticeRow): NotificationItem {
  const { title, content, time, order } = market.notices.find((one) => one.id === notice) as Notice;
  // Whoever has given a job away can't open it any more.
  const about = role === 'worker' ? ownOrder(market, String(person), String(order)) : orderById(market, String(order));
  return {
    id: notice,
    [keys[role]]: String(id),
    status_seen: seen ? '1' : '0',
    notification_category_id: categoryFor(role, order),
    banhang_id: about?.id,
    is_product: about?.kind,
    bg_status: about?.stage,
    content: title,
    noidung: content,
    time: shownTime(written(new Date(time))),
  };
}

const list =
  (role: Role, field: string, answer: (items: NotificationItem[], total: number) => object): Handler =>
  (fields, market) => {
    const rows = rowsOf(market, role, fields[field]);
    return answer(
      pageOf(rows, fields).map((row) => item(market, row)),
      rows.length,
    );
  };

const withCount = (items: NotificationItem[], count: number) => done(items, { count });
const withTotal = (notif: NotificationItem[], total: number) => done({ notif, total });

const count =
  (role: Role, field: string, total: string): Handler =>
  (fields, market) =>
    done([{ [total]: rowsOf(market, role, fields[field]).filter(({ seen }) => !seen).length }]);

const mark =
  (role: Role): Handler =>
  ({ id }, { noticeRows }) => {
    const row = noticeRows.find((one) => one.role === role && String(one.id) === id);
    if (!row) return refused();
    row.seen = true;
    return done();
  };

/** What everyone was told, each in their own copy. */
export const notices: Room = {
  scripts: {
    'NotificationList.php': list('buyer', 'nguoilienhe', withTotal),
    'NotificationListSeller.php': list('seller', 'sellerID', withCount),
    'NotificationListRepairworker.php': list('worker', 'repairworkerID', withCount),
    'NotificationListShipper.php': list('shipper', 'shipperID', withTotal),
  },
  get: {
    countNotification: count('buyer', 'nguoilienhe', 'total'),
    gCountNotificationSeller: count('seller', 'sellerID', 'soluong'),
    gCountNotificationRepairworker: count('worker', 'repairworkerID', 'soluong'),
    countNotificationShipper: count('shipper', 'shipper_id', 'total'),
    gDetailNotifById: ({ id }, market) => {
      const row = market.noticeRows.find(({ notice }) => String(notice) === id);
      return row ? done([item(market, row)]) : refused();
    },
    checkreceivedshipper: ({ banhang_id }, market) => {
      const order = orderById(market, banhang_id);
      return done(order ? [{ shipper_id: order.assigned, status: order.stage }] : []);
    },
  },
  post: {
    upseenNotif: mark('buyer'),
    uNotificationSeenSeller: mark('seller'),
    uNotificationSeenRepairworker: mark('worker'),
    upseenNotifshipper: mark('shipper'),
  },
};
