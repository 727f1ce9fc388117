import { pricetagOutline } from 'ionicons/icons';
import { numberOf } from '~/core/format/numbers';
import { Icon } from '~/core/widgets/Icon';
import type { Count } from '../notices/count';
import type { Marketer } from './marketers';
import type { Offer, PeriodListSettings } from './PeriodList';

/** A percentage off chosen products or services for some days. Numbers may arrive as text. */
export interface Programme extends Offer {
  title: string;
  /** In percent. */
  mucthuong: Count;
  /** How many orders it is good for. */
  gioihan: Count;
  /** Of shops, and of repair companies. */
  product?: { sanpham_id: Count }[];
  service?: { dichvu_id: Count }[];
}

export const programmeList = (
  marketer: Marketer,
  own: Pick<PeriodListSettings<Programme>, 'route' | 'title' | 'adds' | 'edits' | 'light' | 'deleted'>,
): PeriodListSettings<Programme> => ({
  ...own,
  marketer,
  what: 'Programme',
  silent: true,
  empty: 'Chưa có chương trình',
  question: 'Xóa chương trình này khỏi danh mục ?',
  nameOf: ({ title }) => title,
  draw: ({ mucthuong, gioihan }) => (
    <div className="own-offer-terms wraps">
      <Icon icon={pricetagOutline} />
      <span className="grow">
        <strong>Giảm giá: {numberOf(mucthuong)}%</strong>
        <span className="muted">Giới hạn số lượng đặt: {gioihan}</span>
      </span>
    </div>
  ),
});
