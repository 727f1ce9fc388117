import { equals } from '~/core/backend/reply';

/** A part as feeds and lists carry it. Numbers may arrive as text. */
export interface ProductCard {
  id: number | string;
  imageCourse: string;
  title: string;
  price: number | string;
  /** In percent; above 0 the part is sold for less. */
  discount?: number | string;
  /** How far away it is, as the backend words it. */
  kilomet?: string;
  daban?: number | string;
  star?: number | string;
  /** 0 in stock; anything else, also nothing, is sold out. */
  role?: number | string;
}

export const isSoldOut = ({ role }: ProductCard): boolean => !equals(role, 0);

/** A repair or rescue service as feeds and lists carry it. */
export interface ServiceCard {
  id: number | string;
  image: string;
  name: string;
  tennhacungcap?: string;
  price: number | string;
  kilomet?: string;
  dadung?: number | string;
  star?: number | string;
  is_cuuho?: number | string;
}

/** One hot deal: a part when `is_product` is 1, else a service whose keys are named like a part's. */
export type HotDealItem = ProductCard & {
  is_product: number | string;
  nhacungcap_id?: number | string;
};

export const hotDealService = (deal: HotDealItem): ServiceCard => ({
  id: deal.id,
  image: deal.imageCourse,
  name: deal.title,
  tennhacungcap: String(deal.nhacungcap_id ?? ''),
  price: deal.price,
  kilomet: deal.kilomet,
  dadung: deal.daban,
  star: deal.star,
});
