import { type FunctionComponent, memo } from 'react';
import { equals } from '~/core/backend/reply';
import { keepPlace, link, type RouteState } from '~/core/screen/navigation';
import { useDialogs } from '~/core/screen/useDialogs';
import { usePagedList } from '~/core/screen/usePagedList';
import { NETWORK } from '~/core/texts';
import { PagedRows } from '~/core/widgets/PagedRows';
import { hotDealService, type ProductCard, type ServiceCard } from '~/marketplace/items/records';
import { ProductTile, ServiceTile, WaitingTiles } from '~/marketplace/items/tiles';
import { openProduct, openService } from '../openItem';
import type { FeedQuery } from './api';
import type { FeedItems, FeedSegment, HomeSettings } from './settings';

interface Props<Segment extends FeedSegment> {
  home: HomeSettings;
  segment: Segment;
  query: FeedQuery;
  shown: boolean;
}

/** One of a home's lists. All of them load at once, and only the chosen one is drawn. */
export function Feed<Segment extends FeedSegment>({ home, segment, query, shown }: Props<Segment>) {
  const dialogs = useDialogs();
  const list = usePagedList<FeedItems[Segment]>({
    // Goods for another vehicle must not stand under this one's name.
    key: `${segment} ${query.vehicle.map(({ service_id }) => service_id)}`,
    revision: query.revision,
    size: 9,
    load: async (page) => (await home.feeds[segment]?.(query, page)) ?? { items: [], total: 0 },
    failed: () => dialogs.message(NETWORK),
  });
  const Tile: FunctionComponent<TileProps<Segment>> = tiles[segment];

  if (!shown) return null;
  return (
    <PagedRows list={list} waiting={<WaitingTiles />}>
      <div className="tiles" aria-busy={list.loading}>
        {list.items.map((item, index) => (
          // By place: the list only grows, and the backend may send an item on two pages.
          <Tile key={index} item={item} home={home} />
        ))}
      </div>
    </PagedRows>
  );
}

interface TileProps<Segment extends FeedSegment> {
  item: FeedItems[Segment];
  home: HomeSettings;
}

/** What brings the user back to a segment as it is now: the page's back control, and the phone's own back button. */
function returnTo({ route }: HomeSettings, segmentName: FeedSegment): RouteState {
  keepPlace(link(route, { segmentName }));
  return { linknavigate: route.slice(1), segmentName };
}

const openFeedProduct = (home: HomeSettings, segment: FeedSegment, { id }: ProductCard) =>
  openProduct(id, returnTo(home, segment));

const openFeedService = (home: HomeSettings, segment: FeedSegment, { id }: ServiceCard, kind: unknown) =>
  openService({ id, kind }, home.services, returnTo(home, segment));

/** Each is drawn once for its item, so a new page leaves the earlier ones alone. */
const tiles: { [Segment in FeedSegment]: FunctionComponent<TileProps<Segment>> } = {
  producTab: memo(({ item, home }) => (
    <ProductTile
      item={item}
      onOpen={() => openFeedProduct(home, 'producTab', item)}
      soldOut="over the picture"
      reducedUnit={home.reducedUnit}
    />
  )),
  ServicesTab: memo(({ item, home }) => (
    <ServiceTile item={item} onOpen={() => openFeedService(home, 'ServicesTab', item, item.is_cuuho)} home />
  )),
  helpService: memo(({ item, home }) => (
    <ServiceTile item={item} onOpen={() => openFeedService(home, 'helpService', item, item.is_cuuho)} home wide />
  )),
  Hotdeal: memo(({ item, home }) =>
    equals(item.is_product, 1) ? (
      <ProductTile item={item} onOpen={() => openFeedProduct(home, 'Hotdeal', item)} soldOut="over the picture" />
    ) : (
      <ServiceTile
        item={hotDealService(item)}
        onOpen={(service) => openFeedService(home, 'Hotdeal', service, item.is_product)}
        home
      />
    ),
  ),
};
