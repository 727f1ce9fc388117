import { calendarOutline, cubeOutline, mailOutline, starOutline } from 'ionicons/icons';
import { useEffect } from 'react';
import { shopPicture } from '~/core/backend/pictures';
import { useVisit } from '~/core/screen/frame';
import { link, returnAddress } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { TRY_LATER_SHORT } from '~/core/texts';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import { loadShopDetail } from './api';
import './shop.css';

/** Who a shop is, in short. */
export function ShopDetailInfo1Page() {
  const { entry, query, state } = useVisit('/shopdetailinfo1');
  const { shopID } = query;
  const dialogs = useDialogs();
  const cart = useCartCount(entry);
  const tell = () => void dialogs.message(TRY_LATER_SHORT, 'Thông Báo');
  const shop = useRecord({
    key: shopID || null,
    revision: entry,
    load: () => loadShopDetail(shopID ?? ''),
    covered: true,
    failed: tell,
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: told at each entry
  useEffect(() => {
    if (entry && !shopID) tell();
  }, [entry, shopID]);

  const { files, tennhacungcap, timejoin, star, total_product, email } = shop.data ?? {};
  const facts = [
    { name: 'Đánh giá', icon: starOutline, value: star },
    { name: 'Sản phẩm', icon: cubeOutline, value: total_product },
    { name: 'Email', icon: mailOutline, value: email },
    { name: 'Tham gia từ', icon: calendarOutline, value: timejoin },
  ];
  return (
    <Screen
      title="Chi tiết cửa hàng"
      back={returnAddress(state.linknavigate, link('/listcategoryshop1', { shopID, is_product: 1 }))}
      end={<CartButton count={cart.count} from={link('shopdetailinfo1', { shopID })} />}
    >
      {shop.missing ? (
        <RetryNotice onRetry={shop.reload} />
      ) : (
        <>
          <div className="shop-head row">
            <Picture className="shop-head-picture" src={shopPicture(files)} />
            <div className="grow">
              <h2>{tennhacungcap}</h2>
              {timejoin && <p className="small">Tham gia từ {timejoin}</p>}
            </div>
          </div>
          <dl className="card shop-rows">
            {facts.map(({ name, icon, value }) => (
              <div key={name} className="row wraps">
                <Icon icon={icon} color="primary" />
                <dt className="grow">{name}</dt>
                <dd className="muted">{value}</dd>
              </div>
            ))}
          </dl>
        </>
      )}
    </Screen>
  );
}
