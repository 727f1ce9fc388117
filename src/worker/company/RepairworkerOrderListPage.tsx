import type { ProviderOrderListSetting } from '~/marketplace/provider/ProviderOrderList';
import { WorkerOrderList, type WorkerOrderTab } from '../WorkerOrderList';
import { tabs } from './tabs';

const setting: ProviderOrderListSetting<WorkerOrderTab> = {
  route: '/repairworkerorderlist',
  title: 'Lịch sử dịch vụ',
  role: 'worker',
  tabs,
  back: (pageName) => (pageName === 'repairworkerstoremanager' ? '/repairworkerstoremanager' : '/homerepairworker'),
};

export const RepairworkerOrderListPage = () => <WorkerOrderList setting={setting} />;
