import { PerformanceOverview } from '~/marketplace/provider/PerformanceOverview';
import { ProviderReviews } from '~/marketplace/provider/ProviderReviews';

const HUB = '/sellerstoremanager';

export const SellerShowCustomerRatePage = () => (
  <ProviderReviews route="/sellershowcustomerrate" earner="seller" script="ListReviewProductSeller.php" back={HUB} />
);

export const SellerOverallReviewPage = () => (
  <PerformanceOverview
    title="Tổng quan vận hành"
    back={HUB}
    about="Hiệu quả hoạt động của Shop bạn"
    criteria={[
      ['Hủy đơn hàng , hoàn trả', '0'],
      ['Thời gian chuẩn bị hàng', '< 1 giờ'],
      ['Sản phẩm bị khóa / vi phạm', '0'],
      ['Điểm đánh giá từ khách hàng', '0'],
    ]}
  />
);
