/*
 * Provides the detail screens of four order stages within one shared frame. The two ended orders
 * feed fixed data to the common card, while the two that still wait share a body which differs
 * only in its stage. The frame adds the way back to the orders and, where an action is named, a
 * button.
 */
import { IonButton } from '@ionic/react';
import { checkmarkCircleOutline, closeCircleOutline, timeOutline } from 'ionicons/icons';
import type { ComponentProps, ReactNode } from 'react';
import { useFrame } from '~/core/screen/frame';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderBand, OrderLineRow, OrderSection } from '~/marketplace/orders/OrderCard';
import { CartButton } from '../CartButton';
import { address } from '../people';
import { oils, shops } from '../products';
import { OrderDetailCard, OrderedFrom, OrderHead } from './OrderDetailCard';
import { orderCode } from './orders';

interface DetailProps {
  /** The button at its foot, whose work isn't built yet. */
  action?: string;
  /**
   * Has an effect only together with an action, since it colours that button.
   */
  color?: string;
  children: ReactNode;
}

function Detail({ action, color, children }: DetailProps) {
  const { inDevelopment } = useDialogs();
  // Without an action this is undefined and the screen gets no footer, as for the order waiting to
  // be picked up.
  const footer = action && (
    <div className="actions">
      <IonButton color={color} onClick={inDevelopment}>
        {action}
      </IonButton>
    </div>
  );
  return (
    <Screen title="Chi tiết đơn hàng" back="/tab4" end={<CartButton />} footer={footer}>
      {children}
    </Screen>
  );
}

/**
 * What both ended orders have in common. It isn't a full set of props: stage, shop, product name
 * and the remaining amounts are added by each order below. The picture is shared as well.
 */
const ended = {
  orderDetailCode: orderCode,
  orderDetailAddress: address,
  orderDetailDate: '05/01/2022',
  orderDetailMethodPayment: 'Thanh toán khi nhận hàng (COD)',
  orderDetailImage: oils.synthetic.picture,
  orderDetailProductQuantity: '1',
  orderDetailShipPrice: '30.000',
  orderDetailVoucherPrice: '0',
};

/**
 * The amounts are text and must be kept in step by hand: 750.000 + 30.000 shipping - 0 voucher =
 * 780.000. The type makes the compiler report a field that neither this nor the shared part
 * supplies.
 */
const done: ComponentProps<typeof OrderDetailCard> = {
  ...ended,
  orderDetailStatus: 'Đơn hàng thành công',
  orderDetailBgStatus: 'primary',
  orderDetailIconStatus: checkmarkCircleOutline,
  orderDetailStoreName: shops.first.name,
  orderDetailProductName: oils.synthetic.name,
  orderDetailItemPrice: '750.000',
  orderDetailSubTotalPrice: '750.000',
  orderDetailTotalPrice: '780.000',
};

/**
 * Adds up in the same way, with shipping from the shared part: 840.000 + 30.000 = 870.000.
 */
const cancelled: ComponentProps<typeof OrderDetailCard> = {
  ...ended,
  orderDetailStatus: 'Đơn hàng đã hủy',
  orderDetailBgStatus: 'medium',
  orderDetailIconStatus: closeCircleOutline,
  orderDetailStoreName: shops.second.name,
  orderDetailProductName: oils.semiSynthetic.name,
  orderDetailItemPrice: '840.000',
  orderDetailSubTotalPrice: '840.000',
  orderDetailTotalPrice: '870.000',
};

export const OrderDetailPage = () => (
  <Detail action="Đặt lại">
    <OrderDetailCard {...done} />
  </Detail>
);

export const OrderDetailCancelPage = () => (
  <Detail action="Đặt lại">
    <OrderDetailCard {...cancelled} />
  </Detail>
);

/**
 * Can still be cancelled, so its button says so and takes the quieter colour, in place of the
 * ordering again that ended orders offer.
 */
export const WaitConfirmOrderDetailPage = () => (
  <Detail action="Hủy đơn" color="medium">
    <OrderToWaitFor stage="Chờ xác nhận" />
  </Detail>
);

/**
 * Same body as the one above, but no action is passed and so no button appears.
 */
export const PendingOrderDetailPage = () => (
  <Detail>
    <OrderToWaitFor stage="Chờ lấy hàng" />
  </Detail>
);

/** An order that isn't on its way yet. */
function OrderToWaitFor({ stage }: { stage: string }) {
  // Tells the shop's screen where the visit came from. The first character is cut off, so
  // '/waitconfirmorderdetail' would be passed as 'waitconfirmorderdetail'. The amounts further
  // down are fixed text that has to add up: 750.000 + 200.000 + 30.000 - 10.000 = 970.000.
  const { route } = useFrame();
  return (
    <>
      <OrderBand icon={timeOutline}>{stage}</OrderBand>
      <OrderHead code="#VELMORA20220221" address={address} payment="Thanh toán qua thẻ" />
      <OrderedFrom
        name={shops.first.name}
        onVisit={() => open('/listcategoryshop', { linknavigateshop: route.slice(1) })}
      >
        <OrderLineRow
          picture={oils.synthetic.picture}
          count="1x"
          name={<strong>{oils.synthetic.name}</strong>}
          facts={[
            <>
              Dịch vụ: Thay nhớt tận nơi <span className="accent">(+200.000 đ)</span>
            </>,
          ]}
          price={oils.synthetic.price}
        />
      </OrderedFrom>
      <OrderSection>
        <MoneyRows
          rows={[
            { label: 'Tạm tính', amount: '750.000 đ' },
            { label: 'Phí dịch vụ', amount: '200.000 đ' },
            { label: 'Phí vận chuyển', amount: '30.000 đ' },
            { label: 'Mã giảm giá', amount: '-10.000 đ' },
            { label: 'Thành tiền', amount: '970.000 đ', total: true },
          ]}
        />
      </OrderSection>
    </>
  );
}
