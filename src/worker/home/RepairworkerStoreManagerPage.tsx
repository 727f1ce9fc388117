import {
  analyticsOutline,
  barChartOutline,
  buildOutline,
  megaphoneOutline,
  pricetagsOutline,
  starOutline,
  ticketOutline,
  timeOutline,
} from 'ionicons/icons';
import { useVisit } from '~/core/screen/frame';
import { unread, useCount } from '~/marketplace/notices/count';
import { type ToolSection, ToolsHub } from '~/marketplace/provider/ToolsHub';

const sections: ToolSection[] = [
  {
    title: 'Chức năng cơ bản',
    tools: [
      { label: 'Dịch vụ', icon: buildOutline, opens: '/repairworkerlistproduct' },
      {
        label: 'Lịch sử dịch vụ',
        icon: timeOutline,
        opens: '/repairworkerorderlist?pageName=repairworkerstoremanager',
      },
      { label: 'Tổng quan\nvận hành', icon: analyticsOutline, opens: '/repairworkeroverallreview' },
      { label: 'Xem đánh giá khách hàng', icon: starOutline, opens: '/repairworkershowcustomerrate' },
    ],
  },
  {
    title: 'Marketing',
    tools: [
      { label: 'Chiến dịch\ndịch vụ', icon: pricetagsOutline, opens: '/repairworkerpromotionlist' },
      { label: 'Chương trình\ndịch vụ', icon: ticketOutline, opens: '/repairworkercreatevoucher' },
      { label: 'Tài trợ\nquảng cáo', icon: megaphoneOutline, opens: '/repairworkersponsor' },
      { label: 'Báo cáo\ndịch vụ', icon: barChartOutline, opens: '/repairworkerreportlist' },
    ],
  },
];

export default function RepairworkerStoreManagerPage() {
  const { entry } = useVisit('/repairworkerstoremanager');
  const { count } = useCount(unread.worker, entry);
  return <ToolsHub of="company" unread={count} sections={sections} />;
}
