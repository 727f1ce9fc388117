import { pictures } from './pictures';

export interface DemoProduct {
  picture: string;
  name: string;
  price: string;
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
  },
  semiSynthetic: {
    picture: pictures['home-pd-17'],
    name: 'Dầu nhớt ô tô bán tổng hợp Vantaro Duo 5W-30, 10W-40 4L',
    price: '840.000 đ',
  },
  can: {
    picture: pictures['home-pd-15'],
    name: 'Dầu nhớt động cơ Kelvano GT 5W-40 can 4L',
    price: '900.000 đ',
  },
  bottle: {
    picture: pictures['home-pd-16'],
    name: 'Dầu nhớt động cơ Orbelon Pro 5W-30 chai 946ml',
    price: '800.000 đ',
  },
} satisfies Record<string, DemoProduct>;
