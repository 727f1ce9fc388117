import { IonIcon } from '@ionic/react';
import { megaphoneOutline, notificationsOutline, timeOutline } from 'ionicons/icons';
import { type ReactNode, useEffect } from 'react';
import { logFailure } from '~/core/backend/http';
import { equals, Refused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { type Role, useSignedInId } from '~/core/screen/session';
import { type Dialogs, useDialogs } from '~/core/screen/useDialogs';
import { type Page, usePagedList } from '~/core/screen/usePagedList';
import { useWork } from '~/core/screen/useWork';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { PagedEnd } from '~/core/widgets/PagedEnd';
import { orderNoticeIcon } from '~/core/widgets/pictures';
import { NO_CONNECTION, RetryNotice } from '~/core/widgets/RetryNotice';
import { StoredHtml } from '~/core/widgets/StoredHtml';
import { type Count, unread, useCount } from './count';
import { isSeen, markSeen, type NotificationItem } from './records';
import './notices.css';

export interface NoticeSettings {
  route: string;
  role: Role;
  load: (account: string, page: { limit: number; offset: number }) => Promise<Page<NotificationItem>>;
  /** The address of what a notice is about; undefined when there is nothing to open. */
  target: (notice: NotificationItem) => string | undefined | Promise<string | undefined>;
  /** Asks who isn't signed in to do so. */
  signedOut: (dialogs: Dialogs) => void;
  /** Messages are headed so. */
  header?: string;
}

interface Props {
  settings: NoticeSettings;
  back?: () => void;
  end?: ReactNode;
  /** The role's tab bar. */
  tabs?: (unread: Count | undefined) => ReactNode;
}

const SIZE = 10;

/** What someone was told, newest first. */
export function NoticeList({ settings, back, end, tabs }: Props) {
  const { route, role, load, target, signedOut, header } = settings;
  const { entry } = useVisit(route);
  const account = useSignedInId(role);
  const dialogs = useDialogs();
  const work = useWork();

  const list = usePagedList({
    key: entry ? account : null,
    revision: entry,
    size: SIZE,
    covered: true,
    load: (page) => load(account ?? '', page),
    failed: (error) => void (error instanceof Refused || dialogs.message(NO_CONNECTION, header)),
  });
  // Each page is a reason to count anew.
  const { count } = useCount(unread[role], entry && `${entry} ${list.items.length}`);

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once at each entry
  useEffect(() => {
    if (entry && !account) signedOut(dialogs);
  }, [entry, account]);

  const read = (notice: NotificationItem) =>
    work.run(async (isHere) => {
      try {
        if (!isSeen(notice)) await markSeen(role, notice);
      } catch (error) {
        return logFailure('Notice not marked', error);
      }
      try {
        const address = await target(notice);
        if (address && isHere()) await open(address, { linknavigate: route.slice(1) });
      } catch (error) {
        void dialogs.message(error instanceof Refused && error.message ? error.message : NO_CONNECTION, header);
      }
    });

  return (
    <Screen title="Thông báo" back={back} end={end} tabs={Boolean(tabs)} footer={tabs?.(count)}>
      {list.missing && <RetryNotice onRetry={list.reload} />}
      {!list.missing && !list.loading && !list.items.length && <EmptyDataNotice text="Chưa có thông báo" />}
      {list.items.map((notice) => (
        <NoticeRow key={`${notice.id} ${notice.time}`} notice={notice} onOpen={() => read(notice)} />
      ))}
      <PagedEnd list={list} />
    </Screen>
  );
}

function NoticeRow({ notice, onOpen }: { notice: NotificationItem; onOpen: () => void }) {
  const { notification_category_id: category, content, noidung, time } = notice;
  return (
    <article className={`card notice ${isSeen(notice) ? '' : 'notice-new'}`}>
      <span className="notice-mark">
        <CategoryMark category={category} />
      </span>
      <div className="grow">
        <button type="button" className="plain strong notice-title" onClick={onOpen}>
          {content}
          {!isSeen(notice) && <span className="unseen">, chưa xem</span>}
        </button>
        <div className="small muted">
          <StoredHtml html={noidung} />
        </div>
        <p className="small muted">
          <IonIcon icon={timeOutline} aria-hidden="true" /> {time}
        </p>
      </div>
    </article>
  );
}

function CategoryMark({ category }: { category: number | string }) {
  const is = (...kinds: number[]) => kinds.some((kind) => equals(category, kind));
  if (is(2)) return <img src={orderNoticeIcon} alt="" width="45" height="20" />;
  if (is(3, 5)) return <IonIcon icon={notificationsOutline} color="primary" aria-hidden="true" />;
  if (is(4, 6)) return <IonIcon icon={notificationsOutline} color="medium" aria-hidden="true" />;
  return <IonIcon icon={megaphoneOutline} color="danger" aria-hidden="true" />;
}
