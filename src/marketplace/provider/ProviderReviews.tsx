import { useState } from 'react';
import { listOf, rowsOf } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { usePagedList } from '~/core/screen/usePagedList';
import { useVisitState } from '~/core/screen/useVisitState';
import { NETWORK_CALM } from '~/core/texts';
import { PagedRows } from '~/core/widgets/PagedRows';
import type { Count } from '../notices/count';
import { ReviewRow } from '../reviews/ReviewRow';
import type { ReviewItem } from '../reviews/reviews';
import { askFor, type Earner } from './earner';
import { HeaderSegments } from './HeaderSegments';

/** Each tab's label, and what its number of reviews is called. */
const tabs = {
  all: ['Tất cả', 'total_review'],
  fiveStar: ['5 sao', 'total_fivestar'],
  fourStar: ['4 sao', 'total_fourstar'],
  threeStar: ['3 sao', 'total_threestar'],
  twoStar: ['2 sao', 'total_twostar'],
  oneStar: ['1 sao', 'total_onestar'],
} as const;

export type ReviewTab = keyof typeof tabs;
export type ReviewTotals = Record<(typeof tabs)[ReviewTab][1], Count>;

/** What providers are sent calls two things by other names. */
export interface SentReview extends Omit<ReviewItem, 'time' | 'img' | 'Category'> {
  time_review: string;
  image_review?: ReviewItem['img'];
}

const reviewOf = ({ time_review, image_review, ...review }: SentReview): ReviewItem => ({
  ...review,
  time: time_review,
  img: listOf(image_review),
});

interface Props {
  route: string;
  earner: Earner;
  script: string;
  back: string;
}

/** What customers say about a shop's goods or a worker's repairs, all of it or by its stars. */
export function ProviderReviews({ route, earner, script, back }: Props) {
  const { entry } = useVisit(route);
  const id = useSignedInId(earner);
  const dialogs = useDialogs();
  const [tab, setTab] = useVisitState<ReviewTab>(entry, 'all');
  const [totals, setTotals] = useState<Partial<ReviewTotals>>({});

  const list = usePagedList({
    key: entry && id ? `${id} ${tab}` : null,
    revision: entry,
    size: 10,
    covered: true,
    async load(page) {
      const reply = await askFor<SentReview[], ReviewTotals>(script, earner, id, { ...page, nametab: tab });
      const items = rowsOf(reply).map(reviewOf);
      setTotals(reply);
      return { items, total: reply[tabs[tab][1]] };
    },
    idOf: (review) => review.id,
    failed: () => void dialogs.message(NETWORK_CALM),
  });

  const labels = Object.fromEntries(
    Object.entries(tabs).map(([value, [label, total]]) => [value, `${label} (${totals[total] ?? 0})`]),
  ) as Record<ReviewTab, string>;

  return (
    <Screen
      title="Xem đánh giá khách hàng"
      back={back}
      header={<HeaderSegments labels={labels} chosen={tab} onChoose={setTab} onAgain={list.reload} />}
    >
      <PagedRows list={list}>
        <div className="block">
          {list.items.map((review) => (
            <ReviewRow key={review.id} review={review} forProvider numbered />
          ))}
        </div>
      </PagedRows>
    </Screen>
  );
}
