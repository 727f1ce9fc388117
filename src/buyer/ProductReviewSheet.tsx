import { openSheet, Sheet } from '~/core/screen/sheet';
import type { Work } from '~/core/screen/useWork';
import { type ReviewDraft, reviewProduct } from '~/marketplace/reviews/reviews';
import { ReviewForm } from './ReviewForm';

interface Rated {
  product: number | string | undefined;
  draft: ReviewDraft;
  signIn: () => void;
  /** The text of the button that sends it. */
  action?: string;
  /** In place of a review for the product's own page. */
  send?: (review: ReviewDraft, nguoilienhe: string) => Promise<void>;
  below?: Work;
}

/** Lets a buyer rate a product; true once the review was taken. */
export const ProductReviewSheet = ({ product, draft, signIn, action, send, below }: Rated): Promise<true | undefined> =>
  openSheet<true>({ label: 'Đánh giá sản phẩm' }, (close) => (
    <Sheet title="Đánh giá sản phẩm" close={close}>
      <ReviewForm
        draft={draft}
        action={action ?? 'Đánh giá'}
        missing={product ? undefined : 'Không tìm thấy sản phẩm.'}
        signIn={signIn}
        send={send ?? ((review, buyer) => reviewProduct(product ?? '', buyer, review))}
        onSent={() => close(true)}
        below={below}
      />
    </Sheet>
  ));
