import { bagHandleOutline, heart, heartOutline } from 'ionicons/icons';
import { isSet } from '~/core/backend/reply';
import { link, open } from '~/core/screen/navigation';
import { signedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { Icon } from '~/core/widgets/Icon';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { isSoldOut, type ProductCard } from '~/marketplace/items/records';
import { WaitingTiles } from '~/marketplace/items/tiles';
import { BoughtTogether } from '../BoughtTogether';
import { markFavourite } from '../product/api';
import { RatedTile } from '../RatedTile';
import { type FavouriteCard, loadNewProducts } from './api';
import { FeedSection } from './FeedSection';
import oilCanImage from './oil-can.svg';

const openCard = ({ id }: ProductCard) => void open(link('/productdetail1', { id }));
const openerOf = (item: ProductCard) => (isSoldOut(item) ? undefined : openCard);

/** The newest products and the bestsellers, which the buyer can mark. */
export function NewProducts({ entry }: { entry: number }) {
  const dialogs = useDialogs();
  const work = useWork();
  const { data, missing, reload } = useRecord({
    key: entry ? (signedInId('buyer') ?? 'visitor') : null,
    revision: entry,
    load: loadNewProducts,
    covered: 'first',
  });

  const toggle = ({ id, favourite }: FavouriteCard) =>
    work.run(async () => {
      const buyer = signedInId('buyer');
      if (!buyer) return void dialogs.message('Bạn chưa đăng nhập.', 'Thông Báo');
      // What couldn't be done shows itself: the mark stays as it was.
      await markFavourite(String(id), buyer, !isSet(favourite)).catch(() => undefined);
      await reload();
    });

  if (missing) return <RetryNotice onRetry={reload} />;
  return (
    <>
      <FeedSection upper title="sản phẩm mới nhất">
        {!data && <WaitingTiles two />}
        <div className="tiles two">
          {data?.productNew.map((item) => (
            <RatedTile key={item.id} item={item} onOpen={openerOf(item)} unit="đồng" reduction="picture" />
          ))}
        </div>
      </FeedSection>
      <FeedSection upper title="sản phẩm bán chạy">
        <div className="tiles">
          {data?.productSelling.map((item) => (
            <div key={item.id} className="tile-with-controls">
              <RatedTile item={item} onOpen={openerOf(item)} wide unit="đồng" priceLabel="Giá : " reduction="words" />
              <span className="tile-controls">
                <button
                  type="button"
                  className="plain"
                  aria-label={`Yêu thích ${item.title}`}
                  aria-pressed={isSet(item.favourite)}
                  onClick={() => toggle(item)}
                >
                  <Icon
                    icon={isSet(item.favourite) ? heart : heartOutline}
                    color={isSet(item.favourite) ? 'danger' : 'medium'}
                  />
                </button>
                <Icon icon={bagHandleOutline} color="medium" />
              </span>
            </div>
          ))}
        </div>
      </FeedSection>
      <FeedSection upper title="sản phẩm hay được mua kèm">
        <BoughtTogether picture={oilCanImage} />
      </FeedSection>
    </>
  );
}
