import { useState } from 'react';
import { typedNumber } from '~/core/format/numbers';
import { useDialogs } from '~/core/screen/useDialogs';

/** What a product's variants differ in: a colour, a size. Its values stand between commas. */
export interface VariantDimension {
  productVariantChildName: string;
  productVariantChildValue: string;
}

/** One value of each dimension, with what it costs and how many there are, as typed. */
export interface VariantRow {
  0: string;
  1: string;
  price: string;
  count: string;
}

export interface Variants {
  on: boolean;
  toggle: () => void;
  dimensions: VariantDimension[];
  rows: VariantRow[];
  /** The rows for what is typed by now: a tap on the form's button may come before they are drawn. */
  latest: VariantRow[];
  /** Typing alone leaves the rows as they are; `build` makes them anew once the field is left. */
  type: (index: number, change: Partial<VariantDimension>) => void;
  build: () => void;
  add: () => void;
  remove: (index: number) => void;
  fill: (index: number, change: Partial<Pick<VariantRow, 'price' | 'count'>>) => void;
}

const noDimension: VariantDimension = { productVariantChildName: '', productVariantChildValue: '' };
const empty = { on: false, dimensions: [noDimension], rows: [] as VariantRow[] };

/** Every value of the first dimension with every one of the second. */
export function rowsOf([first, second]: VariantDimension[]): VariantRow[] {
  const valuesOf = (dimension = noDimension) => dimension.productVariantChildValue.split(',');
  if (!first?.productVariantChildValue) return [];
  return valuesOf(first).flatMap((one) =>
    valuesOf(second).map((other) => ({ 0: one, 1: other, price: '', count: '' })),
  );
}

/** The rows of these dimensions. What was typed into them stays for as long as they are the same. */
const rebuilt = (rows: VariantRow[], dimensions: VariantDimension[]): VariantRow[] => {
  const now = rowsOf(dimensions);
  const same =
    now.length === rows.length && now.every((row, index) => row[0] === rows[index]?.[0] && row[1] === rows[index]?.[1]);
  return same ? rows : now;
};

/** The variants that are added to a product. */
export function useVariants(on: boolean): Variants {
  const [held, setHeld] = useState({ ...empty, on });
  const dialogs = useDialogs();
  const change = (dimensions: VariantDimension[]) =>
    setHeld((held) => ({ ...held, dimensions, rows: rebuilt(held.rows, dimensions) }));
  const { dimensions } = held;
  return {
    ...held,
    latest: rebuilt(held.rows, dimensions),
    toggle: () => setHeld((held) => ({ ...empty, on: !held.on })),
    type: (index, change) =>
      setHeld((held) => ({
        ...held,
        dimensions: held.dimensions.map((one, at) => (at === index ? { ...one, ...change } : one)),
      })),
    build: () => setHeld((held) => ({ ...held, rows: rebuilt(held.rows, held.dimensions) })),
    add: () => change([...dimensions, noDimension]),
    remove(index) {
      if (dimensions.length === 1) return void dialogs.message('Bạn không được xóa biến thể còn lại !');
      change(dimensions.filter((_, at) => at !== index));
    },
    fill: (index, change) =>
      setHeld((held) => ({ ...held, rows: held.rows.map((row, at) => (at === index ? { ...row, ...change } : row)) })),
  };
}

const numbersOf = ({ price, count, ...values }: VariantRow) => ({
  ...values,
  price: typedNumber(price),
  count: typedNumber(count),
});

/** Whether any row lacks its price or its count. */
export const isIncomplete = (rows: VariantRow[]): boolean =>
  rows.map(numbersOf).some(({ price, count }) => !price || !count);

/** The rows as they travel. */
export const tableOf = (rows: VariantRow[]): string => JSON.stringify(rows.map(numbersOf));
