/*
 * Fetches how the market rates the signed-in courier and shows it in the shared performance view.
 * A visit's entry and the courier's id have to be present before the record gets a key. Once a
 * visit has an entry but no courier is signed in, the effect sends the visitor to the courier home
 * instead. A missing record gives a retry notice, and loaded data goes to Rating, which only maps
 * backend fields to props.
 */
import { useEffect } from 'react';
import { requestUrl } from '~/core/backend/client';
import { dataOf } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { replace } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK_CALM } from '~/core/texts';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import type { Count } from '~/marketplace/notices/count';
import { Performance } from '~/marketplace/provider/Performance';

/** How the market rates a courier, each figure with its explanation. */
export interface ShipperRating {
  danhgia: Count;
  labeldanhgia: string;
  diemphat: Count;
  diemphattuantruoc: Count;
  mucphat: Count;
  huydon: Count;
  labelhuydon: string;
  diemdanhgia: Count;
  labeldiemdanhgia: string;
}

const ROUTE = '/shipperrate';

export function ShipperRatePage() {
  const { entry } = useVisit(ROUTE);
  const shipper_id = useSignedInId('shipper');
  const dialogs = useDialogs();
  // The key joins both values, so id 7 on entry 3 gives "7 3", and a change of either gives
  // another key. It is null until both are set, so the request is keyed to a known courier.
  const rating = useRecord({
    key: entry && shipper_id ? `${shipper_id} ${entry}` : null,
    load: async () => dataOf(await requestUrl<ShipperRating>('shipperrate.php', 'post', { shipper_id })),
    failed: () => void dialogs.message(NETWORK_CALM, 'Thông Báo'),
    covered: true,
  });

  useEffect(() => {
    if (entry && !shipper_id) void replace('/shipperhome');
  }, [entry, shipper_id]);

  return (
    <Screen title="Đánh giá" back="/shipperhome">
      {rating.missing && <RetryNotice onRetry={rating.reload} />}
      {rating.data && <Rating of={rating.data} />}
    </Screen>
  );
}

/**
 * The labels travel as notes beside the figures they explain. The penalty points are grouped apart
 * from the criteria, with diemphat as the present value and diemphattuantruoc as the one before.
 */
const Rating = ({ of }: { of: ShipperRating }) => (
  <Performance
    about="Hiệu quả hoạt động của bạn"
    grade={of.danhgia}
    note={of.labeldanhgia}
    points={{ now: of.diemphat, before: of.diemphattuantruoc, levels: of.mucphat }}
    criteria={[
      { name: 'Hủy đơn hàng , hoàn trả', value: of.huydon, note: of.labelhuydon },
      { name: 'Điểm đánh giá từ khách hàng', value: of.diemdanhgia, note: of.labeldiemdanhgia },
    ]}
  />
);
