import {
  analyticsOutline,
  barChartOutline,
  cubeOutline,
  megaphoneOutline,
  pricetagsOutline,
  receiptOutline,
  starOutline,
  ticketOutline,
} from 'ionicons/icons';
import { useLocation } from 'react-router-dom';
import { unread, useCount } from '~/marketplace/notices/count';
import { type ToolSection, ToolsHub } from '~/marketplace/provider/ToolsHub';

const sections: ToolSection[] = [
  {
    title: 'Chức năng cơ bản',
    tools: [
      { label: 'Sản phẩm', icon: cubeOutline, opens: '/sellerlistproduct' },
      { label: 'Đơn hàng', icon: receiptOutline, opens: '/sellerorderlist?pageName=sellerstoremanager' },
      { label: 'Tổng quan\nvận hành', icon: analyticsOutline, opens: '/selleroverallreview' },
      { label: 'Xem đánh giá khách hàng', icon: starOutline, opens: '/sellershowcustomerrate' },
    ],
  },
  {
    title: 'Marketing',
    tools: [
      { label: 'Chiến dịch\nsản phẩm', icon: pricetagsOutline, opens: '/sellerpromotionlist' },
      { label: 'Chương trình\ncủa shop', icon: ticketOutline, opens: '/sellercreatevoucher' },
      { label: 'Tài trợ\nquảng cáo', icon: megaphoneOutline, opens: '/sellersponsor' },
      { label: 'Báo cáo\nbán hàng', icon: barChartOutline, opens: '/sellerreportlist' },
    ],
  },
];

export default function SellerStoreManagerPage() {
  // Asked for at every step through the app: the badge is right before one comes back.
  const { count } = useCount(unread.seller, useLocation().key);
  return <ToolsHub of="seller" unread={count} sections={sections} />;
}
