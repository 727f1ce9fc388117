import { emptyDataImage, emptyVoucherImage, noConnectionImage, notBuiltImage } from './pictures';
import './widgets.css';

interface Props {
  text?: string;
  picture?: keyof typeof pictures;
}

const pictures = {
  data: emptyDataImage,
  voucher: emptyVoucherImage,
  connection: noConnectionImage,
  building: notBuiltImage,
};

/** Stands in place of what isn't there, and says why. */
export const EmptyDataNotice = ({ text = 'Chưa có dữ liệu', picture = 'data' }: Props) => (
  <div className="empty-notice">
    <img src={pictures[picture]} alt="" />
    <p className="muted">{text}</p>
  </div>
);
