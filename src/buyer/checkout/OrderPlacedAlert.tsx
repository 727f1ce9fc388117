import { IonButton } from '@ionic/react';
import { openSheet } from '~/core/screen/sheet';
import { orderPlacedImage } from '~/core/widgets/pictures';
import './checkout.css';

/** Tells that an order was placed; resolves with what the buyer wants next. Only its buttons close it. */
export const showOrderPlaced = (): Promise<'orders' | 'shopping' | undefined> =>
  openSheet({ label: 'Đơn hàng của bạn đã được đặt thành công', swipe: false, backdrop: false }, (close) => (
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
  ));
