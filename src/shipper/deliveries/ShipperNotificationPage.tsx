import { get, requestUrl } from '~/core/backend/client';
import { dataOf, equals, Refused } from '~/core/backend/reply';
import { back, link, open } from '~/core/screen/navigation';
import { signedInId } from '~/core/screen/session';
import { ShipperHomeButton } from '~/core/widgets/badges';
import { NoticeList, type NoticeSettings } from '~/marketplace/notices/NoticeList';
import { type NotificationItem, orderOf } from '~/marketplace/notices/records';

const here = { linknavigate: 'shippernotification' };

/** Who has an order, and how far it is. */
interface Taken {
  shipper_id: number | string;
  status: number | string;
}

const settings: NoticeSettings = {
  route: '/shippernotification',
  role: 'shipper',
  header: 'Thông Báo',
  async load(shipperID, { limit }) {
    const { notif } = dataOf(
      await requestUrl<{ notif: NotificationItem[] }>('NotificationListShipper.php', 'post', {
        ...{ shipperID, limit, offset: 0 },
      }),
    );
    // Couriers are told the newest ones only.
    return { items: notif, total: notif.length };
  },
  async target(notice) {
    const banhang_id = orderOf(notice);
    if (!banhang_id || !equals(notice.notification_category_id, 3)) return undefined;
    const [order] = dataOf(await get<Taken[]>({ func: 'checkreceivedshipper', banhang_id }));
    if (!order) return undefined;
    const free = equals(order.shipper_id, 0);
    if (!free && !equals(order.shipper_id, signedInId('shipper') ?? '')) {
      throw new Refused({ message: 'Không tìm thấy đơn hàng. Vui lòng thử lại sau!' });
    }
    return link(free || equals(order.status, 1) ? '/shipperorderdetail' : '/shipperoderdetailinfo', { banhang_id });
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
