import { type ReactNode, useEffect, useState } from 'react';
import { equals } from '~/core/backend/reply';
import { link } from '~/core/screen/navigation';
import { useDialogs } from '~/core/screen/useDialogs';
import { SavableVoucher, useShopVouchers } from '../useShopVouchers';

interface Props {
  shopID: string | undefined;
  /** Repair workers have no vouchers. */
  is_product: string | null;
  /** What stands below. It waits a moment for the vouchers, and then keeps their place free: nothing moves under a thumb. */
  children: ReactNode;
}

const PATIENCE = 1000; // ms

/** A shop's vouchers side by side, to save for later. */
export function ShopVouchers({ shopID, is_product, children }: Props) {
  const dialogs = useDialogs();
  const [late, setLate] = useState(false);
  const { vouchers, unknown, save } = useShopVouchers({
    shop: shopID && equals(is_product, 1) ? shopID : null,
    signIn: () => void dialogs.signIn(link('listcategoryshop1', { shopID, is_product }), { cancel: false }),
  });

  useEffect(() => {
    if (!unknown) return;
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [unknown]);

  if (unknown && !late) return null;
  return (
    <>
      {(vouchers.length > 0 || late) && (
        <section className="strip shop-vouchers" aria-label="Voucher">
          {vouchers.map((voucher) => (
            <SavableVoucher key={voucher.id} voucher={voucher} onSave={save} saved={{ text: 'Đã lưu' }} />
          ))}
        </section>
      )}
      {children}
    </>
  );
}
