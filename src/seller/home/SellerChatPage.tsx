import { open } from '~/core/screen/navigation';
import { wholeNotice } from '~/marketplace/notices/records';
import { type OrderStage, Stage } from '~/marketplace/orders/records';
import { ProviderNotices, providerNotices } from '~/marketplace/provider/ProviderNotices';

const settings = providerNotices({
  route: '/sellerchat',
  role: 'seller',
  script: 'NotificationListSeller.php',
  stages: {
    [Stage.waiting]: '/sellerneworderdetail',
    [Stage.accepted]: '/sellerwaitgetorderdetail',
    [Stage.underWay]: '/sellerdeliveringorderdetail',
    [Stage.done]: '/sellershippedorderdetail',
    [Stage.refunded]: '/sellerrefundorderdetail',
    [Stage.cancelled]: '/sellercancelorderdetail',
  } satisfies Record<OrderStage, string>,
  general: wholeNotice,
  // The only sign-in that is offered here is the buyers'.
  signedOut: (dialogs) => void dialogs.signIn('tab31', { cancelled: () => void open('/vehicleservice') }),
});

export default () => <ProviderNotices settings={settings} of="seller" />;
