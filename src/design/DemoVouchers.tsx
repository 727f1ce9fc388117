import type { ReactNode } from 'react';
import { VoucherCard, VoucherUnfit } from '~/marketplace/vouchers/VoucherCard';

const voucher = { voucher_name: 'giảm 15%', description: 'Giảm 15% (Tối đa 300k)', time_end: '20/02/2022' };
const condition = 'Cho đơn hàng từ 5 triệu';

interface Props {
  /** What can be done with each of those that are good. */
  end: (place: number) => ReactNode;
}

/** Three vouchers, and one that can't be used. */
export const DemoVouchers = ({ end }: Props) => (
  <>
    {[1, 2, 3].map((place) => (
      <VoucherCard key={place} voucher={voucher} condition={condition} end={end(place)} />
    ))}
    <VoucherCard voucher={voucher} condition={condition} dimmed end={<VoucherUnfit />} />
  </>
);
