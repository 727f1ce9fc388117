import { open } from '~/core/screen/navigation';
import { CourierOrderCard } from './CourierOrderCard';

/** An order that nobody has placed. */
const order = {
  code: 'VELMORA20220329',
  date: '29/03/2022',
  customer: { who: 'Nguyễn Văn An | 0901 111 222', address: '12 Nguyễn Trãi, Thuận Hòa, Huế' },
  shop: { who: 'Phụ tùng An Bình', address: '88 Trần Phú, Phước Vĩnh, Huế' },
};

/** Three fixed orders, to show how new ones look in a list. */
export const NewDemonstrationOrders = () =>
  [true, true, false].map((serviced, place) => (
    <CourierOrderCard key={place} {...order} serviced={serviced} onOpen={() => void open('/shipperorderdetail')} />
  ));

/** Three fixed orders, to show how a returned one will look. */
export const DemonstrationOrders = () =>
  ['1', '2', '3'].map((place) => (
    <CourierOrderCard key={place} {...order} serviced={false} onOpen={() => void open('/shipperoderdetailinfo')}>
      <span className="courier-part">
        <span>2 sản phẩm</span>
        <span>Đã thanh toán</span>
      </span>
      <span className="courier-part">
        <span className="muted">Dịch vụ</span>
        <span>Thay nhớt tận nơi</span>
        <span>Thay thế phụ tùng</span>
      </span>
      <span className="courier-part">
        <span className="muted">Phương tiện</span>
        <span>Vios 2021 | 75A-123.45</span>
      </span>
      <span className="courier-part">
        <span className="muted">Thông tin kiện hàng:</span>
        <span>Dài 20 cm X Rộng 20 cm X Cao 20 cm, 10 kg</span>
      </span>
    </CourierOrderCard>
  ));
