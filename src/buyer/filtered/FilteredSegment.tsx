import { memo } from 'react';
import { uploaded } from '~/core/backend/pictures';
import { Refused } from '~/core/backend/reply';
import { discounted, formatPrice, shortCount, wholeNumber } from '~/core/format/numbers';
import { useDialogs } from '~/core/screen/useDialogs';
import { usePagedList } from '~/core/screen/usePagedList';
import { NETWORK, SYSTEM_FAILED } from '~/core/texts';
import { ProductLabelTag, StockOutBadge } from '~/core/widgets/badges';
import { PagedRows } from '~/core/widgets/PagedRows';
import { isSoldOut } from '~/marketplace/items/records';
import { Tile, WaitingTiles } from '~/marketplace/items/tiles';
import type { FilterEntry } from '~/marketplace/vehicles/vehicles';
import { type LabelledCard, loadFiltered } from './api';
import type { Segment } from './lists';

interface Props {
  segment: Segment;
  /** Undefined while nobody knows it: then nothing is asked. */
  filter: FilterEntry[] | undefined;
  revision: number | undefined;
  shown: boolean;
  /** What it says when it is empty. */
  empty?: string;
  header: string;
  onOpen: (item: LabelledCard) => void;
}

/** One list of a screen. All of them load at once, and only the chosen one is drawn. */
export function FilteredSegment({ segment, filter, revision, shown, empty, header, onOpen }: Props) {
  const dialogs = useDialogs();
  const list = usePagedList<LabelledCard>({
    // Goods for another vehicle must not stand under this one's name.
    key: filter ? JSON.stringify(filter) : null,
    revision,
    size: 8,
    load: (page) => loadFiltered(segment, filter ?? [], page),
    failed: (error) => void dialogs.message(error instanceof Refused ? SYSTEM_FAILED : NETWORK, header),
  });
  if (!shown) return null;
  if (!filter) return <WaitingTiles two />;
  return (
    <PagedRows list={list} waiting={<WaitingTiles two />} empty={empty}>
      <div className="tiles two" aria-busy={list.loading}>
        {list.items.map((item, index) => (
          // By place: the list only grows, and the backend may send an item on two pages.
          <LabelledTile key={index} item={item} segment={segment} onOpen={onOpen} />
        ))}
      </div>
    </PagedRows>
  );
}

interface TileProps extends Pick<Props, 'segment' | 'onOpen'> {
  item: LabelledCard;
}

const LabelledTile = memo(({ item, segment: { oldPrice, reducedUnit, tag }, onOpen }: TileProps) => {
  const { price, discount } = item;
  const full = `${formatPrice(price)} đ`;
  const reduced = wholeNumber(discount) > 0;
  const label = tag?.(item);
  return (
    <Tile
      onOpen={() => onOpen(item)}
      picture={uploaded(item.imageCourse)}
      over={
        <>
          {isSoldOut(item) && <StockOutBadge />}
          {label && <ProductLabelTag {...label} />}
        </>
      }
      name={item.title}
      oldPrice={reduced && oldPrice ? full : undefined}
      price={reduced ? formatPrice(discounted(price, discount)) + reducedUnit : full}
      stock={isSoldOut(item) ? 'Hết hàng' : 'Còn hàng'}
      count={`Đã bán ${shortCount(item.daban)}`}
      star={item.star}
      kilomet={false}
    />
  );
});
