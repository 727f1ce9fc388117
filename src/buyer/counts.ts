import { unread, useCount } from '~/marketplace/notices/count';

const cart = { role: 'buyer', func: 'gsoluonggiohang', idField: 'nguoilienhe', total: 'soluong' } as const;

/** For `CartBadge`: what the backend says is in the cart. */
export const useCartCount = (entry: number) => useCount(cart, entry);

/** For `BuyerTabBar`: unread notices. 0 for a visitor, and until it is known. */
export function useNoticeCount(entry: number) {
  const { count = 0, reload } = useCount(unread.buyer, entry);
  return { count, reload };
}
