import { requestUrl } from '~/core/backend/client';
import { dataOf, equals, listOf } from '~/core/backend/reply';
import { back, link, open } from '~/core/screen/navigation';
import { ShipperHomeButton } from '~/core/widgets/badges';
import { NoticeList, type NoticeSettings } from '~/marketplace/notices/NoticeList';
import { type NotificationItem, orderOf } from '~/marketplace/notices/records';
import { Stage } from '~/marketplace/orders/records';
import { COLLEAGUES, loadTaken } from '../taken';

const here = { linknavigate: 'shippernotification' };
const header = 'Thông Báo';

const settings: NoticeSettings = {
  route: '/shippernotification',
  role: 'shipper',
  header,
  async load(shipperID, { limit }) {
    const { notif } = dataOf(
      await requestUrl<{ notif?: NotificationItem[] }>('NotificationListShipper.php', 'post', {
        shipperID,
        limit,
        offset: 0,
      }),
    );
    // Couriers are told the newest ones only.
    const items = listOf(notif);
    return { items, total: items.length };
  },
  opens: (notice) => equals(notice.notification_category_id, 3) && orderOf(notice) !== undefined,
  async target(notice, dialogs) {
    const banhang_id = orderOf(notice);
    const taken = await loadTaken(banhang_id);
    if (taken?.by === 'colleague') void dialogs.message(COLLEAGUES, header);
    if (!taken || taken.by === 'colleague') return undefined;
    const toFetch = taken.by === 'nobody' || equals(taken.status, Stage.accepted);
    return link(toFetch ? '/shipperorderdetail' : '/shipperoderdetailinfo', { banhang_id });
  },
  signedOut: (dialogs) =>
    void dialogs.signIn('shippernotification', {
      address: '/shipperregister',
      cancelled: () => void open('/shipperhome', here),
    }),
};

export default function ShipperNotificationPage() {
  return <NoticeList settings={settings} back={() => back('/shipperhome', here)} end={<ShipperHomeButton />} />;
}
