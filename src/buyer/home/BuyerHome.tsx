import { IonButtons } from '@ionic/react';
import { useEffect, useRef } from 'react';
import { useFrame, useVisit } from '~/core/screen/frame';
import { open, returnAddress } from '~/core/screen/navigation';
import { BackButton, Screen } from '~/core/screen/Screen';
import { signedInId } from '~/core/screen/session';
import { useRecord } from '~/core/screen/useRecord';
import { useStart } from '~/core/screen/useStart';
import { registerDeviceToken } from '~/marketplace/notices/deviceToken';
import { activeVehicle, storedHashtags } from '~/marketplace/vehicles/vehicles';
import { BuyerTabBar } from '../BuyerTabBar';
import { CartButton } from '../CartButton';
import { useCartCount, useNoticeCount } from '../counts';
import { loadAllHashtags, type TypedHashtag } from './api';
import { HashtagSearch } from './HashtagSearch';
import { HomeFeeds, type Kept } from './HomeFeeds';
import { buyerHome, freeShoppingHome, type HomeSettings } from './settings';
import './home.css';

export const Tab1Page = () => <BuyerHome home={buyerHome} />;
export const VehicleServiceFreeShoppingPage = () => <BuyerHome home={freeShoppingHome} />;

function BuyerHome({ home }: { home: HomeSettings }) {
  const here = useFrame().route;
  const visit = useVisit(home.route);
  const start = useStart(visit, () => Boolean(visit.query.segmentName));
  const { entry, state } = start;
  const kept = useRef<Kept>({ position: { lat: 0, lng: 0 }, unfolded: false });
  // On the way back from a product, too: it may be in the cart now.
  const cart = useCartCount(visit.entry);
  const notices = useNoticeCount(home.tabBar ? entry : 0);
  const hashtags = useRecord({ key: entry ? 'all' : null, revision: entry, load: loadAllHashtags });

  useEffect(() => {
    const buyer = signedInId('buyer');
    if (buyer) void registerDeviceToken('buyer', buyer);
  }, []);

  const openSearchResult = (hashtag: TypedHashtag) =>
    open('/listproductsbysearch', {
      VehicleDefaultArr: activeVehicle() ?? [],
      hashtagKey: hashtag.name,
      is_product: home.kindOf(hashtag),
    });

  const header = (
    <div className="home-bar">
      <BackButton to={returnAddress(home.returns && state.linknavigate, '/selectvehicletype1')} />
      <HashtagSearch
        key={entry}
        items={hashtags.data ?? []}
        placeholder={home.placeholder}
        text={home.needs ? namesOf(storedHashtags()) : ''}
        focused={!home.needs}
        onPick={openSearchResult}
        clears
      />
      <IonButtons>
        <CartButton count={cart.count} from={home.route.slice(1)} />
      </IonButtons>
    </div>
  );

  return (
    <Screen
      tabs
      heading="Trang chủ"
      header={header}
      footer={home.tabBar && <BuyerTabBar here={here} notices={notices.count} />}
    >
      <HomeFeeds key={entry} home={home} start={start} kept={kept.current} />
    </Screen>
  );
}

const namesOf = (hashtags: { name: string }[]) => hashtags.map(({ name }) => name).join(', ');
