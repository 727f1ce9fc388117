import { equals } from '~/core/backend/reply';
import { useRecord } from '~/core/screen/useRecord';
import type { ProductDetail } from './api';
import { type Choice, firstChoice } from './choice';

/** A product with what the buyer has chosen of it, so that neither can outlive the other. */
export interface ShownProduct extends ProductDetail {
  id: string;
  choice: Choice;
  /** The visit that it was loaded for. */
  entry: number;
  /** Tells one load from the next. */
  loadedAt: number;
}

interface Options {
  id: string;
  entry: number;
  load: () => Promise<ProductDetail>;
  /** What is sold out can be chosen, too. */
  anyVariant?: boolean;
  failed: () => void;
}

/** The product of a page. Each entry loads it anew and begins with a fresh choice. */
export function useProduct({ id, entry, load, anyVariant, failed }: Options) {
  const { data, missing, reload, update } = useRecord<ShownProduct>({
    key: entry ? id : null,
    revision: entry,
    async load(before) {
      if (!id) throw new Error('The address names no product');
      const product = await load();
      const choice = firstChoice(product, anyVariant);
      const variant =
        before?.entry === entry && product.Capacity.find(({ id }) => equals(id, before.choice.variant?.id ?? ''));
      return { ...product, id, entry, choice: variant ? { ...choice, variant } : choice, loadedAt: Date.now() };
    },
    failed,
    covered: true,
  });
  return {
    product: data,
    missing,
    reload,
    choose: (change: Partial<Choice>) =>
      update((product) => ({ ...product, choice: { ...product.choice, ...change } })),
    /** A late answer about another product changes nothing. */
    setFavourite: (id: string, favourite: 0 | 1) =>
      update((product) => (product.id === id ? { ...product, info: { ...product.info, favourite } } : product)),
  };
}
