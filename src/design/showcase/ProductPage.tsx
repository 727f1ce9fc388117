/*
 * Fills ProductScreen for products whose buy button goes straight to the cart. It adds the shop
 * row, a button that opens the review sheet and the footer, and passes most of its own props on
 * untouched. Its callers need to give only plain data.
 */
import { IonButton } from '@ionic/react';
import { createOutline } from 'ionicons/icons';
import { open } from '~/core/screen/navigation';
import { useDialogs } from '~/core/screen/useDialogs';
import { Icon } from '~/core/widgets/Icon';
import { ShopRow } from '~/marketplace/detail/ShopRow';
import { useReviewSheet } from '../useReviewSheet';
import { ProductScreen } from './ProductScreen';
import type { ShownProduct } from './products';

interface Props {
  product: ShownProduct;
  star: string;
  back: string;
  capacities: string[];
  /** The place of the one that is chosen at first. */
  chosen: number;
  /**
   * Left out, it reaches ProductScreen as undefined, and the default order there applies.
   */
  others?: number[];
}

/** A product that can be bought at once, and rated. */
export function ProductPage({ capacities, ...props }: Props) {
  const { shop } = props.product;
  const { inDevelopment } = useDialogs();
  const writeReview = useReviewSheet();
  return (
    <ProductScreen
      {...props}
      capacities={capacities.map((text) => ({ text }))}
      shop={<ShopRow name={shop.name} picture={shop.logo} onOpen={inDevelopment} whole />}
      review={
        <IonButton size="small" fill="outline" onClick={writeReview}>
          <Icon icon={createOutline} />
          &nbsp;Đánh giá
        </IonButton>
      }
      footer={
        <>
          <IonButton fill="outline" onClick={inDevelopment}>
            Thêm vào giỏ
          </IonButton>
          <IonButton onClick={() => open('/cart')}>Mua ngay</IonButton>
        </>
      }
    />
  );
}
