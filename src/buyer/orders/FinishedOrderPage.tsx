import { IonButton } from '@ionic/react';
import { checkmarkCircleOutline, closeCircleOutline } from 'ionicons/icons';
import { equals } from '~/core/backend/reply';
import { inDong } from '~/core/format/numbers';
import { useVisit } from '~/core/screen/frame';
import { link } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { deduction, MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderBand } from '~/marketplace/orders/OrderCard';
import type { OrderTab } from '~/marketplace/orders/records';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import type { BuyerOrderDetail } from './api';
import { deriveOrderMoney } from './money';
import { AddressSection, CodeSection, MissingOrder, PaymentSection, ProviderSection, TimeSection } from './sections';
import { scriptFor, useBuyerOrder } from './useBuyerOrder';

interface Settings {
  route: string;
  /** The list to which it belongs, and returns. */
  tab: OrderTab;
  status: string;
  cancelled?: boolean;
  /** The key that tells when it ended. */
  ended: 'date' | 'ngayketthuc';
  /** Whether a rescue, too, offers to be ordered again. */
  rescueAgain?: boolean;
}

const shipped: Settings = {
  route: '/orderdetail1',
  tab: 'shippedOrder',
  status: 'Đơn hàng thành công',
  ended: 'date',
};

const cancelled: Settings = {
  route: '/orderdetailcancel1',
  tab: 'cancelOrder',
  status: 'Đơn hàng đã hủy',
  cancelled: true,
  ended: 'ngayketthuc',
};

const refunded: Settings = {
  route: '/refundorderdetail',
  tab: 'refundOrder',
  status: 'Đơn hàng trả hàng/ hoàn tiền',
  ended: 'date',
  rescueAgain: true,
};

export const OrderDetail1Page = () => <FinishedOrderPage settings={shipped} />;
export const OrderDetailCancel1Page = () => <FinishedOrderPage settings={cancelled} />;
export const RefundOrderDetailPage = () => <FinishedOrderPage settings={refunded} />;

/** An order that has come to its end, to be looked at. */
function FinishedOrderPage({ settings }: { settings: Settings }) {
  const visit = useVisit(settings.route);
  const { banhang_id, is_product } = visit.query;
  const dialogs = useDialogs();
  const cart = useCartCount(visit.entry);
  const { order, missing } = useBuyerOrder(visit, banhang_id, scriptFor(is_product));
  return (
    <Screen
      title="Chi tiết đơn hàng"
      back={link('/tab41', { tab: settings.tab })}
      end={<CartButton count={cart.count} from={visit.name} />}
      footer={
        (settings.rescueAgain || !equals(is_product, 2)) && (
          <div className="actions">
            <IonButton onClick={dialogs.inDevelopment}>Đặt lại</IonButton>
          </div>
        )
      }
    >
      <MissingOrder missing={missing} />
      {order && <OrderDetailBody order={order} kind={is_product} from={visit.name} settings={settings} />}
    </Screen>
  );
}

interface BodyProps {
  order: BuyerOrderDetail;
  kind: string | undefined;
  from: string;
  settings: Settings;
}

function OrderDetailBody({ order, kind, from, settings: { status, cancelled, ended } }: BodyProps) {
  const product = equals(kind, 1);
  const { tamtinh, phidichvu, phivanchuyen, giamgia } = deriveOrderMoney(order, product);
  return (
    <>
      <OrderBand tone={cancelled ? 'medium' : 'primary'} icon={cancelled ? closeCircleOutline : checkmarkCircleOutline}>
        {status}
      </OrderBand>
      <CodeSection order={order} />
      <AddressSection order={{ diachi: order.diachi }}>
        <p>Thời gian hoàn tất : {order[ended]}</p>
      </AddressSection>
      <PaymentSection order={order} />
      <ProviderSection order={order} kind={kind} from={from} />
      <TimeSection time={product ? order.ngdk : order.delivery_time} />
      <section className="card">
        <MoneyRows
          rows={[
            { label: 'Tạm tính', amount: inDong(tamtinh) },
            { label: 'Phí dịch vụ', amount: inDong(phidichvu) },
            { label: 'Phí vận chuyển', amount: inDong(phivanchuyen) },
            { label: 'Mã giảm giá', amount: deduction(giamgia) },
            { label: 'Thành tiền', amount: inDong(order.sotien), total: true },
          ]}
        />
      </section>
    </>
  );
}
