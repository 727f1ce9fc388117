import { equals } from '~/core/backend/reply';
import { link } from '~/core/screen/navigation';
import { useDialogs } from '~/core/screen/useDialogs';
import { SavableVoucher, useShopVouchers } from '~/marketplace/vouchers/useShopVouchers';

interface Props {
  shopID: string;
  /** Repair workers have no vouchers. */
  is_product: string | null;
}

/** A shop's vouchers side by side, to save for later. */
export function ShopVouchers({ shopID, is_product }: Props) {
  const dialogs = useDialogs();
  const { vouchers, save } = useShopVouchers({
    shop: equals(is_product, 1) ? shopID : null,
    signIn: () => void dialogs.signIn(link('listcategoryshop1', { shopID, is_product }), { cancel: false }),
  });

  if (!vouchers.length) return null;
  return (
    <section className="strip shop-vouchers" aria-label="Voucher">
      {vouchers.map((voucher) => (
        <SavableVoucher key={voucher.id} voucher={voucher} onSave={save} saved={{ text: 'Đã lưu' }} />
      ))}
    </section>
  );
}
