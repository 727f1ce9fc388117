import { bicycleOutline, constructOutline, personOutline, receiptOutline } from 'ionicons/icons';
import { uploaded } from '~/core/backend/pictures';
import { equals, isSet } from '~/core/backend/reply';
import { inDong } from '~/core/format/numbers';
import { OrderLineRow } from '~/marketplace/orders/OrderCard';
import { PersonName } from '~/marketplace/orders/PersonRow';
import { type OrderTab, variantOf } from '~/marketplace/orders/records';
import type { OrderCardView } from '~/marketplace/provider/ProviderOrderCard';
import type { SellerOrderSummary } from './api';

/** In what the cards of two lists differ. */
interface CardSetting {
  /** Who brings an order once it has been fetched. */
  courier: (order: SellerOrderSummary) => string | undefined;
  /** Who does the repairs that go with the goods. */
  staff?: string;
  /** The day that a delivered order tells. */
  delivered: (order: SellerOrderSummary) => string | undefined;
  times: (count: number | string) => string;
  refunded: string;
}

const ends: Partial<Record<OrderTab, string>> = {
  waitConfirmOrder: 'Chờ xác nhận',
  cancelOrder: 'Đã hủy',
  refundOrder: 'Trả hàng - hoàn tiền',
};

/** Whose an order is and who brings it, by the list in which it is. */
function peopleOf(order: SellerOrderSummary, tab: OrderTab, { courier, staff }: CardSetting): OrderCardView['rows'] {
  const { tenkhachhangcanhan } = order;
  if (ends[tab])
    return [{ icon: personOutline, text: tenkhachhangcanhan, end: <span className="accent">{ends[tab]}</span> }];
  return [
    { icon: personOutline, text: 'Người Nhận', end: <PersonName of={tenkhachhangcanhan} /> },
    {
      icon: bicycleOutline,
      text: 'Người Giao',
      end: tab === 'waitGetOrder' ? 'Đang đợi' : <PersonName of={courier(order)} />,
    },
    ...(staff ? [{ icon: constructOutline, text: 'Nhân viên sửa chữa', end: staff }] : []),
  ];
}

export const cardsBy =
  (setting: CardSetting) =>
  (order: SellerOrderSummary, tab: OrderTab): OrderCardView => {
    const { ten, date, ngaygiao_dukien, sotien, seller_viewed, service = [] } = order;
    return {
      rows: [
        ...peopleOf(order, tab, setting),
        { icon: receiptOutline, text: ten, end: tab === 'shippedOrder' ? setting.delivered(order) : date },
      ],
      lines: service.map((line, index) => (
        <OrderLineRow
          key={index}
          picture={uploaded(line.imageCourse)}
          name={line.title}
          facts={[
            variantOf(line),
            isSet(line.services_other_id) && `Dịch vụ: ${line.services_other_name ?? ''}`,
            tab !== 'cancelOrder' && `Thời gian giao: ${ngaygiao_dukien ?? ''}`,
          ]}
          price={inDong(line.dongia)}
          times={setting.times(line.soluong)}
        />
      )),
      sum: {
        count: `${service.length} sản phẩm`,
        label: tab === 'refundOrder' ? setting.refunded : 'Tổng thanh toán:',
        amount: inDong(sotien),
      },
      unseen: tab === 'cancelOrder' && equals(seller_viewed, 0),
    };
  };
