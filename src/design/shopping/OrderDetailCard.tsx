/*
 * Builds the body of an order's detail from ready-made text. The head and the shop's section are
 * exported on their own, so that a detail with other money rows can reuse them, while the full
 * card puts both together for an ended order. Nothing is calculated here: amounts arrive as
 * strings and only get their unit.
 */
import { cardOutline, chevronForward, locationOutline, receiptOutline, storefrontOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { useDialogs } from '~/core/screen/useDialogs';
import { Icon } from '~/core/widgets/Icon';
import { MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderBand, OrderLineRow, OrderSection } from '~/marketplace/orders/OrderCard';

interface HeadProps {
  code: string;
  address: string;
  /** Below the address: when it was there. */
  done?: string;
  /**
   * Shown as it comes, so the caller passes a finished sentence and not a key.
   */
  payment: string;
}

/** With what the detail of every order begins, below its stage. */
export const OrderHead = ({ code, address, done, payment }: HeadProps) => (
  <>
    <OrderSection icon={receiptOutline} title="Mã đơn hàng">
      <p className="muted">{code}</p>
    </OrderSection>
    <OrderSection icon={locationOutline} title="Địa chỉ nhận hàng">
      <p className="muted">{address}</p>
      {done && <p className="muted">Thời gian hoàn tất : {done}</p>}
    </OrderSection>
    <OrderSection icon={cardOutline} title="Phương thức thanh toán">
      <p className="muted">{payment}</p>
    </OrderSection>
  </>
);

interface ShopProps {
  name: string;
  /**
   * Left to the caller, because what a visit does differs: the card below passes the notice of
   * work in development, while the detail of a waiting order opens the shop's screen.
   */
  onVisit: () => void;
  /** What was ordered from it. */
  children: ReactNode;
}

export const OrderedFrom = ({ name, onVisit, children }: ShopProps) => (
  <OrderSection
    icon={storefrontOutline}
    title={name}
    end={
      <button type="button" className="plain accent order-more" onClick={onVisit}>
        Xem cửa hàng <Icon icon={chevronForward} />
      </button>
    }
  >
    {children}
  </OrderSection>
);

interface Props {
  orderDetailStatus: string;
  /**
   * Handed on as the tone of the band; the two details that exist use primary for a completed
   * order and medium for a cancelled one.
   */
  orderDetailBgStatus: 'primary' | 'medium';
  orderDetailIconStatus: string;
  orderDetailCode: string;
  orderDetailAddress: string;
  /**
   * Becomes the head's completion time, which is left out when this is empty.
   */
  orderDetailDate: string;
  orderDetailMethodPayment: string;
  orderDetailStoreName: string;
  orderDetailImage: string;
  /**
   * The bare number, since the card adds the x: '1' is shown as '1x'. It isn't multiplied with the
   * item price.
   */
  orderDetailProductQuantity: string;
  orderDetailProductName: string;
  /** Amounts have their dots, but no unit. */
  orderDetailItemPrice: string;
  orderDetailSubTotalPrice: string;
  orderDetailShipPrice: string;
  /**
   * No minus is put before it, so a discount has to bring its own sign; '0' is shown as '0 đ'.
   */
  orderDetailVoucherPrice: string;
  /**
   * Must already be the sum of the rows above it, as with 750.000 + 30.000 + 0 = 780.000.
   */
  orderDetailTotalPrice: string;
}

/** An order that has come to an end. */
export function OrderDetailCard(order: Props) {
  const { inDevelopment } = useDialogs();
  // Shared by two lists, below the goods and again at the top of the final sum, so that both show
  // the same amount. The unit is added here: '750.000' becomes '750.000 đ', and a caller who
  // includes it would see it twice.
  const subTotal = { label: 'Tạm tính', amount: `${order.orderDetailSubTotalPrice} đ` };
  return (
    <>
      <OrderBand icon={order.orderDetailIconStatus} tone={order.orderDetailBgStatus}>
        {order.orderDetailStatus}
      </OrderBand>
      <OrderHead
        code={order.orderDetailCode}
        address={order.orderDetailAddress}
        done={order.orderDetailDate}
        payment={order.orderDetailMethodPayment}
      />
      <OrderedFrom name={order.orderDetailStoreName} onVisit={inDevelopment}>
        <OrderLineRow
          picture={order.orderDetailImage}
          count={`${order.orderDetailProductQuantity}x`}
          name={<strong>{order.orderDetailProductName}</strong>}
          price={`${order.orderDetailItemPrice} đ`}
        />
        <MoneyRows rows={[subTotal]} />
      </OrderedFrom>
      <OrderSection>
        <MoneyRows
          rows={[
            subTotal,
            { label: 'Phí vận chuyển', amount: `${order.orderDetailShipPrice} đ` },
            { label: 'Mã giảm giá', amount: `${order.orderDetailVoucherPrice} đ` },
            { label: 'Thành tiền', amount: `${order.orderDetailTotalPrice} đ`, total: true },
          ]}
        />
      </OrderSection>
    </>
  );
}
