import { equals } from '~/core/backend/reply';
import { VoucherCard, VoucherTick, VoucherUnfit } from '~/marketplace/vouchers/VoucherCard';
import { reaches, type ShopVoucher } from '~/marketplace/vouchers/vouchers';

interface Props {
  vouchers: ShopVoucher[];
  /** What is bought of the shop, in đồng. Some vouchers want more. */
  subtotal: number;
  chosen: ShopVoucher['id'] | undefined;
  onChoose: (voucher: ShopVoucher) => void;
}

/** A shop's vouchers, of which one can be chosen. */
export const VoucherChoice = ({ vouchers, subtotal, chosen = '', onChoose }: Props) =>
  vouchers.map((voucher) => {
    const good = reaches(subtotal, voucher);
    const tick = (
      <VoucherTick
        label={`${voucher.voucher_name}, ${voucher.description}`}
        ticked={equals(voucher.id, chosen)}
        onTap={() => onChoose(voucher)}
      />
    );
    return <VoucherCard key={voucher.id} voucher={voucher} dimmed={!good} end={good ? tick : <VoucherUnfit />} />;
  });
