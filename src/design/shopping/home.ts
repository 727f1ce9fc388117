/*
 * Supplies the fixed contents of the vehicle home: the lists of its panel, the product sections
 * and the deals. A few base cards are defined once and reused, and the deals extend them with an
 * old price and a label.
 */
import type { ComponentProps } from 'react';
import type { DemoProductCard } from '../DemoProductCard';
import { oils } from '../products';
import { makers, models, partKinds, vehicleKinds, years } from '../vehicles';

interface Choice {
  title: string;
  search: string;
  options: string[];
  /**
   * The value picked at the start. Nothing checks that it is among the options, so the model list
   * appends its own starting value.
   */
  first: string;
  /** Stands a step below the maker. */
  ofMaker?: boolean;
}

/** What the bar above the goods tells of the vehicle, each with the list that it is chosen from. */
export const choices: Choice[] = [
  {
    title: 'Loại phương tiện',
    search: 'Tìm loại phương tiện...',
    first: 'Ô tô - xe khách',
    options: vehicleKinds,
  },
  {
    title: 'Hãng sản xuất',
    search: 'Tìm hãng sản xuất...',
    first: 'Toyota',
    options: ['Honda', 'Toyota', ...makers.slice(1)],
  },
  {
    title: 'Model',
    search: 'Tìm model...',
    first: 'Toyota Vios',
    ofMaker: true,
    options: [...models, 'Toyota Vios'],
  },
  {
    title: 'Năm sản xuất',
    search: 'Tìm năm sản xuất...',
    first: '2021',
    ofMaker: true,
    options: years,
  },
  {
    title: 'Loại phụ tùng - dịch vụ',
    search: 'Tìm phụ tùng - dịch vụ...',
    first: 'Dầu nhớt máy',
    options: partKinds,
  },
];

/**
 * The const assertion keeps the exact path as the type, where a plain property would widen to
 * string.
 */
const synthetic = { product: oils.synthetic, sold: '50', stock: 'Còn hàng', to: '/productdetail' as const };
const semiSynthetic = { product: oils.semiSynthetic, sold: '1k', stock: 'Còn hàng', to: '/productdetail2' as const };
/**
 * Carries no path of its own, unlike the two above.
 */
const can = { product: oils.can, sold: '230', stock: 'Hàng sắp về' };

/**
 * Titles are used as keys by the page, so they must differ. The bottle is written out each time
 * because its sales and stock differ between the sections.
 */
export const sections = [
  {
    title: 'Dành cho bạn',
    cards: [synthetic, semiSynthetic, can, { product: oils.bottle, sold: '1k', stock: 'Chỉ còn 5 SP' }],
  },
  {
    title: 'Sản phẩm được tài trợ và bán chạy',
    cards: [semiSynthetic, synthetic, { product: oils.bottle, sold: '533', stock: 'Chỉ còn 3 SP' }, can],
  },
];

const hotSynthetic = { ...synthetic, oldPrice: '975.000 đ', label: 'Giảm 30%' };
const hotSemiSynthetic = { ...semiSynthetic, oldPrice: '1.008.000 đ', label: 'Giảm 20%' };

/**
 * Label and soldOut aren't for the card itself: the page takes them off and draws them as badges
 * over it.
 */
interface HotDeal extends ComponentProps<typeof DemoProductCard> {
  label: string;
  soldOut?: boolean;
}

/**
 * Two deals appear twice as the same object, so position is what tells the six apart. In the
 * third, stock comes after the spread and thereby replaces the text of the base card.
 */
export const hotDeals: HotDeal[] = [
  hotSynthetic,
  hotSemiSynthetic,
  { ...can, stock: 'Hết hàng', oldPrice: '1.000.000 đ', label: 'Giảm 10%', soldOut: true },
  { product: oils.bottle, sold: '533', stock: 'Còn hàng', oldPrice: '920.000 đ', label: 'Giảm 15%' },
  hotSemiSynthetic,
  hotSynthetic,
];
