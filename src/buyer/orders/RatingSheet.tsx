import { IonButton, IonSegment, IonSegmentButton } from '@ionic/react';
import { useEffect, useMemo, useRef, useState } from 'react';
import { uploaded } from '~/core/backend/pictures';
import { equals, isSet } from '~/core/backend/reply';
import { openSheet, Sheet } from '~/core/screen/sheet';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useWork, type Work } from '~/core/screen/useWork';
import { NETWORK_SHORT } from '~/core/texts';
import { Picture } from '~/core/widgets/Picture';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { tellLateChange } from '~/marketplace/orders/lateChanges';
import { emptyReview, type RatedOrder, sendReview } from '~/marketplace/reviews/reviews';
import { ProductReviewSheet } from '../ProductReviewSheet';
import { ReviewForm } from '../ReviewForm';
import {
  formatPreviewOptions,
  loadRatingPreview,
  parties,
  type RatingPreviewItem,
  type RatingTargets,
  rateProduct,
} from './ratings';
import './orders.css';

type Segment = 'product' | keyof typeof parties;

/** By what was ordered. Of a rescue there is only the worker to rate. */
const segments: Record<string, [Segment, label: string][]> = {
  1: [
    ['product', 'Sản phẩm'],
    ['shop', 'Cửa hàng'],
    ['shipper', 'Người giao hàng'],
  ],
  0: [['repair', 'Thợ bảo dưỡng']],
};

/** Lets the buyer rate an order's products and whoever had a part in it; resolves when that was closed. */
export const rateOrder = (order: RatedOrder, below: Work): Promise<void> =>
  openSheet({ label: 'Đánh giá' }, (close) => <RatingSheet order={order} close={close} below={below} />);

interface Props {
  order: RatedOrder;
  close: () => void;
  below: Work;
}

function RatingSheet({ order, close, below }: Props) {
  const ofProducts = equals(order.is_product, 1);
  const offered = segments[order.is_product];
  const [segment, setSegment] = useState<Segment>(ofProducts ? 'product' : 'repair');
  const dialogs = useDialogs();
  const work = useWork();
  const { data, missing, reload } = useRecord({
    key: String(order.banhang_id),
    load: () => loadRatingPreview(order),
    failed: () => dialogs.message(NETWORK_SHORT, 'Thông Báo'),
    covered: true,
  });
  const signIn = () => void dialogs.signIn('tab41');

  const isOpen = useRef(true);
  useEffect(
    () => () => {
      isOpen.current = false;
    },
    [],
  );

  /** A review was taken. If this has been closed since, the list behind it was loaded too early to know. */
  const taken = () => {
    if (!isOpen.current) tellLateChange();
    else if (ofProducts) void reload();
    else close();
  };

  const rate = ({ sanpham_id }: RatingPreviewItem) =>
    ProductReviewSheet({
      product: sanpham_id,
      draft: emptyReview(),
      signIn,
      action: 'Xác nhận',
      below: { run: (task) => work.run(() => below.run(task)) },
      async send(review, buyer) {
        await rateProduct(sanpham_id, buyer, review, order);
        taken();
      },
    });

  return (
    <Sheet title="Đánh giá" close={close}>
      {offered && (
        <IonSegment scrollable value={segment} onIonChange={({ detail }) => setSegment(detail.value as Segment)}>
          {offered.map(([value, label]) => (
            <IonSegmentButton key={value} value={value}>
              {label}
            </IonSegmentButton>
          ))}
        </IonSegment>
      )}
      {missing ? (
        <RetryNotice onRetry={reload} />
      ) : segment === 'product' ? (
        <ul className="rated-products">
          {data?.items.map((item) => (
            <RatingPreviewRow key={item.sanpham_id} item={item} onRate={() => rate(item)} />
          ))}
        </ul>
      ) : (
        <PartyForm
          key={segment}
          segment={segment}
          order={order}
          signIn={signIn}
          targets={data?.targets ?? {}}
          onSent={taken}
          below={below}
        />
      )}
    </Sheet>
  );
}

const RatingPreviewRow = ({ item, onRate }: { item: RatingPreviewItem; onRate: () => void }) => (
  <li className="row wraps">
    <Picture src={uploaded(item.imageCourse)} />
    <div className="grow">
      <p>{item.title}</p>
      {item.detail && <p className="small muted">{formatPreviewOptions(item.detail)}</p>}
    </div>
    {!isSet(item.dadanhgia) && (
      <IonButton size="small" aria-label={`Đánh giá ${item.title}`} onClick={onRate}>
        Đánh giá
      </IonButton>
    )}
  </li>
);

interface PartyProps {
  segment: keyof typeof parties;
  order: RatedOrder;
  targets: RatingTargets;
  signIn: () => void;
  onSent: () => void;
  below: Work;
}

function PartyForm({ segment, order, targets, signIn, onSent, below }: PartyProps) {
  const { title, script, field, id, missing } = parties[segment];
  const party = targets[id];
  const [sent, setSent] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what was sent isn't the beginning of the next one
  const draft = useMemo(emptyReview, [sent]);
  return (
    <>
      <h3 className="rated-party">{title}</h3>
      <ReviewForm
        key={sent}
        action="Xác nhận"
        missing={party ? undefined : missing}
        draft={draft}
        signIn={signIn}
        send={(review, buyer) => sendReview(script, { [field]: party }, buyer, review, order)}
        onSent={() => {
          setSent(sent + 1);
          onSent();
        }}
        below={below}
      />
    </>
  );
}
