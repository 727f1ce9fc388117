import { IonButton } from '@ionic/react';
import { alertCircleOutline, chevronForward, notificationsOutline } from 'ionicons/icons';
import { useEffect } from 'react';
import { defaultProviderPicture, shopPicture } from '~/core/backend/pictures';
import { equals } from '~/core/backend/reply';
import { formatPrice } from '~/core/format/numbers';
import { AppLink } from '~/core/screen/AppLink';
import { isShown, useVisit } from '~/core/screen/frame';
import { link, open, replace } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { SalesLineChart } from '~/core/widgets/charts';
import { Icon } from '~/core/widgets/Icon';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { Picture } from '~/core/widgets/Picture';
import { defaultAvatarImage } from '~/core/widgets/pictures';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { OrderSection } from '../orders/OrderCard';
import type { OrderTabSetting } from '../orders/OrderTabs';
import type { OrderCounts } from '../orders/records';
import type { Earner } from './earner';
import { Figures } from './Figures';
import { type ProviderBar, ProviderTabBar } from './ProviderTabBar';
import { type ProviderSummary, useProviderHome } from './useProviderHome';
import './home.css';

export interface HomeTile {
  label: string;
  icon: string;
  opens: string;
  /** Without one the tile has no badge. */
  counter?: string;
  /** Its count is shown at 0 too. */
  atZero?: boolean;
}

export interface HomeSettings {
  route: string;
  /** Whose home it is, as the tab bar names them. */
  of: ProviderBar;
  earner: Exclude<Earner, 'shipper'>;
  /** Covers nothing while it loads, and says nothing about what didn't come. */
  silent?: boolean;
  back?: string | (() => void);
  /** Takes the home's place while nobody is signed in. */
  signIn: string;
  notices: string;
  /** Orders by their stage. `counts` is the script that counts them. */
  orders: { heading: string; history: string; list: string; counts: string; tiles: HomeTile[] };
  chart: { heading: string; title: string; script: string; series: 'sales' | 'services' };
  /** Of those who have a shop to show, and figures: a single worker has neither. */
  shop?: {
    func: string;
    read: (row: Record<string, string>) => ProviderSummary;
    profile: string;
    dossier: { text: string; opens: string };
    /** What the count of its goods is called, and what it says while there are none. */
    goods: string;
    noGoods: string;
    report: { heading: string; opens: string; orders: string };
  };
}

/** One tile for each list of orders. */
export const tilesOf = (tabs: readonly OrderTabSetting[], list: string): HomeTile[] =>
  tabs.map(({ tab, ...tile }) => ({ ...tile, opens: link(list, { type: tab }) }));

/** Where a shop or a repair worker begins the day. */
export function ProviderHome({ home }: { home: HomeSettings }) {
  const { route, of, back, signIn, notices, orders, chart: drawn, shop } = home;
  const { entry } = useVisit(route);
  const { id, chart, counts, summary, notices: unread } = useProviderHome(home, entry);

  useEffect(() => {
    if (entry && !id && isShown(route)) replace(signIn);
  }, [entry, id, route, signIn]);

  // A badge alone is worth no notice.
  const isIncomplete = [chart, counts, summary].some(({ missing }) => missing);
  const retry = () => {
    for (const { missing, reload } of [chart, counts, summary, unread]) if (missing) void reload();
  };
  const [order, sales, visits] = chart.data?.figures ?? [];
  const provider = summary.data;
  return (
    <Screen
      tabs
      title={<LogoTitle />}
      heading="Trang chủ"
      back={back}
      end={
        <IonButton aria-label="Thông báo" onClick={() => open(notices)}>
          <Icon slot="icon-only" icon={notificationsOutline} />
        </IonButton>
      }
      footer={<ProviderTabBar of={of} here={route} unread={unread.data} />}
    >
      {shop && <Advice shop={shop} status={provider?.status} goods={counts.data?.[shop.goods]} />}
      {shop && (
        <AppLink to={shop.profile} className="plain card row home-shop">
          <Picture
            className="home-picture"
            src={shopPicture(provider?.picture, defaultProviderPicture)}
            fallback={defaultAvatarImage}
          />
          <strong className="grow two-lines">{provider?.name}</strong>
          <Icon icon={chevronForward} className="muted" label="Hồ sơ" />
        </AppLink>
      )}
      <OrderSection title={orders.heading} end={<More text={orders.history} opens={orders.list} />}>
        <div className="strip home-tiles">
          {orders.tiles.map((tile) => (
            <Tile key={tile.label} tile={tile} count={tile.counter && counts.data?.[tile.counter]} />
          ))}
        </div>
      </OrderSection>
      {shop && (
        <OrderSection title={shop.report.heading} end={<More text="Xem thêm" opens={shop.report.opens} />}>
          <Figures
            figures={[
              [shop.report.orders, order?.count, order?.percent],
              ['Doanh số(đ)', formatPrice(sales?.count), sales?.percent],
              ['Lượt truy cập', visits?.count, visits?.percent],
            ]}
          />
        </OrderSection>
      )}
      {isIncomplete && <RetryNotice onRetry={retry} />}
      {!chart.missing && (
        <OrderSection title={drawn.heading}>
          <SalesLineChart DataLabel={chart.data?.labels} DataSales={chart.data?.values} DataTitle={drawn.title} />
        </OrderSection>
      )}
    </Screen>
  );
}

interface AdviceProps {
  shop: NonNullable<HomeSettings['shop']>;
  status: ProviderSummary['status'] | undefined;
  goods: OrderCounts[string];
}

/** What stands between a provider and the first order. */
function Advice({ shop: { dossier, noGoods }, status, goods }: AdviceProps) {
  if (equals(status, 1)) {
    return (
      <AppLink to={dossier.opens} className="plain row home-advice danger">
        <span className="grow">
          {dossier.text} <Icon icon={alertCircleOutline} />
        </span>
        <Icon icon={chevronForward} />
      </AppLink>
    );
  }
  if (!equals(status, 2) || goods === undefined || Number(goods) > 0) return null;
  return (
    <p className="row home-advice">
      <span>
        {noGoods} <Icon icon={alertCircleOutline} />
      </span>
    </p>
  );
}

/** Beside a heading: leads to all of it. */
export const More = ({ text, opens }: { text: string; opens: string }) => (
  <AppLink to={opens} className="accent order-more">
    {text}
    <Icon icon={chevronForward} />
  </AppLink>
);

interface TileProps {
  tile: HomeTile;
  count: OrderCounts[string];
}

export function Tile({ tile: { label, icon, opens, atZero }, count }: TileProps) {
  const badged = count !== undefined && count !== '' && (atZero || !equals(count, 0));
  return (
    <AppLink to={opens} className="plain home-tile">
      <span className="tab-icon">
        <Icon icon={icon} color="primary" />
        {badged && <span className="tab-badge">{count}</span>}
      </span>
      {label}
    </AppLink>
  );
}
