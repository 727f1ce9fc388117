import { IonButton } from '@ionic/react';
import { equals, isSet, unlessRefused } from '~/core/backend/reply';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { VoucherCard } from '~/marketplace/vouchers/VoucherCard';
import { loadShopVouchers, type ShopVoucher, saveVoucher } from '~/marketplace/vouchers/vouchers';

interface Options {
  /** Null asks for nothing. */
  shop: number | string | null;
  /** Covers the screen while they load. */
  covered?: boolean;
  /** Offers the sign-in, without which nothing can be saved. */
  signIn: () => void;
}

/** A shop's vouchers as the signed-in buyer has them, and the way to save one. */
export function useShopVouchers({ shop, covered, signIn }: Options) {
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const work = useWork();
  const { data, loading, missing, reload } = useRecord<ShopVoucher[]>({
    key: shop === null ? null : `${shop} for ${buyer}`,
    load: (before = []) => unlessRefused(loadShopVouchers(shop ?? '', buyer), before),
    covered,
  });

  const save = (voucher: ShopVoucher) =>
    work.run(async () => {
      if (!buyer) return signIn();
      try {
        await saveVoucher(voucher, buyer);
      } catch {
        return void dialogs.toast('Lưu thất bại. Vui lòng thử lại sau!');
      }
      await reload();
    });

  return { vouchers: data ?? [], loading, unknown: loading && !data, missing, reload, save };
}

interface Props {
  voucher: ShopVoucher;
  onSave: (voucher: ShopVoucher) => void;
  /** What the button says, and does, once the buyer has it. */
  saved: { text: string; tap?: () => void };
}

/** A voucher that a buyer can save as long as there are codes left. */
export function SavableVoucher({ voucher, onSave, saved }: Props) {
  const usedUp = equals(voucher.ma_kha_dung, 0);
  const isSaved = isSet(voucher.nguoilienhe_id);
  const { text, tap } = usedUp ? { text: 'Đã hết mã' } : isSaved ? saved : { text: 'Lưu', tap: () => onSave(voucher) };
  const button = (
    <IonButton size="small" fill={isSaved || usedUp ? 'solid' : 'outline'} disabled={!tap} onClick={tap}>
      {text}
    </IonButton>
  );
  return <VoucherCard voucher={voucher} dimmed={usedUp} end={button} />;
}
