import { bicycleOutline, personOutline, receiptOutline } from 'ionicons/icons';
import { useEffect } from 'react';
import { uploaded } from '~/core/backend/pictures';
import { equals, isSet } from '~/core/backend/reply';
import { useDialogs } from '~/core/screen/useDialogs';
import { useCover } from '~/core/screen/useWork';
import { NETWORK } from '~/core/texts';
import { amount } from '~/marketplace/orders/MoneyRows';
import { OrderLineRow } from '~/marketplace/orders/OrderCard';
import { PersonName } from '~/marketplace/orders/PersonRow';
import type { OrderTab } from '~/marketplace/orders/records';
import { useOrderLists } from '~/marketplace/orders/useOrderLists';
import type { OrderCardView } from '~/marketplace/provider/ProviderOrderCard';
import {
  ProviderOrderList,
  type ProviderOrderListSetting,
  useOrderTab,
} from '~/marketplace/provider/ProviderOrderList';
import { loadSellerOrders, type SellerOrderSummary } from './api';
import { tabs } from './tabs';

const setting: ProviderOrderListSetting = {
  route: '/sellerorderlist',
  title: 'Đơn hàng',
  role: 'seller',
  tabs,
  back: (pageName) => (pageName === 'sellerstoremanager' ? '/sellerstoremanager' : '/homeseller'),
};

export function SellerOrderListPage() {
  const chosen = useOrderTab(setting);
  const { account, asked } = chosen;
  const { tab } = chosen.tab;
  const dialogs = useDialogs();
  const { rowsOf, counts, loading, load } = useOrderLists({
    key: String(account),
    load: (tab) => loadSellerOrders(tab, account),
    failed: () => void dialogs.message(NETWORK),
  });
  useCover(loading);

  // biome-ignore lint/correctness/useExhaustiveDependencies: another entry or another tap asks again
  useEffect(() => {
    if (account) void load(tab);
  }, [account, tab, asked, load]);

  return (
    <ProviderOrderList
      setting={setting}
      chosen={chosen}
      counts={counts}
      orders={account ? rowsOf(tab) : []}
      onRetry={() => void load(tab)}
      cardOf={cardOf}
    />
  );
}

/** Whose an order is and who brings it, by the list in which it is. */
function peopleOf({ tenkhachhangcanhan, shipper_name }: SellerOrderSummary, tab: OrderTab): OrderCardView['rows'] {
  const ends: Partial<Record<OrderTab, string>> = {
    waitConfirmOrder: 'Chờ xác nhận',
    cancelOrder: 'Đã hủy',
    refundOrder: 'Trả hàng - hoàn tiền',
  };
  if (ends[tab])
    return [{ icon: personOutline, text: tenkhachhangcanhan, end: <span className="accent">{ends[tab]}</span> }];
  return [
    { icon: personOutline, text: 'Người Nhận', end: <PersonName of={tenkhachhangcanhan} /> },
    {
      icon: bicycleOutline,
      text: 'Người Giao',
      end: tab === 'waitGetOrder' ? 'Đang đợi' : <PersonName of={shipper_name} />,
    },
  ];
}

function cardOf(order: SellerOrderSummary, tab: OrderTab): OrderCardView {
  const { ten, date, ngaygiaohang, ngaygiao_dukien, sotien, seller_viewed, service = [] } = order;
  return {
    rows: [
      ...peopleOf(order, tab),
      { icon: receiptOutline, text: ten, end: tab === 'shippedOrder' ? ngaygiaohang : date },
    ],
    lines: service.map((line, index) => (
      <OrderLineRow
        key={index}
        picture={uploaded(line.imageCourse)}
        name={line.title}
        facts={[
          isSet(line.service_capacitor_id) && line.product_code,
          isSet(line.services_other_id) && `Dịch vụ: ${line.services_other_name ?? ''}`,
          tab !== 'cancelOrder' && `Thời gian giao: ${ngaygiao_dukien ?? ''}`,
        ]}
        price={amount(line.dongia)}
        times={`x${line.soluong}`}
      />
    )),
    unit: 'sản phẩm',
    sum: { label: tab === 'refundOrder' ? 'Số tiền đã hoàn:' : 'Tổng thanh toán:', amount: sotien },
    unseen: tab === 'cancelOrder' && equals(seller_viewed, 0),
  };
}
