import { type ComponentProps, type ComponentType, useCallback } from 'react';
import type { Position } from '~/core/device/position';
import { usePagedList } from '~/core/screen/usePagedList';
import { PagedEnd } from '~/core/widgets/PagedEnd';
import type { ProductCard } from '~/marketplace/items/records';
import { ProductTile } from '~/marketplace/items/tiles';
import { activeVehicle } from '~/marketplace/vehicles/vehicles';
import { openProduct } from '../openItem';
import { loadOtherProducts } from './api';
import '~/marketplace/detail/detail.css';

export type OtherCard = ComponentType<Pick<ComponentProps<typeof ProductTile>, 'item' | 'onOpen'>>;

interface Props {
  heading: string;
  /** The product or service that the page shows. */
  id: string;
  /** The page itself, to return to: "productdetail2?id=5". */
  from: string;
  entry: number;
  /** How many to a page. */
  size: number;
  /** Where the buyer is, for a page that tells the backend. */
  position?: () => Promise<Position | undefined>;
  /** Draws one; keep it the same from one drawing to the next. */
  card?: OtherCard;
}

/** Other products for the buyer's vehicle, which grow in number with scrolling. Without a vehicle there are none. */
export function OtherProducts({ heading, id, from, entry, size, position, card: Card = ProductTile }: Props) {
  const vehicle = activeVehicle();
  const list = usePagedList({
    key: vehicle ? `${id} ${JSON.stringify(vehicle)}` : null,
    revision: entry,
    size,
    load: async (page) => loadOtherProducts({ id, vehicle: vehicle ?? [], position: await position?.(), ...page }),
  });
  const open = useCallback((item: ProductCard) => openProduct(item.id, { linknavigate: from }), [from]);
  if (!list.items.length) return null;
  return (
    <section>
      <h2 className="others-heading">{heading}</h2>
      <div className="tiles">
        {/* By place: the list only grows, and the backend may send an item twice. */}
        {list.items.map((item, index) => (
          <Card key={index} item={item} onOpen={open} />
        ))}
      </div>
      <PagedEnd list={list} />
    </section>
  );
}
