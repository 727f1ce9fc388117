import { IonButton } from '@ionic/react';
import { useEffect } from 'react';
import { logFailure } from '~/core/backend/http';
import { shopPicture } from '~/core/backend/pictures';
import { equals } from '~/core/backend/reply';
import { recentPosition } from '~/core/device/position';
import { useVisit } from '~/core/screen/frame';
import { link, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { signedInId, useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { usePosition } from '~/core/screen/usePosition';
import { useWork } from '~/core/screen/useWork';
import { NETWORK } from '~/core/texts';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { DetailRows } from '~/marketplace/detail/DetailRows';
import { ShopRow } from '~/marketplace/detail/ShopRow';
import { Gallery } from '~/marketplace/media/Gallery';
import { addToCart } from '../addToCart';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import { logView } from '../detail/api';
import { goBackFromProductDetail } from '../detail/goBack';
import { OtherProducts } from '../detail/OtherProducts';
import { ToTopButton } from '../detail/ToTopButton';
import { useInCart } from '../useInCart';
import { isFavourite, markFavourite } from './api';
import { ChoiceBlock } from './ChoiceBlock';
import { isComplete, isForSale } from './choice';
import { DescriptionSheet } from './DescriptionSheet';
import { ProductHead } from './ProductHead';
import { ReviewBlock } from './ReviewBlock';
import { type ShownProduct, useProduct } from './useProduct';
import { VoucherRow } from './VoucherRow';

const ROUTE = '/productdetail2';
/** Indoors a device may search for long. Here the position only serves to tell how far away the shop is. */
const LONGEST_SEARCH = 5000; // ms

export function ProductDetail2Page() {
  const { entry, query, state } = useVisit(ROUTE);
  const { id = '' } = query;
  const here = link('productdetail2', { id });
  const dialogs = useDialogs();
  const work = useWork();
  const cart = useCartCount(entry);
  const buyer = useSignedInId('buyer');
  const inCart = useInCart(entry);
  const position = usePosition(entry, recentPosition, LONGEST_SEARCH);
  const { product, missing, reload, choose, setFavourite } = useProduct({
    ...{ id, entry, position },
    failed: () => void dialogs.message('Đã xảy ra lỗi. Vui lòng thử lại sau!', 'Thông Báo'),
  });

  useEffect(() => {
    const buyer = signedInId('buyer');
    if (entry && id && buyer) logView(1, id, buyer).catch((error) => logFailure('View not counted', error));
  }, [entry, id]);

  const mark = ({ id, info }: ShownProduct) =>
    work.run(async () => {
      if (!buyer) return void dialogs.signIn(here);
      const marked = isFavourite(info);
      try {
        await markFavourite(id, buyer, !marked);
        setFavourite(id, marked ? 0 : 1);
        void dialogs.toast(marked ? 'Xóa thành công khỏi mục Đã thích!' : 'Thêm thành công vào mục Đã thích!', BRIEF);
      } catch {
        void dialogs.toast(NETWORK, BRIEF);
      }
    });

  const add = ({ id, info, choice }: ShownProduct, buyNow: boolean) =>
    work.run(async (isHere) => {
      if (!buyer) return void dialogs.signIn(here);
      try {
        const addition = {
          ...{ service_id: id, nguoilienhe: buyer, CapacityId: choice.variant?.id ?? 0 },
          ...{ servicesOtherId: choice.addOn?.id ?? 0, ThosuachuaID: choice.addOn?.ncc_id ?? 0 },
          ...{ nhacungcap_id: info.nhacungcap_id, soluong: choice.quantity, is_product: 1 },
        };
        const line = await addToCart(addition, await inCart.before());
        if (buyNow) {
          if (isHere()) await open('/cart1', { linknavigate: here, CartChecked: [line] });
          return;
        }
        void cart.reload();
        void dialogs.toast('Thêm vào giỏ hàng thành công');
        await inCart.reload();
      } catch {
        void dialogs.toast('Thêm vào giỏ hàng thất bại');
      }
    });

  const buyable = product && isComplete(product, product.choice);
  const ready = buyable && isForSale(product);

  return (
    <Screen
      title="Thông tin sản phẩm"
      back={() => goBackFromProductDetail(state)}
      end={<CartButton count={cart.count} from={here} />}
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
      {missing && <RetryNotice onRetry={reload} />}
      {product && (
        <>
          <Gallery
            key={product.id}
            items={product.Files.map(({ file_name, is_video }) => ({ file: file_name, video: equals(is_video, 1) }))}
          />
          <ProductHead product={product} onMark={() => mark(product)} />
          <ChoiceBlock product={product} choice={product.choice} onChoose={choose} />
          <VoucherRow
            vouchers={product.vouchers}
            shop={product.info.nhacungcap_id}
            from={here}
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
          <button type="button" className="plain block row" onClick={() => DescriptionSheet(product.info.description)}>
            <h2 className="grow">Mô tả sản phẩm</h2>
            <span className="accent">Xem mô tả</span>
          </button>
          <ReviewBlock product={product.id} revision={product.loadedAt} />
        </>
      )}
      <div hidden={!product}>
        {id && <OtherProducts heading="Sản phẩm khác" size={10} {...{ id, entry, position }} from={here} />}
      </div>
    </Screen>
  );
}

const BRIEF = { duration: 500 };
