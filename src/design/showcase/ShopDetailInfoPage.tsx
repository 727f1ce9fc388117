import { calendarOutline, cubeOutline, mailOutline, starOutline } from 'ionicons/icons';
import { Screen } from '~/core/screen/Screen';
import { CartButton } from '../CartButton';
import { Facts } from './Facts';
import { joined, ShopName } from './ShopName';

/** What there is to know of a shop. */
export const ShopDetailInfoPage = () => (
  <Screen title="Chi tiết cửa hàng" back="/listcategoryshop" end={<CartButton />}>
    <div className="card row">
      <ShopName />
    </div>
    <Facts
      rows={[
        { icon: starOutline, name: 'Đánh giá', value: '4.8' },
        { icon: cubeOutline, name: 'Sản phẩm', value: '21' },
        { icon: mailOutline, name: 'Email', value: 'lienhe@lubrano.example' },
        { icon: calendarOutline, name: 'Tham gia từ', value: joined },
      ]}
    />
  </Screen>
);
