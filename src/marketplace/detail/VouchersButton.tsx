import { chevronForward, ticketOutline } from 'ionicons/icons';
import { Icon } from '~/core/widgets/Icon';
import './detail.css';

interface Props {
  count: number;
  /** Some of them, as far as there is room. */
  names: string[];
  onOpen: () => void;
}

/** How many vouchers there are, and the way to them. */
export const VouchersButton = ({ count, names, onOpen }: Props) => (
  <button type="button" className="plain block row" onClick={onOpen}>
    <Icon icon={ticketOutline} color="warning" />
    <span>{count} Mã giảm giá</span>
    <span className="grow voucher-names">
      {names.map((name, index) => (
        <span key={index}>{name}</span>
      ))}
    </span>
    <Icon icon={chevronForward} className="muted" />
  </button>
);
