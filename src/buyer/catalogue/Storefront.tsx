import { IonSegment, IonSegmentButton } from '@ionic/react';
import { useCallback, useEffect, useState } from 'react';
import { shopPicture } from '~/core/backend/pictures';
import { equals } from '~/core/backend/reply';
import { keepPlace, link, type RouteState } from '~/core/screen/navigation';
import { useDialogs } from '~/core/screen/useDialogs';
import { usePagedList } from '~/core/screen/usePagedList';
import { usePosition } from '~/core/screen/usePosition';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK, TRY_LATER_SHORT } from '~/core/texts';
import { Picture } from '~/core/widgets/Picture';
import type { ProductCard, ServiceCard } from '~/marketplace/items/records';
import { MissingNotice } from '../detail/MissingNotice';
import { loadAllHashtags, type TypedHashtag } from '../home/api';
import { HashtagSearch } from '../home/HashtagSearch';
import { openProduct, openService } from '../openItem';
import { buyerPosition, NoPosition } from '../whereabouts';
import { type LoadGoods, loadShopPage, loadShopProducts, loadShopServices, nearby } from './api';
import { GoodsGrid, isProduct } from './GoodsGrid';
import { ShopInfo } from './ShopInfo';
import './shop.css';

const segments = { ShopInfo: 'Cửa hàng', ProductTap: 'Sản phẩm', ServiceTap: 'Dịch vụ' };
export type Segment = keyof typeof segments;

interface Props {
  shopID: string | undefined;
  /** "1" for a shop, "0" for a repair worker. */
  is_product: string | null;
  /** Begins with the cursor in the search field. */
  focused: boolean;
  segment: Segment;
  onSegment: (segment: Segment) => void;
  /** What the page was opened with. */
  state: RouteState;
}

/** One shop's page from the moment it is opened; each new start draws it anew. */
export function Storefront({ shopID, is_product, focused, segment, onSegment, state }: Props) {
  const dialogs = useDialogs();
  const position = usePosition(1, buyerPosition);
  const hashtags = useRecord({ key: 'all', load: loadAllHashtags });
  const shop = useRecord({
    key: shopID ?? null,
    load: () => loadShopPage(shopID ?? '', is_product),
    covered: true,
    failed: () => void dialogs.message(TRY_LATER_SHORT, 'Thông Báo'),
  });
  const [hashkeys, setHashkeys] = useState<{ products?: string; services?: string }>({});
  // Both load at once, and only the chosen one is drawn.
  const products = useOffer(loadShopProducts, { shopID, is_product, position, hashkey: hashkeys.products });
  const services = useOffer(loadShopServices, { shopID, is_product, position, hashkey: hashkeys.services });

  useEffect(() => {
    if (!shopID) void dialogs.message(TRY_LATER_SHORT, 'Thông Báo');
  }, [shopID, dialogs]);

  const search = ({ name, type }: TypedHashtag) => {
    const forProducts = equals(type, 0);
    setHashkeys((hashkeys) => ({ ...hashkeys, [forProducts ? 'products' : 'services']: name }));
    onSegment(forProducts ? 'ProductTap' : 'ServiceTap');
  };

  const openItem = useCallback(
    (item: ProductCard | ServiceCard) => {
      const here = { shopID, is_product };
      if (isProduct(item)) {
        const linknavigate = link('listcategoryshop1', { ...here, reset: 'true' });
        keepPlace(`/${linknavigate}`, state);
        openProduct(item.id, { linknavigate });
      } else {
        const linknavigate = link('listcategoryshop1', here);
        openService({ id: item.id, kind: item.is_cuuho }, 'unless 0 a rescue', { linknavigate });
      }
    },
    [shopID, is_product, state],
  );

  const { supplier } = shop.data ?? {};
  return (
    <>
      <div className="shop-head">
        <HashtagSearch
          items={hashtags.data ?? []}
          placeholder="Tìm kiếm trong shop"
          focused={focused}
          onPick={search}
          onClear={() => setHashkeys({ products: '', services: '' })}
        />
        <div className="row">
          <Picture className="shop-head-picture" src={shopPicture(supplier?.files)} />
          <div className="grow">
            <h2>{supplier?.tennhacungcap}</h2>
            {supplier && <p className="small">Tham gia từ {supplier.timejoin}</p>}
          </div>
        </div>
      </div>
      <IonSegment
        className="shop-segments"
        value={segment}
        onIonChange={({ detail }) => onSegment(detail.value as Segment)}
      >
        {Object.entries(segments).map(([value, label]) => (
          <IonSegmentButton key={value} value={value}>
            {label}
          </IonSegmentButton>
        ))}
      </IonSegment>
      <div hidden={segment !== 'ShopInfo'}>
        {shop.missing ? (
          <MissingNotice error={shop.error} none="Không tìm thấy cửa hàng" onRetry={shop.reload} />
        ) : (
          <ShopInfo shop={shop.data} shopID={shopID} is_product={is_product} />
        )}
      </div>
      {segment === 'ProductTap' && <GoodsGrid list={products} onOpen={openItem} />}
      {segment === 'ServiceTap' && <GoodsGrid list={services} onOpen={openItem} />}
    </>
  );
}

interface Offer extends Pick<Props, 'shopID' | 'is_product'> {
  position: ReturnType<typeof usePosition>;
  /** Narrows it to what has this hashtag. Undefined until the buyer has searched, who then waits for the answer. */
  hashkey: string | undefined;
}

function useOffer(
  load: LoadGoods<ProductCard | ServiceCard>,
  { shopID, is_product, position, hashkey: searched }: Offer,
) {
  const dialogs = useDialogs();
  const hashkey = searched ?? '';
  return usePagedList<ProductCard | ServiceCard>({
    key: shopID ? `with ${hashkey}` : null,
    size: 9,
    covered: searched !== undefined,
    load: nearby(position, (wanted) => load({ ShopID: shopID, is_product, hashkey }, wanted)),
    failed(error) {
      if (!(error instanceof NoPosition)) void dialogs.message(NETWORK, 'Thông Báo');
    },
  });
}
