import { IonButton, IonCheckbox } from '@ionic/react';
import { chevronForward, storefrontOutline, ticketOutline } from 'ionicons/icons';
import { type ReactNode, useState } from 'react';
import { useFrame } from '~/core/screen/frame';
import { open } from '~/core/screen/navigation';
import { Sheet, useSheet } from '~/core/screen/sheet';
import { useDialogs } from '~/core/screen/useDialogs';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import { RadioChips } from '~/marketplace/detail/RadioChips';
import '~/marketplace/cart/cart.css';
import { oils, shops } from '../products';

/** What the cart holds, and the checkout again. The page of the second shop isn't built yet. */
export const orderedGoods = [
  { ...oils.synthetic, shop: shops.first.name, hasPage: true, before: '900.000 đ', sum: '950.000 đ' },
  { ...oils.semiSynthetic, shop: shops.second.name, hasPage: false, before: '950.000 đ', sum: '1.040.000 đ' },
];

/** For the head of a cart. Each box of these screens is ticked by itself. */
export const SelectAll = () => (
  <div className="cart-all">
    <IonCheckbox labelPlacement="end" justify="start">
      Chọn tất cả
    </IonCheckbox>
  </div>
);

const Box = ({ label }: { label: string }) => (
  <div className="cart-box">
    <IonCheckbox aria-label={label} />
  </div>
);

interface GroupProps {
  shop: string;
  /** Whether its name leads to a page. */
  hasPage: boolean;
  /** Where its vouchers are chosen. */
  vouchers?: string;
  picture: string;
  name: string;
  count: string;
  sum: string;
  /** What else is told of the line. */
  children: ReactNode;
}

/** What comes from one shop: here always a single line. */
export function ShopGroup({ shop, hasPage, vouchers, picture, name, count, sum, children }: GroupProps) {
  const { route } = useFrame();
  const { inDevelopment } = useDialogs();
  const visit = () => (hasPage ? open('/listcategoryshop', { linknavigateshop: route.slice(1) }) : inDevelopment());
  return (
    <section className="card cart-group" aria-label={shop}>
      <header className="cart-group-head">
        <Box label={`Chọn tất cả của ${shop}`} />
        <button type="button" className="plain row grow" onClick={visit}>
          <Icon icon={storefrontOutline} color="primary" />
          <h2 className="two-lines">{shop}</h2>
          <Icon icon={chevronForward} className="muted" />
        </button>
      </header>
      {vouchers && (
        <button type="button" className="plain row cart-voucher" onClick={() => open(vouchers)}>
          <Icon icon={ticketOutline} color="warning" />
          <span className="grow">Voucher của shop</span>
          <span className="cart-tag">-5k</span>
          <Icon icon={chevronForward} className="muted" />
        </button>
      )}
      <div className="cart-line">
        <Box label={name} />
        <Picture src={picture} className="cart-picture" />
        <div className="grow cart-about">
          <p className="two-lines">{name}</p>
          {children}
        </div>
      </div>
      <footer className="row cart-group-sum">
        <span className="grow muted">Thành tiền ({count})</span>
        <strong className="price">{sum}</strong>
      </footer>
    </section>
  );
}

/** Asks whether a line is to go. That isn't built yet. */
export function useRemoval(): () => Promise<void> {
  const { confirm, inDevelopment } = useDialogs();
  return async () => {
    if (await confirm('Bạn muốn xóa sản phẩm này khỏi giỏ hàng', { yes: 'Đồng Ý' })) await inDevelopment();
  };
}

const capacities = ['4 L', '4.5 L', '5 L'].map((text) => ({ text }));

/** Opens the choice of a variant, which all lines share. */
export function useVariantSheet(): () => Promise<unknown> {
  const [chosen, setChosen] = useState(0);
  return useSheet({ label: 'Chọn loại hàng' }, (close) => (
    <Sheet title="Chọn loại hàng" close={close} footer={<IonButton onClick={() => close()}>Xác nhận</IonButton>}>
      <div className="cart-choices">
        <p className="strong">Dung tích:</p>
        <RadioChips label="Dung tích" options={capacities} chosen={chosen} onChoose={setChosen} />
      </div>
    </Sheet>
  ));
}
