import {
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
const products = { label: 'Quản lý sản phẩm', icon: cubeOutline, path: '/sellerlistproduct' };
const services = { label: 'Quản lý dịch vụ', icon: buildOutline, path: '/repairworkerlistproduct' };
const travel = { label: 'Vận chuyển', icon: navigateOutline, path: '/repairworkershipper' };
const messages = { label: 'Tin nhắn', icon: chatbubbleEllipsesOutline, path: '/sellerorderreport1' };

const bars = {
  seller: {
    tabs: [products, tools('/sellerstoremanager'), notices('/sellerchat'), me('/sellerinfo')],
    centre: home(storefrontOutline, '/homeseller'),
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
  /** Of the sales report that shops had before. */
  salesReport: {
    tabs: [products, tools('/sellerstoremanager'), messages, me('/sellerinfo1')],
    centre: home(storefrontOutline, '/homeseller'),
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
