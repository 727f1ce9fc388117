import { chevronForward, ticketOutline } from 'ionicons/icons';
import { useRef } from 'react';
import { equals, unlessRefused } from '~/core/backend/reply';
import { pause } from '~/core/pause';
import { openSheet, Sheet } from '~/core/screen/sheet';
import { useRecord } from '~/core/screen/useRecord';
import { Icon } from '~/core/widgets/Icon';
import { loadShopVouchers, type ShopVoucher, voucherTag } from '~/marketplace/vouchers/vouchers';
import { VoucherChoice } from './VoucherChoice';
import '~/marketplace/cart/cart.css';

/** By shop, the vouchers that came soon enough. */
export type Offered = Readonly<Record<string, ShopVoucher[]>>;

const PATIENCE = 600; // ms

/** The cart waits a moment for its shops' vouchers: rows that come later would push away what one is about to tap. */
export async function offeredSoon(shops: (number | string)[], buyer: string | null): Promise<Offered> {
  const offered: Record<string, ShopVoucher[]> = {};
  const asked = shops.map(async (shop) => {
    offered[shop] = await unlessRefused(loadShopVouchers(shop, buyer), []);
  });
  await Promise.race([Promise.allSettled(asked), pause(PATIENCE)]);
  return { ...offered };
}

interface Props {
  shop: number | string;
  buyer: string | null;
  /** What came with the cart; when it didn't, the row's place is kept free. */
  offered: ShopVoucher[] | undefined;
  /** What is selected of the shop. */
  subtotal: number;
  voucher: ShopVoucher | undefined;
  onOpen: () => void;
  /** The voucher as the shop now has it; undefined when it is withdrawn. */
  onSeen: (voucher: ShopVoucher, now: ShopVoucher | undefined) => void;
}

/** A shop's row in the cart: shown when the shop has vouchers, with the tag of the one that counts. */
export function ShopVoucherPicker({ shop, buyer, offered, subtotal, voucher, onOpen, onSeen }: Props) {
  const unread = useRef(offered);
  const vouchers = useRecord({
    key: shop,
    revision: `${subtotal} ${voucher?.id}`,
    async load() {
      const list = unread.current ?? (await loadShopVouchers(shop, buyer));
      unread.current = undefined;
      if (voucher) onSeen(voucher, sameIn(list, voucher));
      return list;
    },
  });
  const list = vouchers.data ?? offered;
  if (!list?.length) return offered ? null : <div className="row cart-voucher" />;
  return (
    <button type="button" className="plain row cart-voucher" onClick={onOpen}>
      <Icon icon={ticketOutline} color="warning" />
      <span className="grow">Voucher của shop</span>
      {voucher && <span className="cart-tag">{voucherTag(voucher)}</span>}
      <Icon icon={chevronForward} className="muted" />
    </button>
  );
}

const sameIn = (list: ShopVoucher[], voucher: ShopVoucher) => list.find(({ id }) => equals(id, voucher.id));

/** Offers a shop's vouchers for what is selected of it. */
export const chooseVoucher = (vouchers: ShopVoucher[], subtotal: number, chosen: ShopVoucher | undefined) =>
  openSheet<ShopVoucher>({ label: 'Chọn Voucher' }, (close) => (
    <Sheet title="Chọn Voucher" close={close}>
      <div className="cart-vouchers">
        <VoucherChoice vouchers={vouchers} subtotal={subtotal} chosen={chosen?.id} onChoose={close} />
      </div>
    </Sheet>
  ));
