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
import { InfoNote } from '~/core/widgets/InfoNote';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import type { Count } from '~/marketplace/notices/count';
import './account.css';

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

function Rating({ of }: { of: ShipperRating }) {
  const criteria = [
    { label: 'Hủy đơn hàng , hoàn trả', value: of.huydon, text: of.labelhuydon },
    { label: 'Điểm đánh giá từ khách hàng', value: of.diemdanhgia, text: of.labeldiemdanhgia },
  ];
  return (
    <>
      <section className="card rating-score">
        <h2>Hiệu quả hoạt động của bạn</h2>
        <p className="rating-figure">
          {of.danhgia} <InfoNote about="Hiệu quả hoạt động của bạn" text={of.labeldanhgia} />
        </p>
      </section>
      <section className="card rating-halves">
        <div>
          <p className="rating-figure">{of.diemphat}</p>
          <p>Điểm phạt</p>
          <p className="small muted">Tuần trước: {of.diemphattuantruoc}</p>
        </div>
        <div>
          <p className="rating-figure">{of.mucphat}</p>
          <p>Các mức phạt hiện tại</p>
        </div>
      </section>
      <section className="card">
        <h2>Các tiêu chí đánh giá</h2>
        {criteria.map(({ label, value, text }) => (
          <div key={label} className="row rating-row">
            <span className="grow">
              {label} <InfoNote about={label} text={text} />
            </span>
            <strong>{value}</strong>
          </div>
        ))}
      </section>
    </>
  );
}
