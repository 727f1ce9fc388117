import { get, post } from '~/core/backend/client';
import { equals, type Id, isSet, Refused, rowsOf } from '~/core/backend/reply';
import { link } from '~/core/screen/navigation';
import type { Role } from '~/core/screen/session';

/** One notice in someone's list. Numbers may arrive as text. */
export interface NotificationItem {
  /** Of the notice itself, which several people may have. */
  id: Id;
  /** This person's copy: the role decides the key. */
  notifcation_user_id?: Id;
  notifcation_seller_id?: Id;
  notifcation_repairworker_id?: Id;
  notifcation_ship_id?: Id;
  /** 1 once it has been looked at. */
  status_seen?: Id;
  /** 1 general, 2 about an order, 3 and more of other kinds. */
  notification_category_id: Id;
  /** The order that it is about, where there is one. */
  banhang_id?: Id;
  /** What was ordered, and how far that is now. */
  is_product?: Id;
  bg_status?: Id;
  /** The title. */
  content: string;
  /** HTML. */
  noidung: string;
  /** As shown. */
  time: string;
}

/** How each role says that a copy has been looked at. */
const seen: Record<Role, { func: string; key: keyof NotificationItem }> = {
  buyer: { func: 'upseenNotif', key: 'notifcation_user_id' },
  seller: { func: 'uNotificationSeenSeller', key: 'notifcation_seller_id' },
  worker: { func: 'uNotificationSeenRepairworker', key: 'notifcation_repairworker_id' },
  shipper: { func: 'upseenNotifshipper', key: 'notifcation_ship_id' },
};

export const isSeen = ({ status_seen }: NotificationItem): boolean => equals(status_seen, 1);

/** Whether a copy stands out in the list. Of shops' and repair workers', those that are said to be unread do. */
export const isNew = (role: Role, notice: NotificationItem): boolean =>
  role === 'seller' || role === 'worker' ? equals(notice.status_seen, 0) : !isSeen(notice);

/** The id of this person's copy. */
export const copyOf = (role: Role, notice: NotificationItem) => notice[seen[role].key];

/** Rejects when nothing is heard; a refusal counts as an answer. */
export const markSeen = (role: Role, notice: NotificationItem) =>
  post({ func: seen[role].func, id: copyOf(role, notice) });

/** The order that a notice is about; undefined when it is about none. */
export const orderOf = ({ banhang_id }: NotificationItem): string | undefined =>
  isSet(banhang_id) ? String(banhang_id) : undefined;

/** Where buyers and shops read a general notice whole; undefined for one of another kind. */
export const wholeNotice = ({ id, notification_category_id }: NotificationItem): string | undefined =>
  equals(notification_category_id, 1) ? link('/notificationdetail1', { id }) : undefined;

export async function loadNotice(id: string): Promise<NotificationItem> {
  const [notice] = rowsOf(await get<NotificationItem[]>({ func: 'gDetailNotifById', id }));
  if (!notice) throw new Refused({});
  return notice;
}
