/*
 * Shows two read-only detail pages for a shop's orders, the first inside the shared order screen
 * and the second inside `NewOrderScreen`. In both, the settings object goes to `useProviderOrder`,
 * and the order that comes back fills the address, money and product parts, mixed with fixed sums
 * and texts. The first page keeps its main button disabled and offers a card that leads on to a
 * present detail page. The second lets the seller go through cancelling or confirming, but both
 * paths end in a notice without sending anything.
 */
import { IonButton } from '@ionic/react';
import {
  bicycleOutline,
  cardOutline,
  locationOutline,
  personOutline,
  receiptOutline,
  walletOutline,
} from 'ionicons/icons';
import { uploaded } from '~/core/backend/pictures';
import { isSet } from '~/core/backend/reply';
import { inDong } from '~/core/format/numbers';
import { useVisit } from '~/core/screen/frame';
import { link } from '~/core/screen/navigation';
import { useDialogs } from '~/core/screen/useDialogs';
import { cancelWithReason, emptyCancelDraft } from '~/marketplace/orders/CancelReasonSheet';
import { deduction, feeRow, MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderLineRow, OrderSection } from '~/marketplace/orders/OrderCard';
import type { OrderLine } from '~/marketplace/orders/records';
import { nameAndNumber } from '~/marketplace/provider/OrderBody';
import { OrderScreen } from '~/marketplace/provider/OrderScreen';
import { ProviderOrderCard } from '~/marketplace/provider/ProviderOrderCard';
import { cancelling } from '~/marketplace/provider/useCancelOrder';
import { useProviderOrder } from '~/marketplace/provider/useProviderOrder';
import { joined } from './money';
import { NewOrderScreen } from './NewOrderScreen';
import { earlierOrder, secondOrder } from './settings';
import { tabs } from './tabs';

// The details of orders that shops had before. They show real orders, with some fixed words and sums, and change none.

export function SellerNewOrderDetail1Page() {
  const order = useProviderOrder(earlierOrder);
  const { id, data, bar } = order;
  const { name, state } = useVisit(earlierOrder.route);
  // The visit's `type` decides which present detail page the card opens: 'waitGetOrder', for
  // example, gives '/sellerwaitgetorderdetail'. A missing or unknown type falls back to the first
  // tab and so to '/sellerneworderdetail'. The card also hands over this page's name as
  // `linknavigate`, which the settings of those pages read to find the way back.
  const { opens } = tabs.find(({ tab }) => tab === state.type) ?? tabs[0];
  const total = joined(data?.sotien);
  // The order is passed on as a copy with a longer title, so the object from the hook stays as it
  // was. Until `giaidoan` is there, the title from the settings stands alone.
  return (
    <OrderScreen
      order={{ ...order, bar: { ...bar, title: bar.title + (data?.giaidoan ?? '') } }}
      footer={
        <div className="actions">
          <IonButton disabled>Chuẩn bị hàng</IonButton>
        </div>
      }
    >
      <OrderSection icon={locationOutline} title="Địa chỉ nhận hàng">
        <p className="strong capitals">{nameAndNumber(data?.tenkhachhangcanhan, data?.sdt_khachhang)}</p>
        <p>{data?.diachi}</p>
      </OrderSection>
      <OrderSection icon={bicycleOutline} title="Thông tin vận chuyển">
        <p>Giao hàng tiết kiệm</p>
      </OrderSection>
      <OrderSection icon={cardOutline} title="Phương thức thanh toán">
        <p>{data?.tenloaithanhtoan}</p>
      </OrderSection>
      <OrderSection icon={walletOutline} title="Thông tin thanh toán">
        <MoneyRows
          rows={[
            { label: 'Tạm tính:', amount: total },
            { label: 'Phí vận chuyển:', amount: inDong(15000) },
            { label: 'Thành tiền:', amount: total, total: true },
          ]}
        />
      </OrderSection>
      {data && (
        <ProviderOrderCard
          to={link(opens, { order_id: id })}
          state={{ linknavigate: name }}
          view={{
            rows: [{ icon: personOutline, text: data.tenkhachhangcanhan }],
            lines: data.service?.length
              ? data.service.map((line, index) => <ItemRow key={index} line={line} />)
              : [
                  <span key="none" className="row muted">
                    Không có sản phẩm
                  </span>,
                ],
            last: { icon: receiptOutline, text: 'Mã đơn hàng', end: data.ten },
          }}
        />
      )}
    </OrderScreen>
  );
}

/**
 * A fact whose condition fails is handed over as a falsy value rather than left out, so
 * `OrderLineRow` must accept such entries. The repair is judged by its id, not its name: a line
 * with an id but no name still shows the repair with its price.
 */
const ItemRow = ({ line }: { line: OrderLine }) => (
  <OrderLineRow
    picture={uploaded(line.imageCourse)}
    name={line.title}
    facts={[
      line.product_code && `Phân loại hàng: ${line.product_code}`,
      isSet(line.services_other_id) &&
        `Dịch vụ : ${line.services_other_name ?? ''} (${inDong(line.price_services_other)})`,
    ]}
    price={inDong(line.dongia)}
    times={`x${line.soluong}`}
  />
);

const { question, title, reasons, placeholder } = cancelling.order;
/**
 * The fees are constants, so this is worked out once when the module loads and is the same for
 * every order. `parts` is taken out of the row so that the page can list the parts as rows of
 * their own, right behind the fee they belong to. Without parts the empty list adds no rows.
 */
const { parts: fees = [], ...fee } = feeRow({ phigiaodich: 15000, phicodinh: 10000, phithanhtoan: 5000 });

export function SellerNewOrderDetail2Page() {
  const order = useProviderOrder(secondOrder);
  const { data } = order;
  const dialogs = useDialogs();

  // Two steps must both be passed: the question, then the sheet with the reasons. Declining the
  // first ends here, before the sheet opens, and leaving the sheet without a result ends without a
  // notice. The draft is made anew on each call, so a reason from an earlier attempt is not
  // carried over.
  const cancel = async () => {
    if (!(await dialogs.confirm(question))) return;
    const chosen = await cancelWithReason({
      title,
      placeholder,
      draft: emptyCancelDraft(),
      reasons: reasons.map(({ value }) => ({ label: value, value })),
      // Reports success without calling the backend, which lets the sheet finish as if the reason
      // had been sent.
      send: async () => true,
    });
    // Otherwise it would be taken for done.
    if (chosen) void dialogs.inDevelopment();
  };

  const prepare = async () => {
    if (await dialogs.confirm('Đồng ý xác nhận đơn hàng này ?')) void dialogs.inDevelopment();
  };

  return (
    <NewOrderScreen
      order={order}
      to={{ name: data?.tenkhachhangcanhan, phone: data?.sdt_khachhang }}
      due="08:00 - 10:00, 26/03"
      money={[
        { label: 'Tổng tiền sản phẩm', amount: inDong(data?.tongtiensanpham) },
        { label: 'Phí vận chuyển (không tính trợ giá)', amount: inDong(30000) },
        { label: 'Mã giảm giá', amount: deduction(data?.voucher) },
        fee,
        ...fees,
      ]}
      onCancel={cancel}
      onPrepare={prepare}
    />
  );
}
