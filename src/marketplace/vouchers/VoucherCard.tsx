import type { ReactNode } from 'react';
import type { ShopVoucher } from './vouchers';
import './vouchers.css';

interface Props {
  voucher: ShopVoucher;
  /** For a voucher that can't be used now. */
  dimmed?: boolean;
  /** What the buyer can do with it. */
  end?: ReactNode;
}

/** One voucher of a shop, for a sheet or a strip. */
export const VoucherCard = ({ voucher, dimmed = false, end }: Props) => (
  <div className={`voucher ${dimmed ? 'voucher-dimmed' : ''}`}>
    <strong className="voucher-name">{voucher.voucher_name.toUpperCase()}</strong>
    <div className="grow voucher-body">
      <div className="voucher-text">
        {/* A price goes to the next line as a whole. */}
        <p>{voucher.description.replace(/(\d) đ/g, '$1\u00a0đ')}</p>
        <p className="small muted">Hạn sử dụng: {voucher.time_end}</p>
      </div>
      <div className="voucher-end">{end}</div>
    </div>
  </div>
);
