import {
  barChartOutline,
  buildOutline,
  chatbubbleEllipsesOutline,
  constructOutline,
  cubeOutline,
  gridOutline,
  navigateOutline,
  notificationsOutline,
  personOutline,
  storefrontOutline,
} from 'ionicons/icons';
import { type RoleTab, RoleTabBar } from '~/core/widgets/RoleTabBar';
import type { Count } from '../notices/count';

interface Bar {
  /** Work, tools, notices, oneself. */
  tabs: [RoleTab, RoleTab, RoleTab, RoleTab];
  centre: RoleTab;
}

const home = (icon: string, path: string) => ({ label: 'Trang chủ', icon, path });
const tools = (path: string) => ({ label: 'Công cụ', icon: gridOutline, path });
const notices = (path: string) => ({ label: 'Thông báo', icon: notificationsOutline, path });
const me = (path: string) => ({ label: 'Tôi', icon: personOutline, path });
const products = (path: string) => ({ label: 'Quản lý sản phẩm', icon: cubeOutline, path });
const services = { label: 'Quản lý dịch vụ', icon: buildOutline, path: '/repairworkerlistproduct' };
const travel = { label: 'Vận chuyển', icon: navigateOutline, path: '/repairworkershipper' };
const messages = (path: string) => ({ label: 'Tin nhắn', icon: chatbubbleEllipsesOutline, path });
const shopHome = home(storefrontOutline, '/homeseller');

const bars = {
  seller: {
    tabs: [products('/sellerlistproduct'), tools('/sellerstoremanager'), notices('/sellerchat'), me('/sellerinfo')],
    centre: shopHome,
  },
  company: {
    tabs: [services, tools('/repairworkerstoremanager'), notices('/repairworkerchat'), me('/repairworkerinfo')],
    centre: home(constructOutline, '/homerepairworker'),
  },
  person: {
    tabs: [
      travel,
      tools('/repairworkerstoremanagerperson'),
      { ...notices('/repairworkerchatperson'), marked: false },
      me('/repairworkerinfoperson'),
    ],
    centre: home(constructOutline, '/homerepairworkerperson'),
  },
  /** Of the lists of products that shops had before. */
  earlierProducts: {
    tabs: [
      products('/sellerlistproduct1'),
      tools('/sellerstoremanager'),
      messages('/sellerorderreport1'),
      me('/sellerinfo1'),
    ],
    centre: shopHome,
  },
  earlierSortedProducts: {
    tabs: [products('/sellerlistproduct2'), tools('/sellerstoremanager'), messages('/sellerchat'), me('/sellerinfo')],
    centre: shopHome,
  },
  /** Of the sales report that shops had before, and of what else they had then. */
  salesReport: {
    tabs: [
      products('/sellerlistproduct'),
      tools('/sellerstoremanager'),
      messages('/sellerorderreport1'),
      me('/sellerinfo1'),
    ],
    centre: shopHome,
  },
  earlierTools: {
    tabs: [
      products('/sellerlistproduct1'),
      tools('/sellerstoremanager1'),
      messages('/sellerorderreport1'),
      me('/sellerinfo1'),
    ],
    centre: shopHome,
  },
  earlierProfile: {
    tabs: [
      { label: 'Danh mục', icon: cubeOutline, path: '/sellerlistproduct1' },
      { label: 'Quản lý gian hàng', icon: gridOutline, path: '/sellerstoremanager' },
      { label: 'Bán hàng', icon: barChartOutline, path: '/sellerorderreport1' },
      me('/sellerinfo1'),
    ],
    centre: shopHome,
  },
  /** Of the screens that only show how a shop's home and report look. */
  sellerDesign: {
    tabs: [
      products('/sellerlistproduct'),
      tools('/sellerstoremanager'),
      messages('/sellerorderreport'),
      me('/sellerinfo'),
    ],
    centre: shopHome,
  },
} satisfies Record<string, Bar>;

export type ProviderBar = keyof typeof bars;

interface Props {
  of: ProviderBar;
  /** The path of the screen that draws the bar. */
  here: string;
  /** How many are unread; nothing while that isn't known. */
  unread?: Count;
}

/** The tab bar of those who sell and repair. */
export function ProviderTabBar({ of, here, unread }: Props) {
  const { tabs, centre }: Bar = bars[of];
  const [work, tools, notices, me] = tabs;
  return <RoleTabBar here={here} tabs={[work, tools, { ...notices, badge: unread }, me]} centre={centre} />;
}
