/*
 * Draws the checkout from fixed goods, a fixed address and fixed amounts; the payment method and
 * the note are the state it adds. The method chosen in the sheet flows back into the page and
 * shows in the payment row. Placing the order only opens the orders tab, so neither the method nor
 * the note travels on.
 */
import { IonButton } from '@ionic/react';
import { cardOutline, chevronForward, documentTextOutline, locationOutline } from 'ionicons/icons';
import { useState } from 'react';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { Sheet, useSheet } from '~/core/screen/sheet';
import { Field } from '~/core/widgets/Field';
import { Icon } from '~/core/widgets/Icon';
import { TotalBar } from '~/marketplace/cart/TotalBar';
import { MoneyRows } from '~/marketplace/orders/MoneyRows';
import { OrderCardRow, OrderSection } from '~/marketplace/orders/OrderCard';
import { CartButton } from '../CartButton';
import { address, recipient } from '../people';
import { orderedGoods, ShopGroup } from './cart';
import { byCard, PaymentChoice } from './payment';
import './shopping.css';

/** The same goods on their way to becoming orders. */
export function CheckoutPage() {
  // Held by the page rather than the sheet, so the payment row can show its label and the choice
  // outlasts the sheet.
  const [method, setMethod] = useState(byCard);
  // A pick takes effect at once through setMethod; the footer button merely closes the sheet, so
  // closing it another way doesn't undo the pick.
  const chooseMethod = useSheet({ label: 'Chọn phương thức thanh toán' }, (close) => (
    <Sheet
      title="Chọn phương thức thanh toán"
      close={close}
      footer={<IonButton onClick={() => close()}>Đồng Ý</IonButton>}
    >
      <PaymentChoice methods={[byCard]} chosen={method} onChoose={setMethod} />
    </Sheet>
  ));
  // Amounts are typed text, so a change to one must be carried through by hand: 1.990.000 + 30.000
  // + 30.000 - 10.000 = 2.040.000, which stands both in the bar and in the last row. Price and old
  // price are taken out of each group because they are drawn here as its children, and the shop's
  // name is the key, so it must differ between groups.
  return (
    <Screen
      title="Thanh toán"
      back="/cart"
      end={<CartButton />}
      footer={
        <TotalBar label="Tổng tiền" total="2.040.000 đ">
          <IonButton onClick={() => open('/tab4')}>Đặt hàng</IonButton>
        </TotalBar>
      }
    >
      <OrderSection icon={locationOutline} title="Địa chỉ nhận hàng">
        <button type="button" className="plain row" onClick={() => open('/listplace')}>
          <span className="grow checkout-place">
            <span className="place-kind">Cơ quan</span>
            <span>
              <strong className="capitals">{recipient.name}</strong> |{' '}
              <strong className="whole">{recipient.phone}</strong>
            </span>
            <span className="muted">{address}</span>
          </span>
          <Icon icon={chevronForward} className="muted" />
        </button>
      </OrderSection>
      {orderedGoods.map(({ price, before, ...group }) => (
        <ShopGroup key={group.shop} {...group} vouchers="/selectvoucher" count="1 sản phẩm">
          <p className="small muted">Phân loại hàng: 4L</p>
          <p className="small">
            Dịch vụ : Thay nhớt tận nơi (<span className="accent whole">+ 200.000 đ</span>)
          </p>
          <p className="prices">
            <span className="price">{price}</span> <s className="old-price small">{before}</s>{' '}
            <span className="muted">x1</span>
          </p>
        </ShopGroup>
      ))}
      <OrderSection icon={documentTextOutline} title="Ghi chú">
        <NoteField />
      </OrderSection>
      <section className="card order-card">
        <OrderCardRow icon={cardOutline} end={<span className="muted">{method.label}</span>} onOpen={chooseMethod}>
          Phương thức thanh toán
        </OrderCardRow>
        <MoneyRows
          rows={[
            { label: 'Tạm tính', amount: '1.990.000 đ' },
            { label: 'Phí vận chuyển', amount: '30.000 đ' },
            { label: 'Phí dịch vụ', amount: '30.000 đ' },
            { label: 'Áp mã giảm giá', amount: '- 10.000 đ' },
            { label: 'Thành tiền', amount: '2.040.000 đ', total: true },
          ]}
        />
      </section>
    </Screen>
  );
}

/**
 * Keeps the text to itself, so typing redraws this field and not the whole checkout. The page
 * can't read the note, and it is lost when the field unmounts.
 */
function NoteField() {
  const [note, setNote] = useState('');
  return <Field label="Ghi chú" placeholder="Nhập ghi chú" value={note} onType={setNote} />;
}
