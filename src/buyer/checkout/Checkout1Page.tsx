import { IonButton } from '@ionic/react';
import { useRef, useSyncExternalStore } from 'react';
import { jsonOf } from '~/core/backend/json';
import { equals, Refused } from '~/core/backend/reply';
import { onStored } from '~/core/device/storage';
import { marketTime } from '~/core/format/dates';
import { useIsHere, useVisit } from '~/core/screen/frame';
import { back, link, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { type LoadedRecord, useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { NETWORK_SHORT } from '~/core/texts';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { Field } from '~/core/widgets/Field';
import { TotalBar } from '~/marketplace/cart/TotalBar';
import { activeVehicle } from '~/marketplace/vehicles/vehicles';
import { saveServiceSlot } from '../cart/api';
import { problemWith } from '../cart/chosen';
import { type CartGroup, CartHandOff, type CartLine, type DeliveryAddress, PickedAddressId } from '../cart/records';
import { isOrdered } from '../ordering/ordering';
import { choosePaymentMethod } from '../ordering/PaymentMethodSheet';
import { loadDefaultPaymentMethod, type PaymentMethod } from '../ordering/paymentMethods';
import { isPlaced } from '../ordering/purchases';
import type { Choice } from '../times/pickDayAndSlot';
import { type CheckoutContent, estimateGroupDelivery, loadCheckout } from './api';
import { CheckoutAddress } from './CheckoutAddress';
import { CheckoutGroupSection } from './CheckoutGroupSection';
import { CheckoutSums } from './CheckoutSums';
import { problemSince } from './changes';
import './checkout.css';
import { Dropped } from './Dropped';
import { isEstimated, stillToCome, withChoice } from './delivery';
import { placeOrder } from './placeOrder';
import { prepareOrder } from './prepareOrder';
import { pickDeliveryTime, pickServiceTime } from './times';
import { CheckoutTotals, shownSum } from './totals';

export function Checkout1Page() {
  const { entry, query } = useVisit('/checkout1');
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const work = useWork();
  const isHere = useIsHere();

  const checkout: LoadedRecord<CheckoutContent> = useRecord<CheckoutContent>({
    key: entry ? `${buyer} ${entry}` : null,
    covered: true,
    async load(before) {
      // Who left while these were being ordered finds out here what came of it.
      if (await areOrdered()) throw new Refused({});
      const content = await loadCheckout(query.id ?? PickedAddressId.current, buyer);
      const whole = estimateGroupDelivery(content);
      if (before) return whole;
      // The address comes first: without one, or with a wrong one, no way may lead to the buyer.
      void whole.then((whole) => checkout.update((now) => (now === content ? whole : now)));
      return content;
    },
    async failed(error) {
      const lost = error instanceof Refused;
      // They may have been ordered while they were loading. Then the buyer has just been told so.
      if (lost && (await areOrdered())) return isHere() ? back('/cart1') : undefined;
      const answer = await dialogs.choose({
        header: 'Thông Báo',
        message: `${lost ? 'Không tìm thấy sản phẩm' : 'Lỗi hệ thống'}. Vui lòng thử lại sau`,
        buttons: [...(lost ? [] : [{ text: 'Thử lại', value: 'again' }]), { text: 'OK', value: 'back' }],
        backdrop: false,
      });
      if (answer === 'again') await checkout.reload();
      if (answer === 'back') await back('/cart1');
    },
  });
  const usual = useRecord({
    key: entry ? buyer : null,
    revision: entry,
    load: () => loadDefaultPaymentMethod(buyer ?? ''),
  });

  // These outlast a way to the addresses and back; what the cart hands over next begins anew.
  const [note, setNote] = useVisitState(CartHandOff.info, '');
  const [chosen, setChosen] = useVisitState<PaymentMethod | undefined>(CartHandOff.info, undefined);
  const [times, setTimes] = useVisitState<Record<string, Choice | undefined>>(CartHandOff.info, {});

  const { address, vouchers = {}, groups: loaded = [], estimated } = checkout.data ?? {};
  const groups = loaded.map((group) => withChoice(group, times[keyOf(group)]));
  const totals = CheckoutTotals(groups, vouchers);
  const method = chosen ?? usual.data;
  const ordered = useSyncExternalStore(onStored, () => isPlaced(CartHandOff.info.map(String)));
  const complete =
    groups.length > 0 && !groups.some(({ service }) => service.some((line) => problemWith(line, service)));
  // Without an address, the tap says so.
  const known = !address || loaded.every(isEstimated);
  const ready = complete && known && !checkout.loading && !checkout.failed && !ordered;

  const changeDeliveryTime = async (group: CartGroup) => {
    const time = await pickDeliveryTime(group, times[keyOf(group)], work, dialogs);
    if (time) setTimes({ ...times, [keyOf(group)]: time });
  };

  const changeServiceTime = async (group: CartGroup, line: CartLine) => {
    const time = await pickServiceTime(group, line, work, dialogs);
    if (!time) return;
    await work.run(async () => {
      try {
        await saveServiceSlot(line.id, time, buyer);
        void dialogs.toast('Cập nhật thời gian giao thành công.', { duration: 1500 });
      } catch {
        void dialogs.failure(NETWORK_SHORT, 'Thông Báo');
      }
      await checkout.renew();
    });
  };

  /** An address that the buyer has picked from the list needs no question. */
  const confirmAddress = async ({ id }: DeliveryAddress): Promise<boolean> => {
    if (equals(CartHandOff.address, id)) return true;
    const answer = await dialogs.choose({
      header: 'Thông Báo',
      message: 'Xác nhận giao đơn hàng đến địa chỉ đã chọn ?',
      buttons: [
        { text: 'Đổi địa chỉ', value: 'change' },
        { text: 'Đồng ý', value: 'agree' },
      ],
    });
    if (answer === 'change') open(link('/listplace', { id }));
    return answer === 'agree';
  };

  const latest = useRef(address);
  latest.current = address;

  const order = async () => {
    if (!address) return void dialogs.message('Vui lòng thêm địa chỉ giao hàng!', 'Thông Báo');
    if (!loaded.every(isEstimated) || !(await confirmAddress(address))) return;
    // One that was saved late may have come behind the question.
    if (jsonOf(latest.current) !== jsonOf(address)) {
      return void dialogs.message('Địa chỉ giao hàng đã thay đổi. Vui lòng kiểm tra lại!', 'Thông Báo');
    }
    const due = loaded.map((group) => stillToCome(group, marketTime()));
    checkout.update((content) => ({ ...content, groups: due }));
    const content = {
      address,
      vouchers,
      estimated: true,
      groups: due.map((group) => withChoice(group, times[keyOf(group)])),
    };
    const choices = { nguoilienhe: buyer, paymentMethod: method, vehicle: activeVehicle() ?? [], ghichu: note };
    const prepared = prepareOrder(content, choices);
    if (typeof prepared === 'string') return void dialogs.message(prepared, 'Thông Báo');
    await placeOrder(prepared, work, {
      async change(isWanted) {
        const present = await estimateGroupDelivery(await loadCheckout(address.id, buyer));
        if (!present.groups.every(isEstimated)) throw new Error('A group without its fee');
        const problem = problemSince(content, present);
        if (problem && isWanted()) checkout.update(() => present);
        return problem;
      },
      refused: checkout.renew,
    });
  };

  return (
    <Screen
      title="Thanh toán"
      back="/cart1"
      footer={
        <>
          <Dropped groups={groups} vouchers={vouchers} />
          <TotalBar label="Tổng thanh toán" total={shownSum(totals.tongtien)}>
            <IonButton className="checkout-order" disabled={!ready} onClick={order}>
              Đặt hàng
            </IonButton>
          </TotalBar>
        </>
      }
    >
      {checkout.missing && <EmptyDataNotice />}
      {checkout.data && (
        <>
          <CheckoutAddress address={address} />
          {groups.map((group) => (
            <CheckoutGroupSection
              key={keyOf(group)}
              group={group}
              vouchers={vouchers}
              onDeliveryTime={() => changeDeliveryTime(group)}
              onServiceTime={(line) => changeServiceTime(group, line)}
              onRetry={address && estimated && !isEstimated(group) ? checkout.reload : undefined}
            />
          ))}
          <section className="card">
            <h2>Ghi chú</h2>
            <Field className="checkout-note" label="Ghi chú" placeholder="Nhập ghi chú" value={note} onType={setNote} />
          </section>
          <CheckoutSums totals={totals} method={method} onMethod={() => void choosePaymentMethod(method, setChosen)} />
        </>
      )}
    </Screen>
  );
}

const areOrdered = () => isOrdered(CartHandOff.info.map(String));

/** Shops and repair workers have ids of their own. */
const keyOf = ({ is_product, nhacungcap_id, thosuachua_id }: CartGroup): string =>
  `${is_product} ${nhacungcap_id} ${thosuachua_id}`;
