import { IonSegment, IonSegmentButton, IonToolbar } from '@ionic/react';
import { useState } from 'react';
import { requestUrl } from '~/core/backend/client';
import { equals, rowsOf, unlessRefused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { goBack, link, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useRecord } from '~/core/screen/useRecord';
import { CartBadge } from '~/core/widgets/badges';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { isSoldOut, type ProductCard } from '~/marketplace/items/records';
import { WaitingTiles } from '~/marketplace/items/tiles';
import { loadPartTypes, type PartType } from '~/marketplace/vehicles/catalogue';
import { useCartCount } from '../counts';
import { RatedTile } from '../RatedTile';
import './shop.css';

/** All products of a category, whatever the vehicle. */
const loadCategory = async (service_id: PartType['id']): Promise<ProductCard[]> =>
  rowsOf(await requestUrl<ProductCard[]>('ListProducts.php', 'post', { status: 0, service_id }));

const openCard = ({ id }: ProductCard) => void open(link('/productdetail1', { id }));

/** The parts of one category after the other. What was loaded stays for the next visit. */
export function ListProduct1Page() {
  const { entry } = useVisit('/listproduct1');
  const visited = entry > 0;
  const cart = useCartCount(Number(visited));
  const types = useRecord({
    key: visited ? 'all' : null,
    load: () => unlessRefused(loadPartTypes(), []),
    covered: true,
  });
  const [chosen, setChosen] = useState<PartType['id']>();
  const category = chosen ?? types.data?.[0]?.id;
  const products = useRecord({
    key: category ?? null,
    load: () => unlessRefused(loadCategory(category ?? ''), []),
    covered: true,
  });

  return (
    <Screen
      title="Danh mục sản phẩm"
      back={goBack}
      end={<CartBadge Numcart={cart.count} />}
      header={
        <IonToolbar>
          <IonSegment
            scrollable
            className="category-names"
            value={category === undefined ? undefined : String(category)}
          >
            {types.data?.map(({ id, name }) => (
              <IonSegmentButton
                key={id}
                value={String(id)}
                // Choosing the one in view asks for it again.
                onClick={() => (equals(id, category ?? '') ? products.reload() : setChosen(id))}
              >
                {name}
              </IonSegmentButton>
            ))}
          </IonSegment>
        </IonToolbar>
      }
    >
      {types.missing || products.missing ? (
        <RetryNotice onRetry={types.missing ? types.reload : products.reload} />
      ) : products.data?.length ? (
        <div className="tiles two">
          {products.data.map((item) => (
            <RatedTile
              key={item.id}
              item={item}
              onOpen={isSoldOut(item) ? undefined : openCard}
              unit="đồng"
              soldLabel=""
              reduction="picture"
            />
          ))}
        </div>
      ) : types.loading || products.loading ? (
        <WaitingTiles two />
      ) : (
        <EmptyDataNotice text="Không tìm thấy sản phẩm" />
      )}
    </Screen>
  );
}
