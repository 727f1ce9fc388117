import { Screen } from '~/core/screen/Screen';
import { ShipperHomeButton } from '~/core/widgets/badges';
import { NewDemonstrationOrders } from './DemonstrationOrders';

/** How a list of new orders looks. */
export const ShipperNewOrderPage = () => (
  <Screen title="Đơn hàng mới" back="/shipperhome" end={<ShipperHomeButton />}>
    <NewDemonstrationOrders />
  </Screen>
);
