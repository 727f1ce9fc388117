import { formatPrice } from '~/core/format/numbers';
import { findable } from '~/core/format/search';
import { type FitChoices, idsIn } from '~/marketplace/vehicles/useVehicleFit';
import type { SellerProductDetail } from './api';

export const KEYWORDS = 'Nhập từ khóa, vd: dầu nhớt, nhớt máy, lọc nhớt, thay nhớt...';

/** What is typed into a product's form. */
export interface ProductFields {
  name: string;
  /** As HTML. */
  description: string;
  hashtag: string;
  price: string;
  count: string;
  unit: string;
  long: string;
  wide: string;
  high: string;
  weight: string;
}

const text = (value: unknown): string => String(value ?? '');

export const fieldsOf = (stored: Partial<SellerProductDetail> = {}): ProductFields => ({
  name: text(stored.title),
  description: text(stored.description),
  // A list joins with commas by itself.
  hashtag: text(stored.hashtag),
  price: formatPrice(stored.price),
  count: formatPrice(stored.count),
  unit: text(stored.donvitinh),
  long: text(stored.chieudai),
  wide: text(stored.chieurong),
  high: text(stored.chieucao),
  weight: text(stored.weight),
});

/** A weight or size as it travels: people write "1,5". */
export const measure = (typed: string): string => typed.trim().replace(',', '.');
export const isMissing = (typed: string): boolean => !(Number(measure(typed)) > 0);

/** What was sold beyond the stock leaves a count below 0, which goes back as it came. */
const ungrouped = (written: string): string => written.replaceAll('.', '');

type Type = SellerProductDetail['category'][number];

/** The vehicles of a stored product. Only its last type counts. */
export const vehiclesOf = ({ service, manufacturer, model, year }: SellerProductDetail): FitChoices => [
  service.slice(-1),
  manufacturer,
  model,
  year,
];

/** All that a product's form holds but pictures and variants, as it travels. */
export const factsOf = (fields: ProductFields, type: Type | undefined, vehicles: FitChoices) => ({
  nameProduct: fields.name,
  textDescription: fields.description,
  selectProductTypeId: type?.id ?? '',
  selectVehicleTypeId: vehicles[0]?.[0]?.id ?? '',
  selectManufacturerId: idsIn(vehicles, 2),
  selectModelId: idsIn(vehicles, 3),
  selectYearSXId: idsIn(vehicles, 4),
  priceProduct: ungrouped(fields.price),
  countProduct: ungrouped(fields.count),
  unitProduct: fields.unit,
  weightProduct: measure(fields.weight),
  longProduct: measure(fields.long),
  wideProduct: measure(fields.wide),
  highProduct: measure(fields.high),
  hashtag: findable(fields.hashtag),
});

export type ProductFacts = ReturnType<typeof factsOf>;

/** What the form of a stored product says while nobody has touched it. */
export const storedFacts = (product: SellerProductDetail): ProductFacts =>
  factsOf(fieldsOf(product), product.category.at(-1), vehiclesOf(product));
