import type { ProviderOrderListSetting } from '~/marketplace/provider/ProviderOrderList';
import { WorkerOrderList, type WorkerOrderTab } from '../WorkerOrderList';
import { tabs } from './tabs';

const setting: ProviderOrderListSetting<WorkerOrderTab> = {
  route: '/repairworkerorderlistperson',
  title: 'Lịch sử dịch vụ',
  role: 'worker',
  tabs,
  silent: true,
  back: (pageName) =>
    pageName === 'repairworkerstoremanager' ? '/repairworkerstoremanagerperson' : '/homerepairworkerperson',
};

export default function RepairworkerOrderListPersonPage() {
  return <WorkerOrderList setting={setting} />;
}
