/*
 * Lays out a product page from top to bottom: gallery, heading, choices, vouchers, shop, details,
 * description, reviews and other products. Pages supply the parts that differ as ready nodes, and
 * the rest is read from the product. The one state kept here is the picked capacity; a price that
 * depends on a choice has to come in from the page that holds that choice.
 */
import { IonButton } from '@ionic/react';
import { arrowForward } from 'ionicons/icons';
import { type ReactNode, useState } from 'react';
import { Screen } from '~/core/screen/Screen';
import { openSheet, Sheet } from '~/core/screen/sheet';
import { useDialogs } from '~/core/screen/useDialogs';
import { Carousel } from '~/core/widgets/Carousel';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import { DetailHead } from '~/marketplace/detail/DetailHead';
import { DetailRows } from '~/marketplace/detail/DetailRows';
import { RadioChips } from '~/marketplace/detail/RadioChips';
import { VouchersButton } from '~/marketplace/detail/VouchersButton';
import { Gallery } from '~/marketplace/media/Gallery';
import { ReviewRow } from '~/marketplace/reviews/ReviewRow';
import { CartButton } from '../CartButton';
import { DemoProductCard } from '../DemoProductCard';
import { DemoVouchers } from '../DemoVouchers';
import { offers } from '../products';
import type { ShownProduct } from './products';
import './showcase.css';

interface Props {
  product: ShownProduct;
  star: string;
  /** Where it isn't always the product's own. */
  price?: string;
  /**
   * Either a fixed path or a function, for pages that work out their target at the time of the
   * tap.
   */
  back: string | (() => void);
  /**
   * Callers mark a size that can't be had as disabled instead of dropping it, which keeps the
   * places steady for chosen.
   */
  capacities: { text: string; disabled?: boolean }[];
  /** The place of the one that is chosen at first. */
  chosen: number;
  /** What else there is to choose. */
  choices?: ReactNode;
  /**
   * Required, since each page decides for itself what a tap on the shop does.
   */
  shop: ReactNode;
  /** Beside the heading of the reviews. */
  review?: ReactNode;
  /** The places of the oils that it shows below. */
  others?: number[];
  footer: ReactNode;
}

/** What all pages of a product have in common. */
export function ProductScreen(props: Props) {
  // Defaults are worked out from left to right, so product must stay ahead of price, whose default
  // reads it. ProductDetailPage passes a price for the picked service; ProductPage passes none and
  // gets the product's own. The name review is used again inside the list of reviews further down,
  // where it means one item and hides this button.
  const { product, star, price = product.price, back, capacities, chosen, choices, shop, review, footer } = props;
  // Places in offers, in the order shown: [2, 0, 1, 3] puts the third oil first. A place without
  // an offer is skipped. Each place is also the key of its card, so it should occur once.
  const { others = [0, 1, 2, 3] } = props;
  const { inDevelopment } = useDialogs();
  // The prop counts for the first drawing only. After that the state leads, and a later change of
  // chosen would not move the mark. The capacity has no effect on the price.
  const [capacity, setCapacity] = useState(chosen);
  return (
    <Screen
      title="Thông tin sản phẩm"
      back={back}
      end={<CartButton />}
      footer={<div className="actions">{footer}</div>}
    >
      <Gallery items={product.gallery.map((file) => ({ file, video: false }))} opens={false} />
      <DetailHead
        name={<span className="two-lines">{product.name}</span>}
        price={price}
        before={product.before}
        star={5}
        facts={`${star} | Đã bán : ${product.sold}`}
      />
      <section className="block choice-block">
        <h3>Chọn dung tích:</h3>
        <RadioChips label="Chọn dung tích" options={capacities} chosen={capacity} onChoose={setCapacity} />
        {choices}
      </section>
      <VouchersButton count={2} names={['Lấy mã']} onOpen={VoucherSheet} />
      {shop}
      <DetailRows
        rows={[
          ['Loại phụ tùng', 'Dầu nhớt máy'],
          ['Người bán', product.shop.name],
          ['Thương hiệu', product.shop.name],
          ['Xuất xứ', product.origin],
        ]}
      />
      <section className="block demo-description">
        <h2>Mô tả sản phẩm</h2>
        <Picture src={product.gallery[0]} />
        {product.description.map((paragraph) => (
          <p key={paragraph}>{paragraph}</p>
        ))}
      </section>
      <section className="block">
        <div className="demo-heading">
          <h2 className="grow">Đánh giá</h2>
          {review}
        </div>
        {product.reviews.map((review) => (
          <ReviewRow key={review.id} review={review} photosInRow={4} onPhoto={inDevelopment} />
        ))}
        <button type="button" className="plain accent all-reviews" onClick={inDevelopment}>
          Xem tất cả
        </button>
      </section>
      <div className="demo-heading demo-others">
        <h2 className="grow">Sản phẩm khác</h2>
        <IonButton fill="clear" aria-label="Xem sản phẩm khác" onClick={inDevelopment}>
          <Icon slot="icon-only" icon={arrowForward} />
        </IonButton>
      </div>
      <Carousel label="Sản phẩm khác" width="42%" dots>
        {others.map((at) => offers[at] && <DemoProductCard key={at} {...offers[at]} />)}
      </Carousel>
    </Screen>
  );
}

/**
 * A plain function that runs when the vouchers button is tapped, not a component, despite its
 * capital letter. It therefore calls no hooks itself and leaves them to the component inside the
 * sheet.
 */
const VoucherSheet = () =>
  openSheet({ label: 'Danh sách voucher' }, (close) => (
    <Sheet title="Danh sách voucher" close={close}>
      <Vouchers />
    </Sheet>
  ));

function Vouchers() {
  // The hook needs a component of its own here, as each save button in the sheet uses it.
  const { inDevelopment } = useDialogs();
  return (
    <DemoVouchers
      end={() => (
        <IonButton size="small" fill="outline" onClick={inDevelopment}>
          Lưu
        </IonButton>
      )}
    />
  );
}
