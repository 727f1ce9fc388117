import { Refused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { link, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK, SYSTEM_FAILED } from '~/core/texts';
import { Carousel } from '~/core/widgets/Carousel';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import type { ProductCard } from '~/marketplace/items/records';
import { WaitingTiles } from '~/marketplace/items/tiles';
import { FeedSection } from '../home/FeedSection';
import { RatedTile } from '../RatedTile';
import { loadServiceItemFeed, type ServiceItemFeed } from './api';
import { FilterRows } from './FilterRows';
import { ListsHeader } from './ListsHeader';
import { useFilterChoice } from './useFilterChoice';
import { useSavedFilter } from './useSavedFilter';
import './filtered.css';

const openCard = ({ id }: ProductCard) => void open(link('/productdetail2', { id }));

/** A home that shows some of what there is for one vehicle, below the vehicle itself. */
export function VehicleService2Page() {
  const { entry } = useVisit('/vehicleservice2');
  const dialogs = useDialogs();
  const filter = useSavedFilter(entry);
  const choice = useFilterChoice(entry, filter.applied?.entries);
  const { entries, revision } = filter.applied ?? {};
  const feed = useRecord({
    // Goods for another vehicle must not stand under this one's name.
    key: entries ? JSON.stringify(entries) : null,
    revision,
    load: () => loadServiceItemFeed(entries ?? []),
    failed: (error) => void dialogs.message(error instanceof Refused ? SYSTEM_FAILED : NETWORK),
  });
  const types = choice.vehicle.options[1].options.slice(0, 3);

  return (
    <Screen tabs heading="Trang chủ" header={<ListsHeader back="/selectvehicletype1" entry={entry} />}>
      <section className="card filtered-rows" aria-label="Bộ lọc">
        <FilterRows
          choice={choice}
          placeholders={[types.map(({ name }, at) => name + (at < 2 ? ', ' : '...')).join(''), 'Hãng sản xuất...']}
          action="Lọc"
          onApply={filter.apply}
        />
      </section>
      {feed.data ? (
        <Goods feed={feed.data} />
      ) : feed.missing || filter.missing ? (
        <RetryNotice onRetry={feed.missing ? feed.reload : filter.reload} />
      ) : (
        <WaitingTiles two />
      )}
    </Screen>
  );
}

const Goods = ({ feed: { productRand, productSelling, productendow } }: { feed: ServiceItemFeed }) => (
  <>
    {productRand.length ? (
      <div className="tiles two">
        {productRand.map((item) => (
          <RatedTile key={item.id} item={item} onOpen={openCard} reduction="picture" />
        ))}
      </div>
    ) : (
      <EmptyDataNotice text="Không tìm thấy phụ tùng" />
    )}
    {productSelling.length > 0 && (
      <FeedSection title="Sản phẩm bán chạy">
        <div className="tiles">
          {productSelling.map((item) => (
            <RatedTile key={item.id} item={item} onOpen={openCard} wide unit="đồng" reduction="words" />
          ))}
        </div>
      </FeedSection>
    )}
    {productendow.length > 0 && (
      <FeedSection title="Ưu đãi dành cho bạn">
        <Carousel label="Ưu đãi dành cho bạn" width="86%">
          {productendow.map((item) => (
            <RatedTile key={item.id} item={item} onOpen={openCard} wide />
          ))}
        </Carousel>
      </FeedSection>
    )}
  </>
);
