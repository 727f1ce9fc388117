import { ticketOutline } from 'ionicons/icons';
import { equals } from '~/core/backend/reply';
import { formatPrice, inDong, numberOf } from '~/core/format/numbers';
import { Icon } from '~/core/widgets/Icon';
import { saysSame } from '../editor/saysSame';
import type { Count } from '../notices/count';
import { isOnDays, type Marketer } from './marketers';
import type { Offer, PeriodListSettings } from './PeriodList';

/** A voucher as its provider keeps it. Numbers may arrive as text. */
export interface OwnVoucher extends Offer {
  voucher_name: string;
  /** The days again, for an earlier list. */
  time_start?: string;
  time_end?: string;
  ma_giam_gia: string;
  /** 1 for all that the provider offers, 0 for what was chosen. */
  flag: Count;
  /** On what occasion it is given; only earlier screens tell. */
  voucher_type_id?: Count;
  /** 1 an amount, 2 a percentage; 3 and 4 the same given back in coins. */
  voucher_discount_type_id: Count;
  name_discount_type: string;
  muc_gia_km: Count;
  gia_tri_don_hang: Count;
  so_luong_ma: Count;
  /** Of shops, and of repair companies. */
  product?: { service_item_id: Count }[];
  service?: { dichvu_id: Count }[];
}

const units: Record<string, string> = { '1': 'đ', '3': 'xu' };

/** Coins and đồng are whole; a percentage may have a fraction. */
export const isAmount = (type: Count | undefined) => String(type) in units;

export const formatValue = ({ voucher_discount_type_id, muc_gia_km }: OwnVoucher) =>
  isAmount(voucher_discount_type_id) ? formatPrice(muc_gia_km) : String(numberOf(muc_gia_km));

export const isVoucherAsSent = (
  voucher: OwnVoucher,
  sent: { codeVoucher: string; nameVoucher: string; selectedDateStart: string; selectedDateEnd: string },
): boolean =>
  voucher.ma_giam_gia === sent.codeVoucher &&
  saysSame([voucher.voucher_name], [sent.nameVoucher]) &&
  isOnDays(voucher, sent);

export const voucherList = (
  marketer: Marketer,
  own: Pick<PeriodListSettings<OwnVoucher>, 'route' | 'adds' | 'edits'>,
): PeriodListSettings<OwnVoucher> => ({
  ...own,
  marketer,
  what: 'Voucher',
  title: 'Chương trình của shop',
  empty: 'Chưa có voucher',
  question: 'Xóa mã giảm giá này khỏi danh mục ?',
  deleted: 'Xóa mã giảm giá thành công!',
  nameOf: ({ voucher_name }) => voucher_name,
  draw: (voucher) => (
    <div className="own-offer-terms wraps">
      <Icon icon={ticketOutline} />
      <span className="grow">
        <strong>
          {formatValue(voucher)} {units[String(voucher.voucher_discount_type_id)] ?? '%'}
        </strong>
        <span>Đơn tối thiểu : {inDong(voucher.gia_tri_don_hang)}</span>
        <span className="muted">{equals(voucher.flag, 1) ? 'Voucher toàn shop' : 'Voucher sản phẩm'}</span>
      </span>
      <span className="own-offer-code">{voucher.ma_giam_gia}</span>
    </div>
  ),
});
