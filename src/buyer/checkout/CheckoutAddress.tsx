import { IonIcon } from '@ionic/react';
import { addCircleOutline, chevronForward, locationOutline } from 'ionicons/icons';
import { formatPhoneNumber } from '~/core/format/contacts';
import { AppLink } from '~/core/screen/AppLink';
import { link } from '~/core/screen/navigation';
import '../addresses/addresses.css';
import type { DeliveryAddress } from '../cart/records';
import './checkout.css';

/** Where the order goes, and the way to another address. */
export function CheckoutAddress({ address }: { address: DeliveryAddress | undefined }) {
  return (
    <section className="card checkout-part">
      <h2>Địa chỉ nhận hàng</h2>
      {address ? (
        <AppLink to={link('/listplace', { id: address.id })} className="plain row">
          <IonIcon icon={locationOutline} color="primary" aria-hidden="true" />
          <span className="grow checkout-address">
            {address.typename && <span className="address-type">{address.typename}</span>}
            <span>
              <strong>{address.fullname}</strong> |{' '}
              <span className="whole">{formatPhoneNumber(address.phone) ?? address.phone}</span>
            </span>
            <span className="muted">{address.full_address}</span>
          </span>
          <IonIcon icon={chevronForward} className="muted" aria-hidden="true" />
        </AppLink>
      ) : (
        <AppLink to="/addnewplacemap" className="plain row">
          <IonIcon icon={addCircleOutline} color="primary" aria-hidden="true" />
          <span className="grow">Thêm Địa chỉ</span>
          <IonIcon icon={chevronForward} className="muted" aria-hidden="true" />
        </AppLink>
      )}
    </section>
  );
}
