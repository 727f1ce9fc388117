import { IonButton } from '@ionic/react';
import { arrowForward, createOutline } from 'ionicons/icons';
import { shopPicture } from '~/core/backend/pictures';
import { inDong } from '~/core/format/numbers';
import { useVisit } from '~/core/screen/frame';
import { goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useDraft } from '~/core/screen/useDraft';
import { useWork } from '~/core/screen/useWork';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import { photoFallbackImage } from '~/core/widgets/pictures';
import { StoredHtml } from '~/core/widgets/StoredHtml';
import { DetailHead } from '~/marketplace/detail/DetailHead';
import { DetailRows } from '~/marketplace/detail/DetailRows';
import { RadioChips } from '~/marketplace/detail/RadioChips';
import { Gallery } from '~/marketplace/media/Gallery';
import { ReviewRow } from '~/marketplace/reviews/ReviewRow';
import { emptyReview } from '~/marketplace/reviews/reviews';
import { BoughtTogether } from '../BoughtTogether';
import { MissingNotice } from '../detail/MissingNotice';
import { ProductReviewSheet } from '../ProductReviewSheet';
import { galleryOf, loadProduct } from './api';
import { priceOf } from './choice';
import { type OwnReview, sendOwnReview } from './ownReview';
import { ReviewBlock } from './ReviewBlock';
import { useAdding } from './useAdding';
import { type ShownProduct, useProduct } from './useProduct';
import { VoucherRow } from './VoucherRow';
import './product.css';

/** A product as it was sold before there were services with it: one of it at a time, also when it is sold out. */
export function ProductDetail1Page() {
  const { entry, query } = useVisit('/productdetail1');
  const { id = '' } = query;
  const dialogs = useDialogs();
  const work = useWork();
  const draft = useDraft<OwnReview>(entry, emptyReview);
  const { product, missing, error, reload, lookAgain, choose } = useProduct({
    id,
    entry,
    anyVariant: true,
    load: () => loadProduct(id),
  });
  const signIn = () => void dialogs.message('Vui lòng đăng nhập để sử dụng chức năng này!', 'Thông Báo');
  const put = useAdding({ entry, signIn, lookAgain });
  const add = ({ id, info, choice }: ShownProduct, buyNow: boolean) => {
    const { nhacungcap_id } = info;
    return put({ service_id: id, CapacityId: choice.variant?.id ?? 0, nhacungcap_id }, buyNow);
  };

  const rate = (product: string) =>
    ProductReviewSheet({
      product,
      draft,
      signIn,
      below: work,
      async send(review, buyer) {
        await sendOwnReview(product, buyer, draft, review);
        // Here, for whoever has closed the form meanwhile.
        void reload();
      },
    });

  return (
    <Screen
      title="Thông tin sản phẩm"
      back={goBack}
      footer={
        <div className="actions">
          <IonButton fill="outline" disabled={!product} onClick={() => product && add(product, false)}>
            Thêm vào giỏ
          </IonButton>
          <IonButton disabled={!product} onClick={() => product && add(product, true)}>
            Mua ngay
          </IonButton>
        </div>
      }
    >
      {missing && <MissingNotice error={error} none="Không tìm thấy sản phẩm" onRetry={reload} />}
      {product && (
        <>
          <Gallery key={product.id} items={galleryOf(product)} earlier opens={false} />
          <Head product={product} />
          {product.Capacity.length > 0 && (
            <section className="block choice-block">
              <h3>Dung tích:</h3>
              <RadioChips
                label="Dung tích"
                options={product.Capacity.map(({ product_code }) => ({ text: product_code }))}
                chosen={product.Capacity.findIndex(({ id }) => id === product.choice.variant?.id)}
                onChoose={(at) => choose({ variant: product.Capacity[at] })}
              />
            </section>
          )}
          <VoucherRow
            vouchers={product.vouchers}
            shop={product.info.nhacungcap_id}
            signIn={signIn}
            onApply={() => add(product, true)}
          />
          <div className="block row">
            <Picture className="shop-picture" src={shopPicture(product.info.files)} />
            <h3 className="grow two-lines">{product.info.tennhacungcap}</h3>
            <span className="muted">Xem thông tin</span>
          </div>
          <DetailRows
            rows={[
              ['Danh mục', product.Category.map(({ name }) => name).join(', ')],
              ['Người bán', product.info.tennhacungcap],
              ['Thương hiệu', 'Drivana'],
              ['Xuất xứ', 'Nhật Bản'],
            ]}
          />
          <section className="block">
            <h2>Mô tả sản phẩm</h2>
            <StoredHtml html={product.info.description ?? ''} />
          </section>
          <ReviewBlock
            product={product.id}
            revision={product.loadedAt}
            end={
              <IonButton size="small" fill="outline" onClick={() => rate(product.id)}>
                <Icon icon={createOutline} />
                &nbsp;Đánh giá
              </IonButton>
            }
          >
            {(review) => <ReviewRow key={review.id} review={review} onPhoto={false} />}
          </ReviewBlock>
          <h2 className="row others-heading">
            <span className="grow">Sản phẩm hay được mua kèm</span>
            <Icon icon={arrowForward} className="muted" />
          </h2>
          <BoughtTogether picture={photoFallbackImage} />
        </>
      )}
    </Screen>
  );
}

function Head({ product }: { product: ShownProduct }) {
  const { title, star, daban } = product.info;
  const { price, before } = priceOf(product, product.choice);
  return (
    <DetailHead
      name={title}
      price={inDong(price)}
      before={before === undefined ? undefined : inDong(before)}
      star={star}
      facts={`${star ?? 0} | Đã bán : ${daban ?? 0}`}
    />
  );
}
