/*
 * Draws a home page from the banners, the kinds of vehicle and `NewProducts`, all of which follow
 * the `entry` of the visit. A tap on a kind goes through `chooseKind`, which either opens the next
 * level of the choice or ends the menu path and says that the kind was changed. One cart count
 * feeds both cart buttons, the floating one and the one in the bar, so they can't differ.
 */
import { bicycleOutline, search } from 'ionicons/icons';
import { uploaded } from '~/core/backend/pictures';
import { unlessRefused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { link, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { TRY_LATER_SHORT } from '~/core/texts';
import { Carousel } from '~/core/widgets/Carousel';
import { Icon } from '~/core/widgets/Icon';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { Picture } from '~/core/widgets/Picture';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { loadCatalogue, type VehicleCatalogueNode } from '~/marketplace/vehicles/catalogue';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import { chooseInMenu, endMenuPath } from '../vehicles/menuPath';
import { loadBanners } from './api';
import { FeedSection } from './FeedSection';
import { NewProducts } from './NewProducts';
import '~/core/widgets/search.css';
import './home.css';

/**
 * With three kinds each has its button and "Khác" is left out; with four, the first three are
 * shown and "Khác" leads to the page for the others.
 */
const SHOWN_KINDS = 3;

/** An earlier home: what is new and what sells well, whatever the vehicle. */
export function VehicleService1Page() {
  const { entry } = useVisit('/vehicleservice1');
  const dialogs = useDialogs();
  const work = useWork();
  const { count } = useCartCount(entry);
  // Shared by both records: the key is null until there is an `entry`, then a constant, since
  // neither load depends on anything the buyer chose. A later `entry` changes the revision alone.
  const once = { key: entry ? 'all' : null, revision: entry };
  const banners = useRecord({ ...once, load: loadBanners });
  const kinds = useRecord<VehicleCatalogueNode[]>({
    ...once,
    // `before` goes along as the second argument, [] when there is none, so the fallback is a list
    // in both cases.
    load: (before = []) => unlessRefused(loadCatalogue(1, 0), before),
  });

  const chooseKind = (kind: VehicleCatalogueNode) =>
    work.run(async (isHere) => {
      try {
        // A truthy answer means that the choice goes on at level 2. The buyer may have left during
        // the wait, so `isHere` is asked before opening; the return stands outside that check, so
        // the path isn't ended either way.
        if (await chooseInMenu(1, kind)) return void (isHere() && open(link('/selectvehicle', { level: 2 })));
      } catch {
        // Returning here keeps a failed choice from ending the path and being reported as a
        // success.
        return void dialogs.message(TRY_LATER_SHORT, 'Thông Báo');
      }
      endMenuPath();
      void dialogs.message('Bạn đã thay đổi loại xe thành công.', 'Thông Báo');
    });

  // Until the kinds are loaded their length is undefined; `Number` makes it NaN, and NaN > 3 is
  // false, so "Khác" doesn't appear early.
  return (
    <Screen
      tabs
      heading="Trang chủ"
      back="/registerbuyer"
      title={<LogoTitle lines={['Phụ tùng chính hãng – Sửa chữa tận nơi', 'Hoả tốc - Uy tín - Tận tâm']} />}
    >
      <div slot="fixed" className="floating-cart">
        <CartButton count={count} />
      </div>
      <div className="banners">
        <div className="row banners-bar">
          <div className="search muted">
            <Icon icon={search} />
            <span className="search-words">Tìm kiếm</span>
          </div>
          <CartButton count={count} />
        </div>
        <Carousel label="Quảng cáo" dots>
          {banners.data?.map(({ id, file_name }) => (
            <Picture key={id} src={uploaded(file_name)} />
          ))}
        </Carousel>
      </div>
      <FeedSection title="Chọn loại xe" more={false}>
        {kinds.missing && <RetryNotice onRetry={kinds.reload} />}
        <div className="shortcuts">
          {kinds.data?.slice(0, SHOWN_KINDS).map((kind) => (
            <button key={kind.id} type="button" className="plain shortcut" onClick={() => chooseKind(kind)}>
              <Picture src={uploaded(kind.imgicon)} />
              {kind.name}
            </button>
          ))}
          {Number(kinds.data?.length) > SHOWN_KINDS && (
            <button type="button" className="plain shortcut" onClick={() => open('/selectothervehicle1')}>
              <Icon icon={bicycleOutline} />
              Khác
            </button>
          )}
        </div>
      </FeedSection>
      <NewProducts entry={entry} />
    </Screen>
  );
}
