import { navigateOutline } from 'ionicons/icons';
import { goBack } from '~/core/screen/navigation';
import { type HomeSettings, ProviderHome, tilesOf } from '~/marketplace/provider/ProviderHome';
import { tabs as companyTabs } from '../company/tabs';
import { tabs as personTabs } from '../person/tabs';
import { useCompanysOwn } from '../workerKind';

const travel = { label: 'Vận chuyển', icon: navigateOutline, opens: '/repairworkershipper' };
const tiles = tilesOf(companyTabs, '/repairworkerorderlist');

const company: HomeSettings = {
  route: '/homerepairworker',
  of: 'company',
  earner: 'worker',
  back: goBack,
  signIn: '/repairworker',
  notices: '/repairworkerchat',
  orders: {
    heading: 'Dịch vụ',
    history: 'Xem lịch sử dịch vụ',
    list: '/repairworkerorderlist',
    counts: 'CountOrderRepairworker.php',
    tiles: [...tiles.slice(0, 1), travel, ...tiles.slice(1)],
  },
  chart: { heading: 'Biểu đồ doanh số', title: 'Doanh thu', script: 'SalesChartRepairworker.php', series: 'sales' },
  shop: {
    func: 'gInfoRepairworkerbyid',
    read: ({ status = '', hoten = '', image }) => ({ status, name: hoten, picture: image }),
    profile: '/repairworkerinfo',
    dossier: { text: 'Vui lòng hoàn thành hồ sơ để cung cấp dịch vụ', opens: '/repairworkerprofilecompany' },
    goods: 'count_service',
    noGoods: 'Vui lòng đăng dịch vụ mới!',
    report: { heading: 'Báo cáo', opens: '/repairworkerreportlist?pageName=homerepairworker', orders: 'Số dịch vụ' },
  },
};

const person: HomeSettings = {
  route: '/homerepairworkerperson',
  of: 'person',
  earner: 'worker',
  silent: true,
  signIn: '/repairworker',
  notices: '/repairworkerchatperson',
  orders: {
    heading: 'Dịch vụ',
    history: 'Xem lịch sử dịch vụ',
    list: '/repairworkerorderlistperson',
    counts: 'CountOrderRepairworker.php',
    tiles: tilesOf(personTabs, '/repairworkerorderlistperson'),
  },
  chart: {
    heading: 'Biểu đồ dịch vụ đã làm',
    title: 'Dịch vụ đã làm',
    script: 'SalesChartRepairworker.php',
    series: 'services',
  },
};

export function HomeRepairworkerPage() {
  // Everyone begins as a company. Who turned out to work alone may still find this home on the way back.
  useCompanysOwn(company.route, person.route);
  return <ProviderHome home={company} />;
}
export const HomeRepairworkerPersonPage = () => <ProviderHome home={person} />;
