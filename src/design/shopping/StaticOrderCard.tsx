import { IonButton } from '@ionic/react';
import { receiptOutline, storefrontOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { open } from '~/core/screen/navigation';
import { openSheet, Sheet } from '~/core/screen/sheet';
import { OrderCardRow, OrderLineRow } from '~/marketplace/orders/OrderCard';
import { oils } from '../products';
import { useReviewSheet } from '../useReviewSheet';
import './shopping.css';

interface FactsProps {
  orderCode: string;
  orderDate: string;
  orderImage: string;
  orderStoreName: string;
  orderProductName: string;
  orderTotalPrice: string;
  /** At full price. */
  before?: string;
  orderTotalProductItem: string;
}

interface OrderProps extends FactsProps {
  /** The screen that tells more of it. */
  to: string;
  /** Its stage, and what stands beside that. */
  stage: ReactNode;
  end?: ReactNode;
}

const OrderFacts = (order: FactsProps) => (
  <>
    <OrderCardRow icon={receiptOutline} end={<span className="small muted">{order.orderDate}</span>}>
      <strong>{order.orderCode}</strong>
    </OrderCardRow>
    <OrderCardRow icon={storefrontOutline}>{order.orderStoreName}</OrderCardRow>
    <OrderLineRow
      picture={order.orderImage}
      name={order.orderProductName}
      price={order.orderTotalPrice}
      before={order.before}
      times={`${order.orderTotalProductItem} sản phẩm`}
    />
  </>
);

/** An order that is still to come: all of its card leads on. */
export const OrderToCome = ({ to, stage, end, ...order }: OrderProps) => (
  <button type="button" className="plain card order-card" onClick={() => open(to)}>
    <OrderFacts {...order} />
    <OrderCardRow end={end}>
      <span className="accent">{stage}</span>
    </OrderCardRow>
  </button>
);

interface Props extends FactsProps {
  orderStatus: string;
  orderStatusColor?: 'danger';
  /** The screen that tells more of it, and from which it can be ordered again. */
  orderLinkReorder: string;
}

/** An order that has come to an end: it can be rated, and ordered again. */
export function StaticOrderCard({ orderStatus, orderStatusColor, orderLinkReorder, ...order }: Props) {
  const writeReview = useReviewSheet();
  const showOrder = () => open(orderLinkReorder);
  return (
    <article className="card order-card">
      <button type="button" className="plain" onClick={showOrder}>
        <OrderFacts {...order} />
      </button>
      <div className="row order-row">
        <strong className={orderStatusColor ? 'grow danger' : 'grow'}>{orderStatus}</strong>
        <IonButton size="small" fill="outline" onClick={() => rateOrder(writeReview)}>
          Đánh giá
        </IonButton>
        <IonButton size="small" onClick={showOrder}>
          Đặt lại
        </IonButton>
      </div>
    </article>
  );
}

/** Shows the same product for each order. */
const rateOrder = (writeReview: () => unknown) =>
  openSheet({ label: 'Đánh giá đơn hàng' }, (close) => (
    <Sheet title="Đánh giá đơn hàng" close={close}>
      <div className="rated-order">
        <OrderLineRow {...oils.synthetic} times="x 1" />
        <IonButton size="small" onClick={writeReview}>
          Đánh giá
        </IonButton>
      </div>
    </Sheet>
  ));
