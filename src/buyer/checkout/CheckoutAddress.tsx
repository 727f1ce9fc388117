import { addCircleOutline, chevronForward, locationOutline } from 'ionicons/icons';
import { formatPhoneNumber } from '~/core/format/contacts';
import { AppLink } from '~/core/screen/AppLink';
import { link } from '~/core/screen/navigation';
import { Icon } from '~/core/widgets/Icon';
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
          <Icon icon={locationOutline} color="primary" />
          <span className="grow checkout-address">
            {address.typename && <span className="address-type">{address.typename}</span>}
            <span>
              <strong>{address.fullname}</strong> |{' '}
              <span className="whole">{formatPhoneNumber(address.phone) ?? address.phone}</span>
            </span>
            <span className="muted">{address.full_address}</span>
          </span>
          <Icon icon={chevronForward} className="muted" />
        </AppLink>
      ) : (
        <AppLink to="/addnewplacemap" className="plain row">
          <Icon icon={addCircleOutline} color="primary" />
          <span className="grow">Thêm Địa chỉ</span>
          <Icon icon={chevronForward} className="muted" />
        </AppLink>
      )}
    </section>
  );
}
