import { useRef } from 'react';
import { choose } from '~/core/screen/useDialogs';

const KEPT =
  'Hình ảnh, video hoặc biến thể bạn gửi lần đầu đã được lưu, dù sau đó bạn đã sửa hoặc xóa. Vui lòng kiểm tra lại!';

/** What a form adds to what is stored: pictures and videos as data URLs, and variants. */
export interface Additions<Variant> {
  media: string[];
  variants: Variant[];
}

interface Settings<Detail, Variant> {
  load: () => Promise<Detail>;
  added: Additions<Variant>;
  /** What the form shows as stored. */
  stored: { media: unknown[]; variants: unknown[] };
  /** Sends the form, with those additions that aren't there yet. */
  update: (additions: Additions<Variant>) => Promise<unknown>;
  /** Whether everything else has come to be as the form says it. */
  isAsSent: (now: Detail) => boolean;
}

const first = <T>(items: T[], count: number): T[] => items.slice(0, Math.max(0, count));

/** Changes a stored product or service, for `useSave`. What a try without an answer has added isn't added again. */
export function useUpdating<Detail extends { imageProduct?: unknown[]; variant: unknown[] }, Variant>() {
  /** In the order in which the backend adds it. */
  const sent = useRef<Additions<Variant>>(undefined);

  return ({ load, added, stored, update, isAsSent }: Settings<Detail, Variant>) => {
    const arrivedIn = ({ imageProduct = [], variant }: Detail): Additions<Variant> => ({
      media: first(sent.current?.media ?? [], imageProduct.length - stored.media.length),
      variants: first(sent.current?.variants ?? [], variant.length - stored.variants.length),
    });
    const restBeside = ({ media, variants }: Additions<Variant>): Additions<Variant> => ({
      media: added.media.filter((one) => !media.includes(one)),
      variants: added.variants.filter((one) => !variants.includes(one)),
    });
    /** Tells of what an earlier try has brought although the form no longer has it. */
    const tellOfKept = ({ media, variants }: Additions<Variant>) => {
      if (media.every((one) => added.media.includes(one)) && variants.every((one) => added.variants.includes(one)))
        return;
      void choose({ header: 'Thông báo', message: KEPT, buttons: [{ text: 'Đóng', value: true }] });
    };
    return {
      async send() {
        const arrived = sent.current ? arrivedIn(await load()) : { media: [], variants: [] };
        const rest = restBeside(arrived);
        sent.current = {
          media: [...arrived.media, ...rest.media],
          variants: [...arrived.variants, ...rest.variants],
        };
        await update(rest);
        tellOfKept(arrived);
      },
      async made() {
        const now = await load();
        const arrived = arrivedIn(now);
        const { media, variants } = restBeside(arrived);
        const isMade = !media.length && !variants.length && isAsSent(now);
        if (isMade) tellOfKept(arrived);
        return isMade;
      },
    };
  };
}
