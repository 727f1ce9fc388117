import { get, requestUrl } from '~/core/backend/client';
import { dataOf, equals } from '~/core/backend/reply';
import { back, link, open } from '~/core/screen/navigation';
import { signedInId } from '~/core/screen/session';
import { ShipperHomeButton } from '~/core/widgets/badges';
import { NoticeList, type NoticeSettings } from '~/marketplace/notices/NoticeList';
import { type NotificationItem, orderOf } from '~/marketplace/notices/records';

const here = { linknavigate: 'shippernotification' };
const header = 'Thông Báo';

/** Who has an order, and how far it is. */
interface Taken {
  shipper_id: number | string;
  status: number | string;
}

const settings: NoticeSettings = {
  route: '/shippernotification',
  role: 'shipper',
  header,
  async load(shipperID, { limit }) {
    const { notif } = dataOf(
      await requestUrl<{ notif: NotificationItem[] }>('NotificationListShipper.php', 'post', {
        ...{ shipperID, limit, offset: 0 },
      }),
    );
    // Couriers are told the newest ones only.
    return { items: notif, total: notif.length };
  },
  opens: (notice) => equals(notice.notification_category_id, 3) && orderOf(notice) !== undefined,
  async target(notice, dialogs) {
    const banhang_id = orderOf(notice);
    const [order] = dataOf(await get<Taken[]>({ func: 'checkreceivedshipper', banhang_id }));
    if (!order) return undefined;
    const free = equals(order.shipper_id, 0);
    if (!free && !equals(order.shipper_id, signedInId('shipper') ?? '')) {
      void dialogs.message('Không tìm thấy đơn hàng. Vui lòng thử lại sau!', header);
      return undefined;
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
