/*
 * Shows the synthetic oil with a choice of services that changes its price. The page keeps only
 * the picked service and hands the price, choices, shop row and buttons to ProductScreen, which
 * lays them out and keeps the capacity itself. Where back leads depends on what the opener left in
 * the visit's state.
 */
import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { useVisit } from '~/core/screen/frame';
import { back, open } from '~/core/screen/navigation';
import { useDialogs } from '~/core/screen/useDialogs';
import { Quantity } from '~/marketplace/detail/Quantity';
import { RadioChips } from '~/marketplace/detail/RadioChips';
import { ShopRow } from '~/marketplace/detail/ShopRow';
import { wayBack } from '../wayBack';
import { ProductScreen } from './ProductScreen';
import { synthetic } from './products';

/** What the oil costs with each. */
const services = [
  { text: 'Không kèm dịch vụ', price: '750.000 đ' },
  { text: 'Thay nhớt tận nơi', price: '900.000 đ' },
  { text: 'Sữa chữa tận nơi', price: '950.000 đ' },
];

/** A product that comes with a service if one likes. */
export function ProductDetailPage() {
  // The state may carry linknavigate, which wayBack turns into the target of the back button. In
  // the same manner this page passes linknavigateshop when it opens the shop, so that the shop can
  // find its way back here.
  const { state } = useVisit('/productdetail');
  const { inDevelopment, confirm } = useDialogs();
  // A place in services, not a price: 0 shows '750.000 đ' and 2 shows '950.000 đ'. A place outside
  // the list would give undefined, and ProductScreen then falls back to the product's own price.
  const [service, setService] = useState(0);

  const buy = async () => {
    const question = 'Vui lòng đăng ký để sử dụng chức năng này.';
    // Registration opens only after a yes; void marks that its result is not waited for.
    if (await confirm(question, { header: 'Thông báo' })) void open('/registerbuyer');
  };

  return (
    <ProductScreen
      product={synthetic}
      star="4.5"
      price={services[service]?.price}
      back={() => back(wayBack('productdetail', state.linknavigate))}
      capacities={[{ text: '4 L' }, { text: '4.5 L', disabled: true }, { text: '5 L', disabled: true }]}
      chosen={0}
      choices={
        <>
          <div className="row">
            <span className="grow">Chọn số lượng:</span>
            <Quantity value={1} onStep={inDevelopment} />
          </div>
          <h3>Chọn dịch vụ:</h3>
          <RadioChips label="Chọn dịch vụ" options={services} chosen={service} onChoose={setService} inRow />
        </>
      }
      shop={
        <ShopRow
          name={synthetic.shop.name}
          picture={synthetic.shop.logo}
          onOpen={() => open('/listcategoryshop', { linknavigateshop: 'productdetail' })}
        />
      }
      footer={
        <>
          <IonButton fill="outline" onClick={() => open('/cart')}>
            Thêm vào giỏ
          </IonButton>
          <IonButton onClick={buy}>Mua ngay</IonButton>
        </>
      }
    />
  );
}
