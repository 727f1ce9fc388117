import { flameOutline, personOutline, ribbonOutline } from 'ionicons/icons';
import { equals } from '~/core/backend/reply';
import { numberOf, wholeNumber } from '~/core/format/numbers';
import { link, type RouteState } from '~/core/screen/navigation';
import type { FilterEntry } from '~/marketplace/vehicles/vehicles';
import type { FilteredList, LabelledCard } from './api';

/** One of a screen's lists. */
export interface Segment extends FilteredList {
  /** A line for each text. */
  label: string[];
  icon: string;
  /** What its cards say of a reduced price: how it was before, and how the new one is written. */
  oldPrice: boolean;
  reducedUnit: ' đ' | 'đ';
  tag?: (item: LabelledCard) => { labelTitle: string; bgColor: 'primary' | 'warning' } | undefined;
}

export interface ListsSettings {
  route: string;
  back: string;
  /** The first one is in view at each entry. */
  segments: Record<string, Segment>;
  /** The route name to which the cart and a product lead back. */
  name: (category: string | undefined) => string;
  /** What a product's page is told of the list from which it was opened. */
  marks: (segment: string) => RouteState;
  /** What the lists are asked for, by what the buyer has saved. */
  narrow: (filter: FilterEntry[], category: string | undefined) => FilterEntry[];
  /** Lets the buyer change the filter. */
  filters: boolean;
  /** What it says in place of an empty list; without it, that there is no data. */
  empty?: Record<string, string>;
  /** Of its messages. */
  header: string;
}

const forYou = { script: 'list-service-for-you.php', list: 'productRand', icon: personOutline };
const bestSeller = { script: 'list-service-best-seller.php', list: 'selling', icon: ribbonOutline };
const promotion = { script: 'list-service-promotion.php', list: 'productPromotion', icon: flameOutline };

const reduction = ({ discount }: LabelledCard) =>
  wholeNumber(discount) > 0 ? ({ labelTitle: `Giảm ${numberOf(discount)}%`, bgColor: 'warning' } as const) : undefined;

const standing = ({ duoctaitro, is_new }: LabelledCard) => {
  if (equals(duoctaitro, 1)) return { labelTitle: 'Được tài trợ', bgColor: 'warning' } as const;
  return equals(is_new, 1) ? ({ labelTitle: 'Mới', bgColor: 'primary' } as const) : undefined;
};

export const vehicleLists: ListsSettings = {
  route: '/vehicleservice3',
  back: '/selectvehicletype',
  segments: {
    productForYou: { ...forYou, label: ['Dành cho bạn'], oldPrice: true, reducedUnit: 'đ' },
    productBestSeller: {
      ...bestSeller,
      label: ['Được tài trợ và', 'bán chạy'],
      oldPrice: true,
      reducedUnit: ' đ',
      tag: standing,
    },
    productPromotion: { ...promotion, label: ['Hot deal'], oldPrice: true, reducedUnit: ' đ', tag: reduction },
  },
  name: () => 'vehicleservice3',
  marks: () => ({ segmentName: 'productForYou' }),
  narrow: (filter) => filter,
  filters: true,
  empty: { productForYou: 'Không tìm thấy sản phẩm của bạn', otherwise: 'Không tìm thấy sản phẩm' },
  header: 'Thông báo',
};

export const categoryLists: ListsSettings = {
  route: '/categoryproductlist',
  back: '/tab2',
  segments: {
    productForYou: { ...forYou, label: ['Dành cho bạn'], sortPrice: 'ASC', oldPrice: false, reducedUnit: 'đ' },
    productPromotion: { ...bestSeller, label: ['Được tài trợ'], sortPrice: '', oldPrice: false, reducedUnit: ' đ' },
    productHotDeal: {
      ...promotion,
      label: ['Hot deal'],
      sortPrice: '',
      oldPrice: true,
      reducedUnit: ' đ',
      tag: reduction,
    },
  },
  name: (category) => link('categoryproductlist', { category }),
  marks: (segmentNameCategory) => ({ segmentNameCategory }),
  // The category takes the place of the kind of part that the buyer has saved, where there is one.
  narrow: (filter, category = '') =>
    filter.map((entry) => (equals(entry.level, 5) ? { id: category, level: '5' } : entry)),
  filters: false,
  header: 'Thông Báo',
};
