import { requestUrl } from '~/core/backend/client';
import { dataOf } from '~/core/backend/reply';
import { link } from '~/core/screen/navigation';
import type { Count } from '~/marketplace/notices/count';
import { NoticeList, type NoticeSettings } from '~/marketplace/notices/NoticeList';
import { type NotificationItem, orderOf } from '~/marketplace/notices/records';
import { ProviderTabBar } from '~/marketplace/provider/ProviderTabBar';

/** A list of notices that opens an order on the screen of its stage. */
const settingsOf = (route: string, stages: Record<number, string>): NoticeSettings => ({
  route,
  role: 'worker',
  async load(repairworkerID, page) {
    const reply = await requestUrl<NotificationItem[], { count: Count }>('NotificationListRepairworker.php', 'post', {
      repairworkerID,
      ...page,
    });
    return { items: dataOf(reply), total: reply.count };
  },
  target(notice) {
    const order_id = orderOf(notice);
    const screen = stages[Number(notice.bg_status)];
    return order_id && screen && link(screen, { order_id });
  },
  signedOut: (dialogs) => void dialogs.message('Vui lòng đăng nhập để sử dụng chức năng này!'),
});

const company = settingsOf('/repairworkerchat', {
  0: '/repairworkerneworderdetail',
  1: '/repairworkerneworderconfirm',
  2: '/repairworkerdeliveringorderdetail',
  3: '/repairworkershippedorderdetail',
  4: '/repairworkerrefundorderdetail',
  5: '/repairworkercancelorderdetail',
});

const person = settingsOf('/repairworkerchatperson', {
  1: '/repairworkerneworderdetailperson',
  2: '/repairworkerdeliveringorderdetailperson',
  3: '/repairworkershippedorderdetailperson',
  5: '/repairworkercancelorderdetailperson',
});

export const RepairworkerChatPage = () => (
  <NoticeList
    settings={company}
    tabs={(unread) => <ProviderTabBar of="company" here={company.route} unread={unread} />}
  />
);

export const RepairworkerChatPersonPage = () => (
  <NoticeList settings={person} tabs={(unread) => <ProviderTabBar of="person" here={person.route} unread={unread} />} />
);
