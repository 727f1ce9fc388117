/*
 * One voucher picker serves two pages that differ only in where back leads: to the checkout or to
 * the cart.
 */
import { useState } from 'react';
import { Screen } from '~/core/screen/Screen';
import { VoucherTick } from '~/marketplace/vouchers/VoucherCard';
import { CartButton } from '../CartButton';
import { DemoVouchers } from '../DemoVouchers';

export const SelectVoucherPage = () => <VoucherPicker back="/checkout" />;
export const SelectVoucherCartPage = () => <VoucherPicker back="/cart" />;

/** The vouchers of a shop. What is ticked goes nowhere. */
function VoucherPicker({ back }: { back: string }) {
  const [ticked, setTicked] = useState<number[]>([]);
  // Tapping toggles a place: with [1, 3], a tap on 3 leaves [1] and a tap on 2 gives [1, 3, 2].
  // The list is built anew from the latest state, never changed in place.
  const tick = (place: number) =>
    setTicked((ticked) => (ticked.includes(place) ? ticked.filter((one) => one !== place) : [...ticked, place]));
  return (
    <Screen title="Chọn voucher" back={back} end={<CartButton />}>
      <DemoVouchers
        end={(place) => (
          <VoucherTick label={`Chọn voucher ${place}`} ticked={ticked.includes(place)} onTap={() => tick(place)} />
        )}
      />
    </Screen>
  );
}
