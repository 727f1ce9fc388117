import type { Dialogs } from '~/core/screen/useDialogs';
import { ProviderNotices, providerNotices } from '~/marketplace/provider/ProviderNotices';

const shared = {
  role: 'worker',
  script: 'NotificationListRepairworker.php',
  signedOut: (dialogs: Dialogs) => void dialogs.message('Vui lòng đăng nhập để sử dụng chức năng này!'),
} as const;

const company = providerNotices({
  ...shared,
  route: '/repairworkerchat',
  stages: {
    0: '/repairworkerneworderdetail',
    1: '/repairworkerneworderconfirm',
    2: '/repairworkerdeliveringorderdetail',
    3: '/repairworkershippedorderdetail',
    4: '/repairworkerrefundorderdetail',
    5: '/repairworkercancelorderdetail',
  },
});

/** Their new orders are assigned at once, and their refunds have no screen. */
const person = providerNotices({
  ...shared,
  route: '/repairworkerchatperson',
  stages: {
    1: '/repairworkerneworderdetailperson',
    2: '/repairworkerdeliveringorderdetailperson',
    3: '/repairworkershippedorderdetailperson',
    5: '/repairworkercancelorderdetailperson',
  },
});

export const RepairworkerChatPage = () => <ProviderNotices settings={company} of="company" />;
export const RepairworkerChatPersonPage = () => <ProviderNotices settings={person} of="person" />;
