import { messageOf, Refused } from '~/core/backend/reply';
import { signedInId } from '~/core/screen/session';
import { useKeptRef } from '~/core/screen/useKeptState';
import { useRecord } from '~/core/screen/useRecord';
import { TRY_LATER_SHORT } from '~/core/texts';
import { useNews } from '../detail/useNews';
import type { ProductDetail } from './api';
import { type Choice, firstChoice, sameChoice } from './choice';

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
}

/**
 * The product of a page. Each entry loads it anew and begins with a fresh choice, unless only the sign-in came between;
 * what changes later is told.
 */
export function useProduct({ id, entry, load, anyVariant }: Options) {
  const news = useNews('Thông Báo');
  const beforeSignIn = useKeptRef<Pick<ShownProduct, 'id' | 'choice'>>('product before the sign-in');
  const { data, error, missing, reload, update } = useRecord<ShownProduct>({
    key: entry ? id : null,
    revision: entry,
    async load(before) {
      if (!id) throw new Error('The address names no product');
      const product = await load();
      const shown = { ...product, id, entry, loadedAt: Date.now() };
      const left = signedInId('buyer') && beforeSignIn.current?.id === id ? beforeSignIn.current : undefined;
      beforeSignIn.current = undefined;
      const known = before?.entry === entry ? before : left;
      if (!known) return { ...shown, choice: firstChoice(product, anyVariant) };
      const { choice, changed } = sameChoice(product, known.choice, anyVariant);
      if (changed.length) news.tell(`${changed.join(', ')} đã thay đổi. Vui lòng chọn lại!`);
      return { ...shown, choice };
    },
    failed: (error) => news.tell(messageOf(error, TRY_LATER_SHORT)),
    covered: true,
  });
  const isGone = error instanceof Refused;
  return {
    product: isGone ? undefined : data,
    missing: missing || isGone,
    error,
    reload,
    /** After a refusal; resolves with whether the buyer has been told what is new. */
    lookAgain: () => news.since(reload),
    choose: (change: Partial<Choice>) =>
      update((product) => ({ ...product, choice: { ...product.choice, ...change } })),
    /** Whoever has to sign in finds the choice again. */
    keepChoice: () => {
      beforeSignIn.current = data;
    },
    /** A late answer about another product changes nothing. */
    setFavourite: (id: string, favourite: 0 | 1) =>
      update((product) => (product.id === id ? { ...product, info: { ...product.info, favourite } } : product)),
  };
}
