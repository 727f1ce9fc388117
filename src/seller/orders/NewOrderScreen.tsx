import { IonButton } from '@ionic/react';
import { uploaded } from '~/core/backend/pictures';
import { isSet } from '~/core/backend/reply';
import { discounted, inDong } from '~/core/format/numbers';
import type { MoneyRow } from '~/marketplace/orders/MoneyRows';
import { OrderLineRow } from '~/marketplace/orders/OrderCard';
import { variantOf } from '~/marketplace/orders/records';
import { OrderBody } from '~/marketplace/provider/OrderBody';
import { OrderScreen } from '~/marketplace/provider/OrderScreen';
import type { ProviderOrder } from '~/marketplace/provider/useProviderOrder';
import type { SellerOrderDetail } from './api';

interface Props {
  order: ProviderOrder<SellerOrderDetail>;
  /** Whom it is for. */
  to: { name?: string; phone?: string };
  /** When it is to be there. */
  due: string | undefined;
  money: MoneyRow[];
  onCancel: () => void;
  onPrepare: () => void;
}

/** An order that its shop has to decide on. */
export const NewOrderScreen = ({ order, to, due, money, onCancel, onPrepare }: Props) => (
  <OrderScreen
    order={order}
    footer={
      <div className="actions">
        <IonButton fill="outline" color="dark" onClick={onCancel}>
          Hủy đơn
        </IonButton>
        <IonButton onClick={onPrepare}>Chuẩn bị hàng</IonButton>
      </div>
    }
  >
    <OrderBody
      band="Chờ xác nhận"
      code={{ label: 'Mã đơn hàng', value: order.data?.ten }}
      place={{ label: 'Địa chỉ nhận hàng', ...to, address: order.data?.diachi }}
      payment={{ method: order.data?.tenloaithanhtoan }}
      facts={[['Thời gian giao:', due]]}
      lines={order.data?.service?.map((line, index) => (
        <OrderLineRow
          key={index}
          picture={uploaded(line.imageCourse)}
          count={`${line.soluong}x`}
          name={line.title}
          facts={[variantOf(line), isSet(line.services_other_id) && line.services_other_name]}
          price={inDong(discounted(line.dongia, line.discount))}
        />
      ))}
      money={money}
    />
  </OrderScreen>
);
