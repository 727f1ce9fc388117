import { IonButton, IonIcon } from '@ionic/react';
import { chevronForward, ticketOutline } from 'ionicons/icons';
import { equals } from '~/core/backend/reply';
import { signedInId } from '~/core/screen/session';
import { openSheet, Sheet } from '~/core/screen/sheet';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { VoucherCard } from '~/marketplace/vouchers/VoucherCard';
import { loadShopVouchers, type ShopVoucher, saveVoucher } from '~/marketplace/vouchers/vouchers';
import type { ProductDetail } from './api';
import './product.css';

interface Props {
  shop: number | string;
  /** Where the sign-in returns to. */
  from: string;
  /** Buys what the page shows. Without it, saved vouchers can't be used now. */
  onApply?: () => Promise<unknown>;
}

/** How many vouchers a shop has, and the way to them. */
export function VoucherRow({ vouchers, ...props }: Props & { vouchers: ProductDetail['vouchers'] }) {
  if (!vouchers.length) return null;
  return (
    <button type="button" className="plain block row" onClick={() => VoucherSheet(props)}>
      <IonIcon icon={ticketOutline} color="warning" aria-hidden="true" />
      <span>{vouchers.length} Mã giảm giá</span>
      <span className="grow voucher-names">
        {vouchers.slice(0, 2).map(({ name }, index) => (
          <span key={index}>{name}</span>
        ))}
      </span>
      <IonIcon icon={chevronForward} className="muted" aria-hidden="true" />
    </button>
  );
}

/** A shop's vouchers: to save, or to buy with one that was saved. */
const VoucherSheet = (props: Props): Promise<void> =>
  openSheet({ label: 'Danh sách voucher' }, (close) => (
    <Sheet title="Danh sách voucher" close={close}>
      <Vouchers {...props} />
    </Sheet>
  ));

function Vouchers({ shop, from, onApply }: Props) {
  const dialogs = useDialogs();
  const work = useWork();
  const list = useRecord({
    key: String(shop),
    load: () => loadShopVouchers(shop, signedInId('buyer')),
    covered: true,
  });

  const save = ({ id }: ShopVoucher) =>
    work.run(async () => {
      const buyer = signedInId('buyer');
      if (!buyer) return void dialogs.signIn(from);
      try {
        await saveVoucher(id, buyer);
      } catch {
        return void dialogs.toast('Lưu thất bại. Vui lòng thử lại sau!');
      }
      await list.reload();
    });

  const buttonOf = (voucher: ShopVoucher) => {
    if (equals(voucher.ma_kha_dung, 0)) return { text: 'Đã hết mã' };
    if (voucher.nguoilienhe_id) return { text: 'Áp dụng', tap: onApply && (() => work.run(onApply)) };
    return { text: 'Lưu', tap: () => save(voucher) };
  };

  return (
    <div className="product-vouchers">
      {!list.loading && !list.data?.length && <EmptyDataNotice picture="voucher" />}
      {list.data?.map((voucher) => {
        const { text, tap } = buttonOf(voucher);
        return (
          <VoucherCard
            key={voucher.id}
            voucher={voucher}
            dimmed={!tap}
            end={
              <IonButton size="small" fill={text === 'Lưu' ? 'outline' : 'solid'} disabled={!tap} onClick={tap}>
                {text}
              </IonButton>
            }
          />
        );
      })}
    </div>
  );
}
