import type { PagedList } from '~/core/screen/usePagedList';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { PagedEnd } from '~/core/widgets/PagedEnd';
import type { ProductCard, ServiceCard } from '~/marketplace/items/records';
import { ProductTile, ServiceTile, WaitingTiles } from '~/marketplace/items/tiles';

interface Props {
  list: PagedList<ProductCard | ServiceCard>;
  /** Keep it the same from one drawing to the next. */
  onOpen: (item: ProductCard | ServiceCard) => void;
}

export const isProduct = (item: ProductCard | ServiceCard): item is ProductCard => 'title' in item;

/** Products or services, three to a row; scrolling brings more. */
export function GoodsGrid({ list, onOpen }: Props) {
  const { items, loading } = list;
  if (!items.length) return loading ? <WaitingTiles /> : <EmptyDataNotice />;
  return (
    <>
      <div className="tiles" aria-busy={loading}>
        {/* By place: the list only grows, and the backend may send an item twice. */}
        {items.map((item, index) =>
          isProduct(item) ? (
            <ProductTile key={index} item={item} onOpen={onOpen} reducedUnit="đ" />
          ) : (
            <ServiceTile key={index} item={item} onOpen={onOpen} />
          ),
        )}
      </div>
      <PagedEnd list={list} />
    </>
  );
}
