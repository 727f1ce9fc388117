import { openSheet, Sheet } from '~/core/screen/sheet';
import { ReviewForm } from './ReviewForm';
import { type ReviewDraft, reviewProduct } from './reviews';

interface Rated {
  product: number | string | undefined;
  draft: ReviewDraft;
  signIn: () => void;
}

/** Lets a buyer rate a product; true once the review was taken. */
export const ProductReviewSheet = ({ product, draft, signIn }: Rated): Promise<true | undefined> =>
  openSheet<true>({ label: 'Đánh giá sản phẩm' }, (close) => (
    <Sheet title="Đánh giá sản phẩm" close={close}>
      <ReviewForm
        draft={draft}
        action="Đánh giá"
        missing={product ? undefined : 'Không tìm thấy sản phẩm.'}
        signIn={signIn}
        send={(review, buyer) => reviewProduct(product ?? '', buyer, review)}
        onSent={() => close(true)}
      />
    </Sheet>
  ));
