import { IonButton } from '@ionic/react';
import { useEffect, useState } from 'react';
import { signedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork, type Work } from '~/core/screen/useWork';
import { HeldPhotos } from '~/marketplace/media/HeldPhotos';
import { type HeldPhotoSettings, usePhotos } from '~/marketplace/media/usePhotos';
import { emptyReview, type ReviewDraft } from '~/marketplace/reviews/reviews';
import { StarPicker } from '~/marketplace/reviews/StarRating';
import '~/marketplace/reviews/reviews.css';

const photoSettings: HeldPhotoSettings = {
  most: 5,
  header: 'Thông Báo',
  full: 'Bạn chỉ có thể tải lên 5 ảnh.',
  tooMany: 'Bạn chỉ có thể tải lên tất cả 5 ảnh.',
};

interface Props {
  /** What has been written so far. The form keeps it up to date, so that one can close it and go on later. */
  draft: ReviewDraft;
  /** The text of the button that sends it. */
  action: string;
  /** Told in place of sending when there is nothing or nobody to rate. */
  missing?: string;
  /** Offers the sign-in. */
  signIn: () => void;
  send: (review: ReviewDraft, nguoilienhe: string) => Promise<void>;
  /** The review was taken, and the draft is empty again. */
  onSent: () => void;
  /** Of what the form was opened from: whoever closes it early can't open it again before the answer, and send a second one. */
  below?: Work;
}

/** Stars, a text and photos. */
export function ReviewForm({ draft, action, missing, signIn, send, onSent, below }: Props) {
  const [star, setStar] = useState(draft.star);
  const [content, setContent] = useState(draft.content);
  const photos = usePhotos(photoSettings, draft.photos);
  const dialogs = useDialogs();
  const work = useWork();
  const { held } = photos;

  useEffect(() => void Object.assign(draft, { star, content, photos: held }), [draft, star, content, held]);

  const submit = () => (below ? below.run(sendOnce) : sendOnce());
  const sendOnce = () =>
    work.run(async () => {
      const buyer = signedInId('buyer');
      if (!buyer) return signIn();
      const problem =
        missing ||
        (!content.trim() && 'Vui lòng nhập nội dung đánh giá!') ||
        (star < 1 && 'Vui lòng chọn số sao muốn đánh giá!');
      if (problem) return void dialogs.message(problem, 'Thông Báo');
      try {
        await send({ star, content, photos: held }, buyer);
        Object.assign(draft, emptyReview());
        onSent();
      } catch {
        void dialogs.message('Gửi đánh giá thất bại. Vui lòng thử lại sau!', 'Thông Báo');
      }
    });

  return (
    <div className="review-form">
      <StarPicker value={star} onPick={setStar} />
      <IonButton fill="outline" onClick={photos.add}>
        Thêm hình ảnh
      </IonButton>
      <textarea
        rows={6}
        placeholder="Nội dung đánh giá"
        aria-label="Nội dung đánh giá"
        value={content}
        onChange={({ target }) => setContent(target.value)}
      />
      <HeldPhotos photos={photos} />
      <IonButton onClick={submit}>{action}</IonButton>
    </div>
  );
}
