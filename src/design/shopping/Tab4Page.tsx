/*
 * Shows one sample order for the chosen tab, or a notice when that tab has none. The tab is the
 * only state: the tab bar sets it, and it picks a ready-made card from a table by key.
 */
import { type ReactNode, useState } from 'react';
import { Screen } from '~/core/screen/Screen';
import { EmptyDataNotice } from '~/core/widgets/EmptyDataNotice';
import { buyerTabs } from '~/marketplace/orders/buyerTabs';
import { OrderTabs } from '~/marketplace/orders/OrderTabs';
import type { OrderTab } from '~/marketplace/orders/records';
import { CartButton } from '../CartButton';
import { firstOrder, secondOrder } from './orders';
import { OrderToCome, StaticOrderCard } from './StaticOrderCard';

/** The orders of a buyer, by their stage. */
export function Tab4Page() {
  // Also the stage shown on opening; its value has to be a key of the table below for an order to
  // appear first.
  const [tab, setTab] = useState<OrderTab>('waitConfirmOrder');
  return (
    <Screen
      title="Đơn hàng"
      end={<CartButton />}
      header={<OrderTabs tabs={buyerTabs} chosen={tab} counts={{}} onChoose={setTab} />}
    >
      {orders[tab] ?? <EmptyDataNotice />}
    </Screen>
  );
}

/**
 * Partial, because a stage may be missing; its lookup then gives undefined and the page falls back
 * to the notice. Overrides must follow the spread, or the order's own values would win. The two
 * ended orders carry different keys since they are the same component in the same place: without
 * them React would keep the state of one card for the other on a change of tab.
 */
const orders = {
  waitConfirmOrder: (
    <OrderToCome
      {...firstOrder}
      orderDate="22-02-2021"
      before="900.000 đ"
      to="/waitconfirmorderdetail"
      stage="Chờ xác nhận"
      end={
        <>
          Tổng thanh toán: <strong className="price">950.000 đ</strong>
        </>
      }
    />
  ),
  deliveryingOrder: (
    <OrderToCome
      {...firstOrder}
      orderDate="05-01-2021"
      orderTotalPrice="950.000 đ"
      to="/orderdelivering"
      stage="Đang đến"
    />
  ),
  shippedOrder: (
    <StaticOrderCard
      key="shipped"
      {...firstOrder}
      orderDate="05-01-2021"
      orderStatus="Hoàn thành"
      orderLinkReorder="/orderdetail"
    />
  ),
  cancelOrder: (
    <StaticOrderCard
      key="cancelled"
      {...secondOrder}
      orderDate="05-01-2021"
      orderStatus="Đã hủy"
      orderStatusColor="danger"
      orderLinkReorder="/orderdetailcancel"
    />
  ),
} as Partial<Record<OrderTab, ReactNode>>;
