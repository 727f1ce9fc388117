import { carSportOutline, gridOutline, notificationsOutline, personOutline, receiptOutline } from 'ionicons/icons';
import { RoleTabBar } from '~/core/widgets/RoleTabBar';
import type { Count } from '~/marketplace/notices/count';

interface Props {
  here: string;
  /** Unread notices. */
  notices: Count;
}

export const BuyerTabBar = ({ here, notices }: Props) => (
  <RoleTabBar
    here={here}
    tabs={[
      { label: 'Danh mục', icon: gridOutline, path: '/tab2' },
      { label: 'Đơn hàng', icon: receiptOutline, path: '/tab41' },
      { label: 'Thông báo', icon: notificationsOutline, path: '/tab31', badge: notices },
      { label: 'Tôi', icon: personOutline, path: '/tab5' },
    ]}
    centre={{ label: 'Trang chủ', icon: carSportOutline, path: '/vehicleservice' }}
  />
);
