import { IonButton } from '@ionic/react';
import { equals } from '~/core/backend/reply';
import { link } from '~/core/screen/navigation';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { VoucherCard } from '~/marketplace/vouchers/VoucherCard';
import { loadShopVouchers, type ShopVoucher, saveVoucher } from '~/marketplace/vouchers/vouchers';

interface Props {
  shopID: string;
  /** Repair workers have no vouchers. */
  is_product: string | null;
}

/** A shop's vouchers side by side, to save for later. */
export function ShopVouchers({ shopID, is_product }: Props) {
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const work = useWork();
  const vouchers = useRecord({
    key: equals(is_product, 1) ? `${shopID} for ${buyer}` : null,
    load: () => loadShopVouchers(shopID, buyer),
  });

  const save = ({ id }: ShopVoucher) =>
    work.run(async () => {
      if (!buyer) {
        return void dialogs.signIn(link('listcategoryshop1', { shopID, is_product }), { cancel: false });
      }
      try {
        await saveVoucher(id, buyer);
      } catch {
        return void dialogs.toast('Lưu thất bại. Vui lòng thử lại sau!');
      }
      await vouchers.reload();
    });

  const buttonOf = (voucher: ShopVoucher) => {
    if (equals(voucher.ma_kha_dung, 0)) return { text: 'Đã hết mã' };
    if (voucher.nguoilienhe_id) return { text: 'Đã lưu' };
    return { text: 'Lưu', tap: () => save(voucher) };
  };

  if (!vouchers.data?.length) return null;
  return (
    <section className="strip shop-vouchers" aria-label="Voucher">
      {vouchers.data.map((voucher) => {
        const { text, tap } = buttonOf(voucher);
        return (
          <VoucherCard
            key={voucher.id}
            voucher={voucher}
            dimmed={equals(voucher.ma_kha_dung, 0)}
            end={
              <IonButton size="small" fill={tap ? 'outline' : 'clear'} disabled={!tap} onClick={tap}>
                {text}
              </IonButton>
            }
          />
        );
      })}
    </section>
  );
}
