import { pictures } from './pictures';

export interface DemoProduct {
  picture: string;
  name: string;
  price: string;
  star?: string;
}

/** The two shops that the design knows. Their names are also those of the oils that they sell. */
export const shops = {
  first: { name: 'Lubrano', logo: pictures['logo-brand-demo'] },
  second: { name: 'Vantaro', logo: pictures['logo-brand-demo-2'] },
};

/** The four oils of nearly all lists, carts and orders. */
export const oils = {
  synthetic: {
    picture: pictures['home-pd-11'],
    name: 'Dầu nhớt ô tô tổng hợp Lubrano Syntra 5W-30 API SP 4L',
    price: '750.000 đ',
    star: '4.5',
  },
  semiSynthetic: {
    picture: pictures['home-pd-17'],
    name: 'Dầu nhớt ô tô bán tổng hợp Vantaro Duo 5W-30, 10W-40 4L',
    price: '840.000 đ',
    star: '5.0',
  },
  can: {
    picture: pictures['home-pd-15'],
    name: 'Dầu nhớt động cơ Kelvano GT 5W-40 can 4L',
    price: '900.000 đ',
    star: '4.7',
  },
  bottle: {
    picture: pictures['home-pd-16'],
    name: 'Dầu nhớt động cơ Orbelon Pro 5W-30 chai 946ml',
    price: '800.000 đ',
    star: '5.0',
  },
} satisfies Record<string, DemoProduct>;

/** The oils and cans above, as lists offer them. */
export const offers = [
  { product: oils.synthetic, sold: '50' },
  { product: oils.semiSynthetic, sold: '1k' },
  { product: oils.can, sold: '230' },
  { product: oils.bottle, sold: '1k' },
] as const;
