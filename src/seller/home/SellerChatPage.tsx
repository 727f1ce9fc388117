import { requestUrl } from '~/core/backend/client';
import { dataOf, equals } from '~/core/backend/reply';
import { link, open } from '~/core/screen/navigation';
import type { Count } from '~/marketplace/notices/count';
import { NoticeList, type NoticeSettings } from '~/marketplace/notices/NoticeList';
import { type NotificationItem, orderOf } from '~/marketplace/notices/records';
import { ProviderTabBar } from '~/marketplace/provider/ProviderTabBar';

/** The screen of an order, by its stage. */
const stages = [
  '/sellerneworderdetail',
  '/sellerwaitgetorderdetail',
  '/sellerdeliveringorderdetail',
  '/sellershippedorderdetail',
  '/sellerrefundorderdetail',
  '/sellercancelorderdetail',
];

const settings: NoticeSettings = {
  route: '/sellerchat',
  role: 'seller',
  async load(sellerID, page) {
    const fields = { sellerID, ...page };
    const reply = await requestUrl<NotificationItem[], { count: Count }>('NotificationListSeller.php', 'post', fields);
    return { items: dataOf(reply), total: reply.count };
  },
  target(notice) {
    if (equals(notice.notification_category_id, 1)) return link('/notificationdetail1', { id: notice.id });
    const order_id = orderOf(notice);
    const screen = stages[Number(notice.bg_status)];
    return order_id && screen && link(screen, { order_id });
  },
  // The only sign-in that is offered here is the buyers'.
  signedOut: (dialogs) => void dialogs.signIn('tab31', { cancelled: () => void open('/vehicleservice') }),
};

export default function SellerChatPage() {
  return (
    <NoticeList
      settings={settings}
      tabs={(unread) => <ProviderTabBar of="seller" here={settings.route} unread={unread} />}
    />
  );
}
