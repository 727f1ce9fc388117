import { emptyDataImage, emptyVoucherImage } from './pictures';
import './widgets.css';

interface Props {
  text?: string;
  picture?: 'data' | 'voucher';
}

/** Stands in place of an empty list. */
export const EmptyDataNotice = ({ text = 'Chưa có dữ liệu', picture = 'data' }: Props) => (
  <div className="empty-notice">
    {picture === 'data' ? (
      <img src={emptyDataImage} alt="" width="160" height="120" />
    ) : (
      <img src={emptyVoucherImage} alt="" className="empty-voucher" />
    )}
    <p className="muted">{text}</p>
  </div>
);
