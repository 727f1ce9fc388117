import { useRef } from 'react';
import { equals } from '~/core/backend/reply';
import { announce } from '~/core/screen/useDialogs';
import { type Change, changing } from './changing';

const KEPT =
  'Hình ảnh, video hoặc biến thể bạn gửi lần đầu đã được lưu, dù sau đó bạn đã sửa hoặc xóa. Vui lòng kiểm tra lại!';

/** The new pictures and videos of a form, as data URLs, and its new variants. */
export interface Additions<Variant> {
  media: string[];
  variants: Variant[];
}

type Rows = { id: number | string }[];

interface Update<Detail, Facts, Variant> extends Omit<Change<Detail, Facts>, 'update' | 'isWhole'> {
  added: Additions<Variant>;
  /** Sends the values, and those additions that aren't stored yet. */
  update: (facts: Facts, additions: Additions<Variant>, now: Detail) => Promise<unknown>;
}

const newSince = (before: Rows = [], now: Rows = []): number =>
  now.filter(({ id }) => !before.some((one) => equals(one.id, id))).length;

/**
 * `changing` for a product or a service. Pictures and variants that were stored by a request without a response aren't sent
 * again.
 */
export function useUpdating<Detail extends { imageProduct?: Rows; variant: Rows }, Facts extends object, Variant>() {
  /** All additions sent so far, in the order in which the backend stores them, and the record before the first request. */
  const sent = useRef<Additions<Variant> & { before: Detail }>(undefined);

  return ({ added, update, ...change }: Update<Detail, Facts, Variant>) => {
    const arrivedIn = (now: Detail): Additions<Variant> => {
      const { before = now, media = [], variants = [] } = sent.current ?? {};
      return {
        media: media.slice(0, newSince(before.imageProduct, now.imageProduct)),
        variants: variants.slice(0, newSince(before.variant, now.variant)),
      };
    };
    const restBeside = ({ media, variants }: Additions<Variant>): Additions<Variant> => ({
      media: added.media.filter((one) => !media.includes(one)),
      variants: added.variants.filter((one) => !variants.includes(one)),
    });
    /** Tells the user if an earlier request has stored pictures or variants that were removed from the form since. */
    const tellOfKept = ({ media, variants }: Additions<Variant>) => {
      const isLeft =
        media.every((one) => added.media.includes(one)) && variants.every((one) => added.variants.includes(one));
      if (!isLeft) announce(KEPT);
    };
    return changing({
      ...change,
      async update(facts, now) {
        const arrived = arrivedIn(now);
        const rest = restBeside(arrived);
        sent.current = {
          before: sent.current?.before ?? now,
          media: [...arrived.media, ...rest.media],
          variants: [...arrived.variants, ...rest.variants],
        };
        await update(facts, rest, now);
        tellOfKept(arrived);
      },
      isWhole(now) {
        const arrived = arrivedIn(now);
        const { media, variants } = restBeside(arrived);
        if (media.length || variants.length) return false;
        tellOfKept(arrived);
        return true;
      },
    });
  };
}
