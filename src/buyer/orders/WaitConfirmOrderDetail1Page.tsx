import { IonButton } from '@ionic/react';
import { PushFCM } from '~/core/backend/outside';
import { equals, Refused } from '~/core/backend/reply';
import { inDong } from '~/core/format/numbers';
import { useVisit } from '~/core/screen/frame';
import { finish, link, returnAddress } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { cancelWithReason, useCancelDraft } from '~/marketplace/orders/CancelReasonSheet';
import { deduction, MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderBand } from '~/marketplace/orders/OrderCard';
import { Stage } from '~/marketplace/orders/records';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import { pickShopTime } from '../times/pickShopTime';
import { type BuyerOrderDetail, changeDeliveryTime, loadCancelReasons } from './api';
import { deriveOrderMoney } from './money';
import {
  AddressSection,
  CodeSection,
  MissingOrder,
  NoteSection,
  PaymentSection,
  ProviderSection,
  TimeSection,
} from './sections';
import { useBuyerOrder } from './useBuyerOrder';

/** An order of products that its shop hasn't confirmed, or that no courier has fetched yet. */
export function WaitConfirmOrderDetail1Page() {
  const visit = useVisit('/waitconfirmorderdetail1');
  const { entry, query, state } = visit;
  const buyer = useSignedInId('buyer');
  const dialogs = useDialogs();
  const work = useWork();
  const cart = useCartCount(entry);
  const { order, missing, show, change, cancel } = useBuyerOrder(visit, query.order_id, 'Order-Detail.php');
  const reasons = useRecord({ key: entry ? 'all' : null, revision: entry, load: loadCancelReasons });
  const draft = useCancelDraft(entry);
  /** A time that was chosen here, as it was chosen: "Hôm nay" in place of a date. */
  const [chosen, setChosen] = useVisitState(entry, { ngdk: '', words: '' });

  const changeTime = async (order: BuyerOrderDetail) => {
    const { idbh, shopid = '', ngdk = '' } = order;
    const before = {
      day: ({ date_text }: { date_text?: string }) => Boolean(date_text) && ngdk.includes(date_text ?? ''),
      slot: ({ text }: { text: string }) => ngdk.includes(text),
    };
    const choice = await pickShopTime(shopid, before, work, dialogs);
    if (!choice) return;
    const { day, slot } = choice;
    const wanted = `${slot.text}, ${day.date_text}`;
    await work.run(async (isHere) => {
      try {
        await change<void>(
          async () => {
            await changeDeliveryTime(idbh, wanted);
            show({ ...order, ngdk: wanted });
          },
          ({ ngdk }) => ngdk === wanted && undefined,
        );
        setChosen({ ngdk: wanted, words: `${slot.text}, ${day.text}` });
        void dialogs.toast('Cập nhật thành công.');
      } catch (error) {
        const why = error instanceof Refused ? '' : ' Vui lòng kiểm tra đường truyền internet';
        void (isHere() ? dialogs.toast : dialogs.failure)(`Cập nhật thất bại.${why}`);
      }
    });
  };

  const askReason = async (order: BuyerOrderDetail) => {
    if (!(await dialogs.confirm('Bạn muốn hủy đơn hàng này ?'))) return;
    // They may be late, or not have come.
    const offered = reasons.data ?? (await work.run(() => loadCancelReasons().catch(() => [])));
    if (!offered) return;
    const { shopid, ten } = order;
    await cancelWithReason({
      title: 'Lý do hủy đơn',
      reasons: offered.map((reason) => ({ label: reason, value: reason })),
      placeholder: 'Nhập lý do hủy đơn',
      draft,
      refuseBlanks: true,
      header: 'Thông Báo',
      missing: 'Vui lòng chọn lý do hoặc nhập lý do nếu chọn khác!',
      // The sheet may be closed while it waits, and the order is cancelled all the same.
      send: async (reason) => {
        const isDone = await work.run(async (isHere) => {
          const fields = { shopID: shopid, Madh: ten, nguoilienhe: buyer, is_product: 1, reason };
          const cancelled = await cancel(order, fields);
          if (!cancelled) return false;
          const { device, list } = cancelled;
          if (device && shopid) void PushFCM('Thông báo hủy đơn hàng', `Đơn hàng #${ten} vừa bị hủy.`, device);
          if (isHere()) void finish(list);
          return true;
        });
        return isDone === true;
      },
    });
  };

  return (
    <Screen
      title="Chi tiết đơn hàng"
      back={returnAddress(state.linknavigate, link('/tab41', { tab: state.tab as string | undefined }))}
      end={<CartButton count={cart.count} from={visit.name} />}
      footer={
        order &&
        equals(order.status, Stage.waiting) && (
          <div className="actions">
            <IonButton fill="outline" color="danger" onClick={() => askReason(order)}>
              Hủy đơn
            </IonButton>
          </div>
        )
      }
    >
      <MissingOrder missing={missing} />
      {order && (
        <>
          <OrderBand>{order.giaidoan}</OrderBand>
          <CodeSection order={order} />
          <AddressSection order={order} />
          <PaymentSection order={order} />
          <ProviderSection order={order} kind={1} from={visit.name} />
          <NoteSection order={order} />
          <TimeSection
            time={chosen.ngdk && chosen.ngdk === order.ngdk ? chosen.words : order.ngdk}
            onChange={() => changeTime(order)}
          />
          <Money order={order} />
        </>
      )}
    </Screen>
  );
}

function Money({ order }: { order: BuyerOrderDetail }) {
  const { tamtinh, phidichvu, phivanchuyen, giamgia } = deriveOrderMoney(order, true);
  return (
    <section className="card">
      <MoneyRows
        rows={[
          { label: 'Tiền hàng', amount: inDong(tamtinh) },
          { label: 'Phí vận chuyển', amount: `+\u00a0${inDong(phivanchuyen)}` },
          { label: 'Phí dịch vụ đi kèm', amount: `+\u00a0${inDong(phidichvu)}` },
          { label: 'Mã giảm giá', amount: deduction(giamgia) },
          { label: 'Tổng thanh toán', amount: inDong(order.sotien), total: true },
        ]}
      />
    </section>
  );
}
