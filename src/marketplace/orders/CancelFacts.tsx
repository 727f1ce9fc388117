import './orders.css';

interface Props {
  /** "Người mua", or who it was otherwise; nothing while that isn't known. */
  by?: string;
  reason?: string;
  time?: string;
}

/** Who ended an order, why and when. */
export const CancelFacts = ({ by, reason, time }: Props) => (
  <dl className="money-rows">
    <div>
      <dt className="muted">Hủy bởi</dt>
      <dd className="accent">{by}</dd>
    </div>
    <div>
      <dt className="muted">Lý do hủy</dt>
      <dd>{reason}</dd>
    </div>
    <div>
      <dt className="muted">Hủy vào lúc</dt>
      <dd>{time}</dd>
    </div>
  </dl>
);
