/*
 * Lists fixed notices about one order code and a promotion, and shows the promotion on a screen of
 * its own. Order notices are built from a table, while the promotion is written out because it
 * alone can be opened.
 */
import { bagCheckOutline, checkmarkCircleOutline, closeCircleOutline, megaphoneOutline } from 'ionicons/icons';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { Icon } from '~/core/widgets/Icon';
import { Picture } from '~/core/widgets/Picture';
import { NoticeCard } from '~/marketplace/notices/NoticeCard';
import { CartButton } from '../CartButton';
import { pictures } from '../pictures';
import { orderCode } from './orders';

/**
 * The end completes a sentence that starts with the order's code, so it begins in lower case.
 */
const ordered = {
  icon: bagCheckOutline,
  color: 'primary',
  title: 'Đặt hàng thành công',
  end: 'đã được đặt thành công',
};

/**
 * Shown in this order and keyed by position, as the first two share their title and text and
 * differ only in the new mark. Icon, colour and end are used up by the page; what remains goes to
 * the card as props.
 */
const ofOrders = [
  { ...ordered, isNew: true },
  ordered,
  {
    icon: checkmarkCircleOutline,
    color: 'primary',
    title: 'Giao hàng thành công',
    end: 'đã được giao hàng thành công',
  },
  { icon: closeCircleOutline, color: 'dark', title: 'Hủy đơn hàng thành công', end: 'đã được hủy' },
];

/**
 * Shared by the card and the heading of its detail, so both bear the same name.
 */
const promotion = 'Chương trình khuyến mãi';
/**
 * One date for all the notices.
 */
const time = '05-01-2022';

/** What a buyer was told: of orders, and of one promotion. */
export const Tab3Page = () => (
  <Screen title="Thông báo" end={<CartButton />}>
    {ofOrders.map(({ icon, color, end, ...notice }, at) => (
      <NoticeCard key={at} {...notice} time={time} mark={<Icon icon={icon} color={color} />}>
        Đơn hàng <span className="accent">{orderCode}</span> {end}
      </NoticeCard>
    ))}
    <NoticeCard
      mark={<Icon icon={megaphoneOutline} color="danger" />}
      title={promotion}
      time={time}
      onOpen={() => open('/notificationdetail')}
    >
      Chào năm mới, phụ tùng xe giảm giá lớn bắt đầu từ 05/01/2022, kết thúc vào ngày{' '}
      <span className="accent">Xem thêm</span>
    </NoticeCard>
  </Screen>
);

/**
 * Reached from the promotion's card, and leads back to the list of notices.
 */
export const NotificationDetailPage = () => (
  <Screen title="Chi tiết thông báo" back="/tab3" end={<CartButton />}>
    <article className="card promotion">
      <h2>{promotion}</h2>
      <p className="small muted">Chào năm mới, phụ tùng xe giảm giá lớn từ 05/01/2022 đến 12/01/2022.</p>
      <Picture src={pictures['notidetail-demo-img']} />
    </article>
  </Screen>
);
