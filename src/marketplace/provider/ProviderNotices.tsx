import { useState } from 'react';
import { rowsOf } from '~/core/backend/reply';
import { link } from '~/core/screen/navigation';
import { type Count, unread, useCount } from '../notices/count';
import { NoticeList, type NoticeSettings } from '../notices/NoticeList';
import { type NotificationItem, orderOf } from '../notices/records';
import type { OrderStage } from '../orders/records';
import { askFor } from './earner';
import { type ProviderBar, ProviderTabBar } from './ProviderTabBar';

interface Notices extends Pick<NoticeSettings, 'route' | 'signedOut'> {
  role: 'seller' | 'worker';
  script: string;
  /** The screen of an order, by its stage. */
  stages: Partial<Record<OrderStage, string>>;
  /** Where a notice is read that isn't about an order. */
  general?: (notice: NotificationItem) => string | undefined;
}

export const providerNotices = ({ script, stages, general, ...own }: Notices): NoticeSettings => ({
  ...own,
  uncovered: true,
  async load(account, page) {
    const reply = await askFor<NotificationItem[], { count: Count }>(script, own.role, account, { ...page });
    return { items: rowsOf(reply), total: reply.count };
  },
  target(notice) {
    const order_id = orderOf(notice);
    const screen = stages[Number(notice.bg_status) as OrderStage];
    return general?.(notice) ?? (order_id && screen && link(screen, { order_id }));
  },
});

/** What those who sell and repair were told. */
export function ProviderNotices({ settings, of }: { settings: NoticeSettings; of: ProviderBar }) {
  const [pages, setPages] = useState(0);
  // Counted anew after each page.
  const { count } = useCount(unread[settings.role], pages);
  return (
    <NoticeList
      settings={settings}
      tabs={<ProviderTabBar of={of} here={settings.route} unread={count} />}
      onPage={() => setPages((pages) => pages + 1)}
    />
  );
}
