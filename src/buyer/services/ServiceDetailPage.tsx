import { IonButton } from '@ionic/react';
import { calendarOutline, chevronForward, informationCircleOutline } from 'ionicons/icons';
import { shopPicture, uploaded } from '~/core/backend/pictures';
import { equals, listOf, Refused } from '~/core/backend/reply';
import { useNewVisit, useVisit } from '~/core/screen/frame';
import { link, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { Icon } from '~/core/widgets/Icon';
import { StoredHtml } from '~/core/widgets/StoredHtml';
import { ShopRow } from '~/marketplace/detail/ShopRow';
import { Gallery } from '~/marketplace/media/Gallery';
import { notAdded } from '../addToCart';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import { goBackFromProductDetail } from '../detail/goBack';
import { MissingNotice } from '../detail/MissingNotice';
import { OtherProducts } from '../detail/OtherProducts';
import { ToTopButton } from '../detail/ToTopButton';
import { useInCart } from '../useInCart';
import { buyerPosition, NoPosition, NoPositionNotice } from '../whereabouts';
import { addServiceToCart } from './api';
import { ServiceSummary } from './ServiceSummary';
import { CHOOSE_TIME, useBooking } from './useBooking';
import { NO_SERVICE, useDevicePosition, useService } from './useService';
import './services.css';

const ROUTE = '/servicedetail';
const HOME = '/vehicleservice';

/** A repair that a buyer can book for a day and hour. */
export function ServiceDetailPage() {
  const visit = useVisit(ROUTE);
  const { entry, query, state } = visit;
  const { id = '' } = query;
  const here = link('servicedetail', { id });
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const work = useWork();
  const cart = useCartCount(entry);
  const inCart = useInCart(entry);
  const position = useDevicePosition(entry, buyerPosition);
  const { data, problem, error, lookAgain } = useService({ visit, position });
  const tryAgain = useNewVisit();
  const { info, files } = data ?? {};
  const booking = useBooking({ entry, service: id, worker: info?.ncc_id });

  const book = (buyNow: boolean) =>
    work.run(async (isHere) => {
      if (!buyer) return void dialogs.signIn('tab5', { cancelled: () => void open(HOME) });
      if (!id) return void dialogs.message('Không tìm thấy dịch vụ.');
      if (!info || !booking.choice) return void dialogs.message(CHOOSE_TIME);
      try {
        const line = await addServiceToCart(id, info.ncc_id, booking.choice, buyer, await inCart.before());
        if (!buyNow) {
          void cart.reload();
          void inCart.ask();
          // Until it can be read: people tap twice, and would book twice.
          return await dialogs.toast('Thêm vào giỏ hàng thành công');
        }
        if (isHere()) await open('/cart1', { linknavigate: here, CartChecked: [line] });
      } catch (error) {
        const isTold = error instanceof Refused && ((await lookAgain()) || (await booking.lookAgain()));
        if (!isTold) void dialogs.toast(...notAdded(error));
      }
    });

  return (
    <Screen
      title="Thông tin dịch vụ"
      back={() => goBackFromProductDetail(state)}
      end={<CartButton count={cart.count} from={here} />}
      footer={
        <div className="actions">
          <ToTopButton entry={entry} />
          <IonButton fill="outline" onClick={() => book(false)}>
            Thêm vào giỏ
          </IonButton>
          <IonButton onClick={() => book(true)}>Mua ngay</IonButton>
        </div>
      }
    >
      {problem &&
        (error instanceof NoPosition ? (
          <NoPositionNotice />
        ) : (
          <MissingNotice error={error} none={NO_SERVICE} text={problem} onRetry={tryAgain} />
        ))}
      {info && (
        <>
          <Gallery
            key={id}
            items={listOf(files).map(({ files, is_video }) => ({ file: files, video: equals(is_video, 1) }))}
          />
          <section className="block product-head">
            <ServiceSummary {...info} />
            <button type="button" className="plain row wraps" onClick={booking.change}>
              <span>Thời giao giao:</span>
              <span className="grow booked">
                <Icon icon={calendarOutline} color="primary" /> {booking.label}
              </span>
              <Icon icon={chevronForward} className="muted" />
            </button>
            <p className="small">
              <Icon icon={informationCircleOutline} color="danger" /> Thời gian có thể thay đổi khi thanh toán
            </p>
          </section>
          <ShopRow
            name={info.tennhacungcap ?? ''}
            picture={uploaded(info.files) ?? shopPicture(undefined)}
            onOpen={() =>
              open(link('/listcategoryshop1', { shopID: info.ncc_id, is_product: 0 }), { linknavigateshop: here })
            }
          />
          <section className="block">
            <h2>Mô tả dịch vụ</h2>
            <StoredHtml html={info.mota ?? ''} />
          </section>
        </>
      )}
      <div hidden={!info}>
        {id && !problem && (
          <OtherProducts heading="Sản phẩm liên quan" size={9} id={id} entry={entry} position={position} from={here} />
        )}
      </div>
    </Screen>
  );
}
