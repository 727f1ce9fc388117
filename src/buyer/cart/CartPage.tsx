import { IonButton, IonCheckbox } from '@ionic/react';
import { useEffect, useRef } from 'react';
import { inDong } from '~/core/format/numbers';
import { useVisit } from '~/core/screen/frame';
import { back, keepPlace, link, open, returnAddress } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { type LoadedRecord, useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { TRY_LATER_SHORT } from '~/core/texts';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { TotalBar } from '~/marketplace/cart/TotalBar';
import { loadShopVouchers } from '~/marketplace/vouchers/vouchers';
import { settleOrders } from '../ordering/ordering';
import { loadCart } from './api';
import { CartGroupSection } from './CartGroupSection';
import {
  allSelected,
  appliedVouchers,
  canSelect,
  isProduct,
  linesOf,
  selectedOf,
  subtotalOf,
  totalOf,
  useChosen,
  voucherOf,
  withVoucher,
} from './chosen';
import { lineEdits } from './lineEdits';
import { type CartGroup, CartHandOff, type CartLine } from './records';
import { chooseVoucher, type Offered, offeredSoon, ShopVoucherPicker } from './ShopVoucherPicker';
import '~/marketplace/cart/cart.css';

export function Cart1Page() {
  const visit = useVisit('/cart1');
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const work = useWork();

  const offered = useRef<Offered>({});
  const key = visit.entry && buyer ? `${buyer} ${visit.entry}` : null;
  const cart: LoadedRecord<CartGroup[]> = useRecord<CartGroup[]>({
    key,
    async load(before) {
      const groups = await loadCart(buyer);
      const shops = groups.filter(isProduct).map(({ nhacungcap_id }) => nhacungcap_id ?? '');
      if (!before) offered.current = await offeredSoon(shops, buyer);
      return groups;
    },
    // A reload after a tick goes on behind what is shown.
    covered: 'first',
    failed: () => dialogs.message(TRY_LATER_SHORT, 'Thông Báo'),
  });
  const groups = cart.data ?? [];
  const lines = linesOf(groups);
  const { chosen, choose } = useChosen(key, cart.data, visit.state.CartChecked);
  const selected = selectedOf(lines, chosen);

  const goBackFromCart = () => {
    const { linknavigate, tab } = visit.state;
    const address = returnAddress(linknavigate, '/vehicleservice');
    void back(linknavigate && tab ? link(address, { tab: String(tab) }) : address);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once at each entry
  useEffect(() => {
    if (visit.entry && !buyer) void dialogs.signIn('cart1', { cancelled: goBackFromCart });
    // Who misses something here hears that it was ordered.
    if (visit.entry) void settleOrders();
  }, [visit.entry, buyer]);

  /** Once anything has been chosen, what the cart was opened with must not be chosen again on the way back. */
  const forgetOpening = () => keepPlace('/cart1', { ...visit.state, CartChecked: undefined });

  const select = (lines: CartLine[], on: boolean) => {
    forgetOpening();
    const ids = lines.map(({ id }) => String(id));
    const added = on ? lines.filter(canSelect).map(({ id }) => String(id)) : [];
    choose((chosen) => ({ ...chosen, ids: [...chosen.ids.filter((id) => !ids.includes(id)), ...added] }));
    void cart.reload();
  };

  const openVoucherSheet = async (group: CartGroup) => {
    const vouchers = await work.run(() => loadShopVouchers(group.nhacungcap_id ?? '', buyer).catch(() => undefined));
    if (!vouchers) return;
    const voucher = await chooseVoucher(vouchers, subtotalOf(group, chosen), voucherOf(group, chosen));
    if (!voucher) return;
    forgetOpening();
    choose((chosen) => withVoucher(chosen, group, voucher));
    void cart.reload();
  };

  const edits = lineEdits({
    buyer,
    work,
    dialogs,
    renew: cart.renew,
    // The old line leaves the selection when the reload no longer has it.
    merged: (line, into) => {
      const id = String(into);
      choose((chosen) =>
        chosen.ids.includes(String(line.id)) && !chosen.ids.includes(id)
          ? { ...chosen, ids: [...chosen.ids, id] }
          : chosen,
      );
    },
  });

  const pay = () =>
    work.run(async () => {
      const vouchers = appliedVouchers(groups, chosen);
      Object.assign(CartHandOff, { info: selected.map(({ id }) => id), vouchers, address: undefined });
      await open('/checkout1', { linknavigate: 'cart1' });
    });

  return (
    <Screen
      title="Giỏ hàng"
      back={goBackFromCart}
      header={
        groups.length > 0 && (
          <div className="cart-all">
            <IonCheckbox
              labelPlacement="end"
              justify="start"
              disabled={!lines.some(canSelect)}
              checked={allSelected(lines, chosen)}
              onIonChange={({ detail }) => select(lines, detail.checked)}
            >
              Chọn tất cả
            </IonCheckbox>
          </div>
        )
      }
      footer={
        <TotalBar label="Tổng thanh toán" total={inDong(totalOf(groups, chosen))}>
          <IonButton disabled={selected.length === 0} onClick={pay}>
            Thanh toán
          </IonButton>
        </TotalBar>
      }
    >
      {cart.missing ? (
        <RetryNotice onRetry={cart.reload} />
      ) : (
        groups.length === 0 && !cart.loading && <EmptyDataNotice text="Không có sản phẩm trong giỏ" />
      )}
      {groups.map((group) => (
        <CartGroupSection
          key={`${group.is_product} ${group.nhacungcap_id} ${group.thosuachua_id}`}
          group={group}
          chosen={chosen}
          onSelect={select}
          edits={edits}
          vouchers={
            <ShopVoucherPicker
              shop={group.nhacungcap_id ?? ''}
              buyer={buyer}
              offered={offered.current[group.nhacungcap_id ?? '']}
              subtotal={subtotalOf(group, chosen)}
              voucher={voucherOf(group, chosen)}
              onOpen={() => openVoucherSheet(group)}
              onSeen={(before, now) =>
                choose((chosen) => (voucherOf(group, chosen) === before ? withVoucher(chosen, group, now) : chosen))
              }
            />
          }
        />
      ))}
    </Screen>
  );
}
