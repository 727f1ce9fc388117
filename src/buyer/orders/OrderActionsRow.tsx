import { IonButton } from '@ionic/react';
import { equals, isSet } from '~/core/backend/reply';
import { GetPlusDay } from '~/core/format/dates';
import { Stage } from '~/marketplace/orders/records';
import type { BuyerOrderSummary } from './api';
import './orders.css';

type Act = (order: BuyerOrderSummary) => void;

/** What a buyer can do with an order in a list. */
export interface OrderActions {
  seen: Act;
  rate: Act;
  reorder: Act;
  confirmReceipt: Act;
  requestRefund: Act;
}

const REFUND_DAYS = 7;

/** What an order that has come to its end still offers. */
export function OrderActionsRow({ order, actions }: { order: BuyerOrderSummary; actions: OrderActions }) {
  const { status, danhan, yeucau_trahang, checkShowPreview, is_product, ngaygiaohang } = order;
  // With a key of its own: whoever has just confirmed the receipt doesn't find the focus on it.
  const again = !equals(is_product, 2) && (
    <IonButton key="again" size="small" onClick={() => actions.reorder(order)}>
      Đặt lại
    </IonButton>
  );
  if (equals(status, Stage.refunded)) return null;
  if (!equals(status, Stage.done)) {
    return (
      <div className="order-actions">
        <span className="grow muted">Đã hủy</span>
        {again}
      </div>
    );
  }
  if (equals(danhan, 1)) {
    return (
      <div className="order-actions">
        {isSet(checkShowPreview) && (
          <IonButton size="small" fill="outline" onClick={() => actions.rate(order)}>
            Đánh giá
          </IonButton>
        )}
        {again}
      </div>
    );
  }
  if (equals(yeucau_trahang, 1)) {
    return (
      <p className="order-note small danger">
        Đã yêu cầu trả hàng hoàn tiền thành công. Đơn hàng đang chờ người bán phê duyệt.
      </p>
    );
  }
  return (
    <>
      <div className="order-actions wide">
        <IonButton size="small" fill="outline" onClick={() => actions.requestRefund(order)}>
          Yêu cầu trả hàng / hoàn tiền
        </IonButton>
        <IonButton size="small" onClick={() => actions.confirmReceipt(order)}>
          Đã nhận hàng / dịch vụ
        </IonButton>
      </div>
      {equals(yeucau_trahang, 0) && (
        <p className="order-note small danger">
          Bạn hài lòng với sản phẩm đã nhận ? Nếu có, chọn "Đã nhận hàng" nha. Nếu không vui lòng chọn "Yêu cầu trả hàng
          / hoàn tiền" trước ngày {GetPlusDay(ngaygiaohang, REFUND_DAYS)}
        </p>
      )}
    </>
  );
}
