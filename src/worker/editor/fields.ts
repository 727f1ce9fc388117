import type { Id } from '~/core/backend/reply';
import { formatPrice, typedNumber } from '~/core/format/numbers';
import { findable } from '~/core/format/search';
import { type FitChoices, idsIn } from '~/marketplace/vehicles/useVehicleFit';
import type { ServiceCategoryOption, WorkerServiceDetail } from './api';

/** A variant that is added to a service. Its price is as typed; none before anything was. */
export interface VariantRow {
  name: string;
  price?: string;
}

/** What is typed into a service's form or chosen in it, but for pictures and vehicles. */
export interface ServiceFields {
  name: string;
  /** As HTML. */
  description: string;
  category: ServiceCategoryOption | undefined;
  hashtag: string;
  price: string;
  variants: VariantRow[];
  /** The id of a rebook option. */
  rebook: string;
  /** The ids of working days, in the order in which they were ticked. */
  days: Id[];
}

const text = (value: unknown): string => String(value ?? '');

export const noVariant: VariantRow = { name: '' };

export function fieldsOf(stored?: WorkerServiceDetail): ServiceFields {
  const category = stored?.service.at(-1);
  return {
    name: text(stored?.name),
    description: text(stored?.mota),
    category: category && { id: category.id, services_name: category.name },
    hashtag: text(stored?.hashtag),
    price: formatPrice(stored?.price),
    variants: [noVariant],
    rebook: text(stored?.reset_time),
    days: stored?.calendar.map(({ id_calendar }) => id_calendar) ?? [],
  };
}

/** The vehicles of a stored service. Only its last type counts. */
export const vehiclesOf = ({ vehicle, manufacturer, model, year }: WorkerServiceDetail): FitChoices => [
  vehicle.slice(-1),
  manufacturer,
  model,
  year,
];

/** All that a service's form holds but pictures and variants, as it travels. */
export const factsOf = (fields: ServiceFields, vehicles: FitChoices) => ({
  nameService: fields.name,
  textDescription: fields.description,
  selectVehicleId: fields.category?.id ?? '',
  selectVehicleTypeId: vehicles[0]?.[0]?.id ?? '',
  selectManufacturerId: idsIn(vehicles, 2),
  selectModelId: idsIn(vehicles, 3),
  selectYearSXId: idsIn(vehicles, 4),
  priceService: typedNumber(fields.price) ?? '',
  rebookOption: fields.rebook,
  hashtag: findable(fields.hashtag),
  idCalendar: fields.days,
});

export type ServiceFacts = ReturnType<typeof factsOf>;

/** What the form of a stored service says while nobody has touched it. */
export const storedFacts = (service: WorkerServiceDetail): ServiceFacts =>
  factsOf(fieldsOf(service), vehiclesOf(service));

export const isBlank = ({ name, price }: VariantRow): boolean => !name && !price;

/** The variants as they travel: a price that was taken away again is none, one that never was is an empty text. */
export const variantsIn = (rows: VariantRow[]): string =>
  JSON.stringify(
    rows.map(({ name, price }) => ({
      productVariantChildName: name,
      productVariantChildValue: price === undefined ? '' : (typedNumber(price) ?? null),
    })),
  );
