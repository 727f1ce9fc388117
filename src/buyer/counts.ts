import { get } from '~/core/backend/client';
import { dataOf } from '~/core/backend/reply';
import { useSignedInId } from '~/core/screen/session';
import { useRecord } from '~/core/screen/useRecord';

export const loadCartCount = async (nguoilienhe: string): Promise<number> =>
  Number(dataOf(await get<{ soluong?: number }[]>({ func: 'gsoluonggiohang', nguoilienhe }))[0]?.soluong ?? 0);

export const countNotification = async (nguoilienhe: string): Promise<number> =>
  Number(dataOf(await get<{ total?: number }[]>({ func: 'countNotification', nguoilienhe }))[0]?.total ?? 0);

/** A count of the signed-in buyer's, asked for at each entry of a screen; 0 for anyone else, and until it is known. */
function useCount(load: (nguoilienhe: string) => Promise<number>, entry: number) {
  const buyer = useSignedInId('buyer');
  const { data = 0, reload } = useRecord({
    key: entry ? buyer : null,
    revision: entry,
    load: () => load(buyer ?? ''),
  });
  return { count: data, reload };
}

/** For `CartBadge`: what the backend says is in the cart. */
export const useCartCount = (entry: number) => useCount(loadCartCount, entry);

/** For `BuyerTabBar`: unread notices. */
export const useNoticeCount = (entry: number) => useCount(countNotification, entry);
