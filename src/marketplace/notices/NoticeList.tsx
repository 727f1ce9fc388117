import { megaphoneOutline, notificationsOutline } from 'ionicons/icons';
import { type ReactNode, useCallback, useEffect } from 'react';
import { logFailure } from '~/core/backend/http';
import { equals, Refused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { open } from '~/core/screen/navigation';
import { Rows } from '~/core/screen/Rows';
import { Screen } from '~/core/screen/Screen';
import { type Role, useSignedInId } from '~/core/screen/session';
import { type Dialogs, useDialogs } from '~/core/screen/useDialogs';
import { type Page, usePagedList } from '~/core/screen/usePagedList';
import { useWork } from '~/core/screen/useWork';
import { NETWORK_CALM } from '~/core/texts';
import { Icon } from '~/core/widgets/Icon';
import { PagedRows } from '~/core/widgets/PagedRows';
import { orderNoticeIcon } from '~/core/widgets/pictures';
import { StoredHtml } from '~/core/widgets/StoredHtml';
import { NoticeCard } from './NoticeCard';
import { copyOf, isNew, isSeen, markSeen, type NotificationItem } from './records';

export interface NoticeSettings {
  route: string;
  role: Role;
  load: (account: string, page: { limit: number; offset: number }) => Promise<Page<NotificationItem>>;
  /** Which notices a tap does anything with; all, unless told. */
  opens?: (notice: NotificationItem) => boolean;
  /** The address of what a notice is about; undefined when there is nothing to open. */
  target: (notice: NotificationItem, dialogs: Dialogs) => string | undefined | Promise<string | undefined>;
  /** Asks whoever isn't signed in to do so. */
  signedOut: (dialogs: Dialogs) => void;
  /** Messages are headed so. */
  header?: string;
  /** Can be used while it loads. */
  uncovered?: boolean;
}

interface Props {
  settings: NoticeSettings;
  back?: () => void;
  end?: ReactNode;
  /** The role's tab bar. */
  tabs?: ReactNode;
  /** Hears of the end of each request for a page, whatever came of it. */
  onPage?: () => void;
}

const SIZE = 10;
const all = () => true;

/** What someone was told, newest first. */
export function NoticeList({ settings, back, end, tabs, onPage }: Props) {
  const { route, role, load, opens = all, target, signedOut, header, uncovered = false } = settings;
  const { entry } = useVisit(route);
  const account = useSignedInId(role);
  const dialogs = useDialogs();
  const work = useWork();

  const list = usePagedList({
    key: entry ? account : null,
    revision: entry,
    size: SIZE,
    browsed: false,
    covered: !uncovered,
    async load(page) {
      try {
        return await load(account ?? '', page);
      } catch (error) {
        // Refused from the start, there is nothing to read; refused later, the page is asked for again.
        if (page.offset > 0 || !(error instanceof Refused)) throw error;
        return { items: [], total: 0 };
      } finally {
        onPage?.();
      }
    },
    idOf: (notice) => copyOf(role, notice),
    failed: (error) => void (error instanceof Refused || dialogs.message(NETWORK_CALM, header)),
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once at each entry
  useEffect(() => {
    if (entry && !account) signedOut(dialogs);
  }, [entry, account]);

  const read = useCallback(
    (notice: NotificationItem) =>
      work.run(async (isHere) => {
        try {
          if (!isSeen(notice)) await markSeen(role, notice);
        } catch (error) {
          return logFailure('Notice not marked', error);
        }
        try {
          const address = await target(notice, dialogs);
          if (address && isHere()) await open(address, { linknavigate: route.slice(1) });
        } catch {
          void dialogs.message(NETWORK_CALM, header);
        }
      }),
    [role, route, target, header, work, dialogs],
  );
  const draw = useCallback(
    (notice: NotificationItem) => (
      <NoticeRow role={role} notice={notice} onOpen={opens(notice) ? () => read(notice) : undefined} />
    ),
    [role, opens, read],
  );

  return (
    <Screen title="Thông báo" back={back} end={end} tabs={Boolean(tabs)} footer={tabs}>
      <PagedRows
        list={list}
        waiting={uncovered && <p className="muted empty-notice">Đang tải...</p>}
        empty="Chưa có thông báo"
      >
        <Rows items={list.items} keyOf={(notice) => copyOf(role, notice)} draw={draw} />
      </PagedRows>
    </Screen>
  );
}

interface RowProps {
  role: Role;
  notice: NotificationItem;
  /** Without it the row can't be tapped. */
  onOpen: (() => void) | undefined;
}

const NoticeRow = ({ role, notice, onOpen }: RowProps) => (
  <NoticeCard
    mark={<CategoryMark role={role} category={notice.notification_category_id} />}
    title={notice.content}
    time={notice.time}
    isNew={isNew(role, notice)}
    onOpen={onOpen}
  >
    <StoredHtml html={notice.noidung} />
  </NoticeCard>
);

/** Couriers have marks of their own: only one kind of theirs stands back. */
function CategoryMark({ role, category }: { role: Role; category: number | string }) {
  const is = (...kinds: number[]) => kinds.some((kind) => equals(category, kind));
  const bell = (color: string) => <Icon icon={notificationsOutline} color={color} />;
  if (role === 'shipper') return bell(is(5) ? 'medium' : 'primary');
  if (is(2)) return <img src={orderNoticeIcon} alt="" width="45" height="20" />;
  if (is(3, 5)) return bell('primary');
  if (is(4, 6)) return bell('medium');
  return <Icon icon={megaphoneOutline} color="danger" />;
}
