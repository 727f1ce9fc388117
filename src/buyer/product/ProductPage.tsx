import { IonButton } from '@ionic/react';
import { type ComponentProps, useEffect } from 'react';
import { logFailure } from '~/core/backend/http';
import { shopPicture } from '~/core/backend/pictures';
import { recentPosition } from '~/core/device/position';
import { beginAnew, useVisit, type Visit } from '~/core/screen/frame';
import { link, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { signedInId, useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { usePosition } from '~/core/screen/usePosition';
import { useWork } from '~/core/screen/useWork';
import { NETWORK } from '~/core/texts';
import { DetailRows } from '~/marketplace/detail/DetailRows';
import { ShopRow } from '~/marketplace/detail/ShopRow';
import { Gallery } from '~/marketplace/media/Gallery';
import { ProductReviewRow } from '~/marketplace/reviews/ReviewRow';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import { logView } from '../detail/api';
import { MissingNotice } from '../detail/MissingNotice';
import { type OtherCard, OtherProducts } from '../detail/OtherProducts';
import { ToTopButton } from '../detail/ToTopButton';
import { galleryOf, isFavourite, loadProduct, markFavourite } from './api';
import { ChoiceBlock } from './ChoiceBlock';
import { isComplete, isForSale } from './choice';
import { DescriptionSheet } from './DescriptionSheet';
import { ProductHead } from './ProductHead';
import { ReviewBlock } from './ReviewBlock';
import { useAdding } from './useAdding';
import { useDistance } from './useDistance';
import { type ShownProduct, useProduct } from './useProduct';
import { VoucherRow } from './VoucherRow';

export interface ProductPageSettings {
  route: string;
  back: (state: Visit['state']) => void;
  /** Sends the buyer and the position with the request: the reply then has the distance. Otherwise the app computes it. */
  sendsViewer: boolean;
  /** What is sold out can be chosen, too. */
  anyVariant?: boolean;
  /** What it says when a product has come on to the wishlist, and when it has gone. */
  marked: string;
  unmarked: string;
  earlierGallery?: boolean;
  /** Stands in place of a description that nobody has written. */
  noDescription?: string;
  photosInRow?: ComponentProps<typeof ProductReviewRow>['photosInRow'];
  otherCard?: OtherCard;
}

/** Indoors a device may search for long. Here the position only serves to tell how far away the shop is. */
const LONGEST_SEARCH = 5000; // ms
const BRIEF = { duration: 500 };

/** A product with all that one can do with it. */
export function ProductPage({ settings }: { settings: ProductPageSettings }) {
  const { route, sendsViewer, anyVariant } = settings;
  const { entry, query, state } = useVisit(route);
  const { id = '' } = query;
  const here = link(route.slice(1), { id });
  // Whoever comes back from the cart or the sign-in finds the product on its present page.
  const present = link('productdetail2', { id });
  const dialogs = useDialogs();
  const work = useWork();
  const cart = useCartCount(entry);
  const buyer = useSignedInId('buyer');
  const ownPosition = usePosition(entry, recentPosition, LONGEST_SEARCH);
  const position = sendsViewer ? ownPosition : undefined;
  const distanceTo = useDistance(sendsViewer ? 0 : entry);
  const { product, missing, error, reload, lookAgain, choose, keepChoice, setFavourite } = useProduct({
    id,
    entry,
    anyVariant,
    load: async () => loadProduct(id, { nguoilienhe: signedInId('buyer') ?? '', ...(await position?.()) }),
  });

  const signIn = () => {
    keepChoice();
    void dialogs.signIn(present);
  };

  useEffect(() => {
    const buyer = sendsViewer && signedInId('buyer');
    if (entry && id && buyer) logView(1, id, buyer).catch((error) => logFailure('View not counted', error));
  }, [entry, id, sendsViewer]);

  const mark = ({ id, info }: ShownProduct) =>
    work.run(async () => {
      if (!buyer) return signIn();
      const marked = isFavourite(info);
      try {
        await markFavourite(id, buyer, !marked);
        setFavourite(id, marked ? 0 : 1);
        // Whoever has gone back meanwhile looks at it.
        beginAnew('/listwishlist');
        void dialogs.toast(marked ? settings.unmarked : settings.marked, BRIEF);
      } catch {
        void dialogs.toast(NETWORK, BRIEF);
      }
    });

  const put = useAdding({
    entry,
    signIn,
    handOver: (line) => ({ linknavigate: present, CartChecked: [line] }),
    added: () => void cart.reload(),
    lookAgain,
  });
  const add = ({ id, info, choice }: ShownProduct, buyNow: boolean) => {
    const { variant, addOn, quantity } = choice;
    const addition = {
      service_id: id,
      CapacityId: variant?.id ?? 0,
      servicesOtherId: addOn?.id ?? 0,
      nhacungcap_id: info.nhacungcap_id,
      soluong: quantity,
      ...(sendsViewer && { ThosuachuaID: addOn?.ncc_id ?? 0, is_product: 1 }),
    };
    return put(addition, buyNow);
  };

  const buyable = product && isComplete(product, product.choice);
  const ready = buyable && isForSale(product);

  return (
    <Screen
      title="Thông tin sản phẩm"
      back={() => settings.back(state)}
      end={<CartButton count={cart.count} from={present} />}
      footer={
        <div className="actions">
          <ToTopButton entry={entry} />
          <IonButton fill="outline" disabled={!ready} onClick={() => product && add(product, false)}>
            Thêm vào giỏ
          </IonButton>
          <IonButton disabled={!ready} onClick={() => product && add(product, true)}>
            Mua ngay
          </IonButton>
        </div>
      }
    >
      {missing && <MissingNotice error={error} none="Không tìm thấy sản phẩm" onRetry={reload} />}
      {product && (
        <>
          <Gallery key={product.id} items={galleryOf(product)} earlier={settings.earlierGallery} />
          <ProductHead
            product={product}
            kilomet={sendsViewer ? product.info.kilomet : distanceTo(product.info)}
            onMark={() => mark(product)}
          />
          <ChoiceBlock product={product} choice={product.choice} onChoose={choose} anyVariant={anyVariant} />
          <VoucherRow
            vouchers={product.vouchers}
            shop={product.info.nhacungcap_id}
            signIn={signIn}
            onApply={buyable ? () => add(product, true) : undefined}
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
          <DetailRows
            rows={[
              ['Loại phụ tùng', product.Category.map(({ name }) => name).join(', ')],
              ['Người bán', product.info.tennhacungcap],
              ['Thương hiệu', product.info.thuonghieu],
              ['Xuất xứ', product.info.origin],
            ]}
          />
          <button
            type="button"
            className="plain block row"
            onClick={() => DescriptionSheet(product.info.description, settings.noDescription)}
          >
            <h2 className="grow">Mô tả sản phẩm</h2>
            <span className="accent">Xem mô tả</span>
          </button>
          <ReviewBlock product={product.id} revision={product.loadedAt}>
            {(review) => <ProductReviewRow key={review.id} review={review} photosInRow={settings.photosInRow} />}
          </ReviewBlock>
        </>
      )}
      <div hidden={!product}>
        {id && (
          <OtherProducts
            id={id}
            entry={entry}
            position={position}
            heading="Sản phẩm khác"
            size={10}
            from={here}
            card={settings.otherCard}
          />
        )}
      </div>
    </Screen>
  );
}
