import { format } from 'date-fns';
import { asSent } from './goods';
import type { Market } from './market';

/** A shop's vouchers that hold today, as buyers are told of them. Whether one has saved a voucher is added by the caller. */
export function shopVouchers({ vouchers, clock }: Market, shop: number | string) {
  const today = format(clock.now(), 'yyyy-MM-dd');
  return vouchers
    .filter(({ khomay_id }) => khomay_id === Number(shop))
    .filter(({ ngaybatdau, ngayhethan }) => ngaybatdau <= today && today <= ngayhethan)
    .map(({ ngaybatdau, ngayhethan, ...voucher }) =>
      asSent({ ...voucher, time_end: ngayhethan.split('-').reverse().join('/') }),
    );
}
