import { IonButton, IonIcon } from '@ionic/react';
import { chevronForward, heart, heartOutline, ticketOutline } from 'ionicons/icons';
import { useEffect } from 'react';
import { logFailure } from '~/core/backend/http';
import { shopPicture } from '~/core/backend/pictures';
import { equals, Refused } from '~/core/backend/reply';
import { inDong } from '~/core/format/numbers';
import { isShown, useVisit } from '~/core/screen/frame';
import { link, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { signedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { Gallery } from '~/marketplace/media/Gallery';
import { StarRating } from '~/marketplace/reviews/StarRating';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import { addToCart, logView, type ProductDetail, toggleFavourite } from './api';
import { ChoiceBlock } from './ChoiceBlock';
import { isComplete, isForSale, priceOf } from './choice';
import { DescriptionSheet } from './DescriptionSheet';
import { goBackFromProductDetail } from './goBack';
import { OtherProducts } from './OtherProducts';
import { ReviewBlock } from './ReviewBlock';
import { ShopRow } from './ShopRow';
import { ToTopButton } from './ToTopButton';
import { usePosition } from './usePosition';
import { type ShownProduct, useProduct } from './useProduct';
import { VoucherSheet } from './VoucherSheet';
import './product.css';

const ROUTE = '/productdetail2';

export function ProductDetail2Page() {
  const { entry, query, state } = useVisit(ROUTE);
  const { id = '' } = query;
  const here = link('productdetail2', { id });
  const dialogs = useDialogs();
  const work = useWork();
  const cart = useCartCount(entry);
  const position = usePosition(entry);
  const { product, choose, setFavourite } = useProduct({
    ...{ id, entry, position },
    failed: () => void dialogs.message('Đã xảy ra lỗi. Vui lòng thử lại sau!', 'Thông Báo'),
  });

  useEffect(() => {
    const buyer = signedInId('buyer');
    if (entry && id && buyer) logView(1, id, buyer).catch((error) => logFailure('View not counted', error));
  }, [entry, id]);

  const mark = ({ id, info }: ShownProduct) =>
    work.run(async () => {
      const buyer = signedInId('buyer');
      if (!buyer) return void dialogs.signIn(here);
      const marked = isFavourite(info);
      try {
        await toggleFavourite(id, buyer);
        setFavourite(id, marked ? 0 : 1);
        void dialogs.toast(marked ? 'Xóa thành công khỏi mục Đã thích!' : 'Thêm thành công vào mục Đã thích!', BRIEF);
      } catch (error) {
        if (!(error instanceof Refused)) return;
        void dialogs.toast('Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!', BRIEF);
      }
    });

  const add = ({ id, info, choice }: ShownProduct, buyNow: boolean) =>
    work.run(async () => {
      const buyer = signedInId('buyer');
      if (!buyer) return void dialogs.signIn(here);
      try {
        const line = await addToCart({
          ...{ service_id: id, nguoilienhe: buyer, CapacityId: choice.variant?.id ?? 0 },
          ...{ servicesOtherId: choice.addOn?.id ?? 0, ThosuachuaID: choice.addOn?.ncc_id ?? 0 },
          ...{ nhacungcap_id: info.nhacungcap_id, soluong: choice.quantity, is_product: 1 },
        });
        if (buyNow) {
          if (isShown(ROUTE)) open('/cart1', { linknavigate: here, CartChecked: [line] });
          return;
        }
        void cart.reload();
        void dialogs.toast('Thêm vào giỏ hàng thành công');
      } catch {
        void dialogs.toast('Thêm vào giỏ hàng thất bại');
      }
    });

  const buyable = product && isComplete(product, product.choice);
  const ready = buyable && isForSale(product);

  return (
    <Screen
      className="product-page"
      title="Thông tin sản phẩm"
      back={() => goBackFromProductDetail(state)}
      end={<CartButton count={cart.count} from={here} />}
      footer={
        <div className="actions">
          <IonButton fill="outline" disabled={!ready} onClick={() => product && add(product, false)}>
            Thêm vào giỏ
          </IonButton>
          <IonButton disabled={!ready} onClick={() => product && add(product, true)}>
            Mua ngay
          </IonButton>
        </div>
      }
    >
      <ToTopButton entry={entry} />
      {product && (
        <>
          <Gallery
            key={product.id}
            items={product.Files.map(({ file_name, is_video }) => ({ file: file_name, video: equals(is_video, 1) }))}
          />
          <Head product={product} onMark={() => mark(product)} />
          <ChoiceBlock product={product} choice={product.choice} onChoose={choose} />
          <VoucherRow
            vouchers={product.vouchers}
            onOpen={() =>
              VoucherSheet({
                shop: product.info.nhacungcap_id,
                from: here,
                onApply: buyable ? () => add(product, true) : undefined,
              })
            }
          />
          <ShopRow
            name={product.info.tennhacungcap}
            picture={shopPicture(product.info.files)}
            onOpen={() =>
              open(link('/listcategoryshop1', { shopID: product.info.nhacungcap_id, is_product: 1 }), {
                linknavigateshop: here,
              })
            }
          />
          <Details product={product} />
          <button type="button" className="plain block row" onClick={() => DescriptionSheet(product.info.description)}>
            <h2 className="grow">Mô tả sản phẩm</h2>
            <span className="more">Xem mô tả</span>
          </button>
          <ReviewBlock product={product.id} revision={product.loadedAt} />
        </>
      )}
      {id && <OtherProducts heading="Sản phẩm khác" size={10} {...{ id, entry, position }} from={here} />}
    </Screen>
  );
}

const BRIEF = { duration: 500 };

const isFavourite = ({ favourite }: ProductDetail['info']) => Boolean(favourite) && !equals(favourite, 0);

function Head({ product, onMark }: { product: ShownProduct; onMark: () => void }) {
  const { info, choice } = product;
  const { price, before } = priceOf(product, choice);
  const marked = isFavourite(info);
  return (
    <section className="block product-head">
      <div className="product-title">
        <h1 className="grow">
          {info.title}
          {!isForSale(product) && <span className="danger">(Hết hàng)</span>}
        </h1>
        <button type="button" className="plain heart" aria-label="Yêu thích" aria-pressed={marked} onClick={onMark}>
          <IonIcon icon={marked ? heart : heartOutline} color={marked ? 'danger' : 'medium'} aria-hidden="true" />
        </button>
      </div>
      <p>
        <span className="price">{inDong(price)}</span>
        {before !== undefined && <s className="old-price">{inDong(before)}</s>}
      </p>
      <p className="muted product-facts">
        <StarRating value={info.star} />
        <span>{info.star}</span>|<span>Đã bán : {info.daban}</span>|<span>{info.kilomet}</span>
      </p>
    </section>
  );
}

function VoucherRow({ vouchers, onOpen }: { vouchers: ProductDetail['vouchers']; onOpen: () => void }) {
  if (!vouchers.length) return null;
  return (
    <button type="button" className="plain block row" onClick={onOpen}>
      <IonIcon icon={ticketOutline} color="warning" aria-hidden="true" />
      <span>{vouchers.length} Mã giảm giá</span>
      <span className="grow voucher-names">
        {vouchers.slice(0, 2).map(({ name }) => (
          <span key={name}>{name}</span>
        ))}
      </span>
      <IonIcon icon={chevronForward} className="muted" aria-hidden="true" />
    </button>
  );
}

function Details({ product: { info, Category } }: { product: ProductDetail }) {
  const rows = [
    ['Loại phụ tùng', Category.map(({ name }) => name).join(', ')],
    ['Người bán', info.tennhacungcap],
    ['Thương hiệu', info.thuonghieu],
    ['Xuất xứ', info.origin],
  ];
  return (
    <section className="block">
      <h2>Thông tin chi tiết</h2>
      <dl className="details">
        {rows.map(([name, value]) => (
          <div key={name}>
            <dt className="muted">{name}</dt>
            <dd>{value}</dd>
          </div>
        ))}
      </dl>
    </section>
  );
}
