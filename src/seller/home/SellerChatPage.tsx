import { open } from '~/core/screen/navigation';
import { wholeNotice } from '~/marketplace/notices/records';
import { ProviderNotices, providerNotices } from '~/marketplace/provider/ProviderNotices';

const settings = providerNotices({
  route: '/sellerchat',
  role: 'seller',
  script: 'NotificationListSeller.php',
  stages: {
    0: '/sellerneworderdetail',
    1: '/sellerwaitgetorderdetail',
    2: '/sellerdeliveringorderdetail',
    3: '/sellershippedorderdetail',
    4: '/sellerrefundorderdetail',
    5: '/sellercancelorderdetail',
  },
  general: wholeNotice,
  // The only sign-in that is offered here is the buyers'.
  signedOut: (dialogs) => void dialogs.signIn('tab31', { cancelled: () => void open('/vehicleservice') }),
});

export default () => <ProviderNotices settings={settings} of="seller" />;
