import { IonButton } from '@ionic/react';
import { useVisit } from '~/core/screen/frame';
import { back, open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { Changeable } from '~/marketplace/cart/Changeable';
import { RemoveButton } from '~/marketplace/cart/RemoveButton';
import { TotalBar } from '~/marketplace/cart/TotalBar';
import { Quantity } from '~/marketplace/detail/Quantity';
import { wayBack } from '../wayBack';
import { orderedGoods, SelectAll, ShopGroup, useRemoval, useVariantSheet } from './cart';

/** A buyer's cart with goods of two shops. */
export function CartPage() {
  const { state } = useVisit('/cart');
  const { inDevelopment } = useDialogs();
  const chooseVariant = useVariantSheet();
  const remove = useRemoval();
  return (
    <Screen
      title="Giỏ hàng"
      back={() => back(wayBack('cart', state.linknavigate))}
      header={<SelectAll />}
      footer={
        <TotalBar label="Tạm tính" total="1.990.000 đ">
          <IonButton onClick={() => open('/checkout')}>Thanh toán</IonButton>
        </TotalBar>
      }
    >
      {orderedGoods.map(({ price, before, ...group }) => (
        <ShopGroup key={group.shop} {...group} vouchers="/selectvouchercart" count="1 sản phẩm">
          <Changeable onClick={chooseVariant}>Phân loại hàng: 4L</Changeable>
          <p className="small">
            Dịch vụ: Thay nhớt tận nơi (<span className="accent whole">+200.000 đ</span>)
          </p>
          <p className="prices">
            <span className="price">{price}</span> <s className="old-price small">{before}</s>
          </p>
          <div className="row cart-end">
            <Quantity value={1} all onStep={inDevelopment} />
            <RemoveButton name={group.name} onClick={remove} />
          </div>
        </ShopGroup>
      ))}
    </Screen>
  );
}
