/*
 * Shows a buyer's notices as a list and one of them in full. The list page leaves the work to
 * `NoticeList`, which gets the request, the target of a notice and the answer to a missing sign-in
 * from `settings`. The detail page takes the id from its address and loads that notice itself.
 */
import { requestUrl } from '~/core/backend/client';
import { dataOf, equals, listOf } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { link, open, returnAddress } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK_CALM } from '~/core/texts';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { StoredHtml } from '~/core/widgets/StoredHtml';
import { NoticeList, type NoticeSettings } from '~/marketplace/notices/NoticeList';
import { loadNotice, type NotificationItem, orderOf, wholeNotice } from '~/marketplace/notices/records';
import '~/marketplace/notices/notices.css';
import { BuyerTabBar } from '../BuyerTabBar';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';

const LIST = '/tab31';
const DETAIL = '/notificationdetail1';

const settings: NoticeSettings = {
  route: LIST,
  role: 'buyer',
  header: 'Thông Báo',
  // `page` is spread into the request beside the buyer's id. A reply without `notif` goes through
  // `listOf`, while `total` is handed on as it came, number or string.
  async load(nguoilienhe, page) {
    const { notif, total } = dataOf(
      await requestUrl<{ notif?: NotificationItem[]; total: number | string }>('NotificationList.php', 'post', {
        nguoilienhe,
        ...page,
      }),
    );
    return { items: listOf(notif), total };
  },
  // What `wholeNotice` gives comes first; the order counts only if that is null or undefined. An
  // `is_product` of 1 or "1" leads to the goods page, anything else, such as 2, to the service
  // page. Without an order id the result is that empty value, not an address.
  target(notice) {
    const order_id = orderOf(notice);
    const path = equals(notice.is_product, 1) ? '/waitconfirmorderdetail1' : '/waitconfirmorderdetailservice';
    return wholeNotice(notice) ?? (order_id && link(path, { order_id }));
  },
  signedOut: (dialogs) => void dialogs.signIn('tab31', { cancelled: () => void open('/vehicleservice') }),
};

export function Tab31Page() {
  const { entry } = useVisit(LIST);
  const cart = useCartCount(entry);
  return (
    <NoticeList
      settings={settings}
      end={<CartButton count={cart.count} from="tab31" />}
      tabs={<BuyerTabBar here={LIST} notices={0} />}
    />
  );
}

/** One notice, whole; shops read theirs here, too. */
export function NotificationDetail1Page() {
  const visit = useVisit(DETAIL);
  const { entry, query, state } = visit;
  const { id = '' } = query;
  const dialogs = useDialogs();
  const cart = useCartCount(entry);
  const {
    data: notice,
    missing,
    reload,
  } = useRecord({
    key: entry ? id : null,
    revision: entry,
    load: () => loadNotice(id),
    // The message comes in addition to the retry notice, which is drawn from `missing`.
    failed: () => void dialogs.message(NETWORK_CALM, 'Thông Báo'),
    covered: true,
  });
  // `content` is written as plain text, whereas `noidung` holds markup and needs `StoredHtml`.
  return (
    <Screen
      title="Chi tiết thông báo"
      back={returnAddress(state.linknavigate, LIST)}
      end={<CartButton count={cart.count} from={visit.name} />}
    >
      {missing && <RetryNotice onRetry={reload} />}
      {notice && (
        <article className="card">
          <h2>{notice.content}</h2>
          <StoredHtml html={notice.noidung} />
        </article>
      )}
    </Screen>
  );
}
