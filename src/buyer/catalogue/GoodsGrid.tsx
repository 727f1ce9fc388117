import type { PagedList } from '~/core/screen/usePagedList';
import { PagedRows } from '~/core/widgets/PagedRows';
import type { ProductCard, ServiceCard } from '~/marketplace/items/records';
import { ProductTile, ServiceTile, WaitingTiles } from '~/marketplace/items/tiles';
import { NoPosition, NoPositionNotice } from '../whereabouts';

interface Props {
  list: PagedList<ProductCard | ServiceCard>;
  /** Keep it the same from one drawing to the next. */
  onOpen: (item: ProductCard | ServiceCard) => void;
}

export const isProduct = (item: ProductCard | ServiceCard): item is ProductCard =>
  (item as ProductCard).title !== undefined;

/** Products or services, three to a row; scrolling brings more. */
export function GoodsGrid({ list, onOpen }: Props) {
  if (list.missing && list.error instanceof NoPosition) return <NoPositionNotice />;
  return (
    <PagedRows list={list} waiting={<WaitingTiles />}>
      <div className="tiles" aria-busy={list.loading}>
        {/* By place: the list only grows, and the backend may send an item twice. */}
        {list.items.map((item, index) =>
          isProduct(item) ? (
            <ProductTile key={index} item={item} onOpen={onOpen} reducedUnit="đ" />
          ) : (
            <ServiceTile key={index} item={item} onOpen={onOpen} />
          ),
        )}
      </div>
    </PagedRows>
  );
}
