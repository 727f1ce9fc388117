import type { Dialogs } from '~/core/screen/useDialogs';
import { type OrderStage, Stage } from '~/marketplace/orders/records';
import { ProviderNotices, providerNotices } from '~/marketplace/provider/ProviderNotices';
import { useCompanysOwn } from '../workerKind';

const shared = {
  role: 'worker',
  script: 'NotificationListRepairworker.php',
  signedOut: (dialogs: Dialogs) => void dialogs.message('Vui lòng đăng nhập để sử dụng chức năng này!'),
} as const;

const company = providerNotices({
  ...shared,
  route: '/repairworkerchat',
  stages: {
    [Stage.waiting]: '/repairworkerneworderdetail',
    [Stage.accepted]: '/repairworkerneworderconfirm',
    [Stage.underWay]: '/repairworkerdeliveringorderdetail',
    [Stage.done]: '/repairworkershippedorderdetail',
    [Stage.refunded]: '/repairworkerrefundorderdetail',
    [Stage.cancelled]: '/repairworkercancelorderdetail',
  } satisfies Record<OrderStage, string>,
});

/** Their new orders are assigned at once, and their refunds have no screen. */
const person = providerNotices({
  ...shared,
  route: '/repairworkerchatperson',
  stages: {
    [Stage.accepted]: '/repairworkerneworderdetailperson',
    [Stage.underWay]: '/repairworkerdeliveringorderdetailperson',
    [Stage.done]: '/repairworkershippedorderdetailperson',
    [Stage.cancelled]: '/repairworkercancelorderdetailperson',
  },
});

export function RepairworkerChatPage() {
  // A push that was tapped leads every repair worker here.
  useCompanysOwn(company.route, person.route);
  return <ProviderNotices settings={company} of="company" />;
}
export const RepairworkerChatPersonPage = () => <ProviderNotices settings={person} of="person" />;
