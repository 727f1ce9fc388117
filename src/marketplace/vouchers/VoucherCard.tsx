import { checkmark } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { Icon } from '~/core/widgets/Icon';
import type { ShopVoucher } from './vouchers';
import './vouchers.css';

interface Props {
  voucher: Pick<ShopVoucher, 'voucher_name' | 'description' | 'time_end'>;
  /** What it is good for, where the description doesn't say. */
  condition?: string;
  /** For a voucher that can't be used now. */
  dimmed?: boolean;
  /** What the buyer can do with it. */
  end?: ReactNode;
}

/** One voucher of a shop, for a sheet or a strip. */
export const VoucherCard = ({ voucher, condition, dimmed = false, end }: Props) => (
  <div className={`voucher ${dimmed ? 'voucher-dimmed' : ''}`}>
    <strong className="voucher-name">{voucher.voucher_name?.toUpperCase()}</strong>
    <div className="grow voucher-body">
      <div className="voucher-text">
        {/* A price goes to the next line as a whole. */}
        <p className={condition && 'strong'}>{voucher.description?.replace(/(\d) đ/g, '$1\u00a0đ')}</p>
        {condition && <p className="small">{condition}</p>}
        <p className="small muted">Hạn sử dụng: {voucher.time_end}</p>
      </div>
      <div className="voucher-end">{end}</div>
    </div>
  </div>
);

interface TickProps {
  label: string;
  ticked: boolean;
  onTap: () => void;
}

/** For the end of a voucher that can be chosen. */
export const VoucherTick = ({ label, ticked, onTap }: TickProps) => (
  <button type="button" className="plain voucher-tick" aria-pressed={ticked} aria-label={label} onClick={onTap}>
    {ticked && <Icon icon={checkmark} />}
  </button>
);

/** For the end of one that the order is too small for. */
export const VoucherUnfit = () => (
  <p className="small voucher-unfit">
    Không đạt
    <br />
    điều kiện
  </p>
);
