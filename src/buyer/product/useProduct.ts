import type { Position } from '~/core/device/position';
import { signedInId } from '~/core/screen/session';
import { useRecord } from '~/core/screen/useRecord';
import { loadProduct, type ProductDetail } from './api';
import { type Choice, firstChoice } from './choice';

/** A product with what the buyer has chosen of it, so that neither can outlive the other. */
export interface ShownProduct extends ProductDetail {
  id: string;
  choice: Choice;
  /** Tells one load from the next. */
  loadedAt: number;
}

interface Options {
  id: string;
  entry: number;
  position: () => Promise<Position | undefined>;
  failed: () => void;
}

/** The product of a page. Each entry loads it anew and begins with a fresh choice. */
export function useProduct({ id, entry, position, failed }: Options) {
  const { data, missing, reload, update } = useRecord<ShownProduct>({
    key: entry ? id : null,
    revision: entry,
    async load() {
      if (!id) throw new Error('The address names no product');
      const product = await loadProduct(id, signedInId('buyer'), await position());
      return { ...product, id, choice: firstChoice(product), loadedAt: Date.now() };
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
