import { IonButton } from '@ionic/react';
import { imageOutline } from 'ionicons/icons';
import { useState } from 'react';
import { Sheet, useSheet } from '~/core/screen/sheet';
import { useDialogs } from '~/core/screen/useDialogs';
import { Icon } from '~/core/widgets/Icon';
import { PhotoSourceSheet } from '~/marketplace/media/PhotoSourceSheet';
import { StarRating } from '~/marketplace/reviews/StarRating';

/** Opens a sheet for a review of a product, which keeps what was written until its screen goes. */
export function useReviewSheet(): () => Promise<unknown> {
  const { inDevelopment } = useDialogs();
  const [text, setText] = useState('');
  return useSheet({ label: 'Đánh giá sản phẩm' }, (close) => (
    <Sheet title="Đánh giá sản phẩm" close={close}>
      <div className="review-form">
        <StarRating value={5} large />
        <IonButton
          fill="outline"
          onClick={async () => {
            if (await PhotoSourceSheet()) void inDevelopment();
          }}
        >
          <Icon icon={imageOutline} />
          &nbsp;Thêm hình ảnh
        </IonButton>
        <textarea
          rows={6}
          placeholder="Nội dung đánh giá"
          aria-label="Nội dung đánh giá"
          value={text}
          onChange={({ target }) => setText(target.value)}
        />
        <IonButton onClick={inDevelopment}>Đánh giá</IonButton>
      </div>
    </Sheet>
  ));
}
