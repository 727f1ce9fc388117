import { IonButton } from '@ionic/react';
import { openSheet } from '~/core/screen/sheet';
import { orderPlacedImage } from '~/core/widgets/pictures';
import './checkout.css';

type Next = 'orders' | 'shopping';

/** Tells that an order was placed; resolves with what the buyer wants next. Only its buttons close it. */
export const showOrderPlaced = (): Promise<Next | undefined> =>
  openSheet<Next>({ label: 'Đơn hàng của bạn đã được đặt thành công', swipe: false, backdrop: false }, (close) => (
    <OrderPlacedAlert close={close} />
  ));

const OrderPlacedAlert = ({ close }: { close: (next: Next) => void }) => (
  <>
    <div className="order-placed">
      <p className="strong">
        Đơn hàng của bạn đã
        <br />
        được đặt thành công
      </p>
      <img src={orderPlacedImage} alt="" width="160" height="120" />
    </div>
    <div className="actions">
      <IonButton fill="outline" onClick={() => close('orders')}>
        Xem đơn hàng
      </IonButton>
      <IonButton onClick={() => close('shopping')}>Tiếp tục mua hàng</IonButton>
    </div>
  </>
);
