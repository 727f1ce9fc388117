import { PerformanceOverview } from '~/marketplace/provider/PerformanceOverview';
import { ProviderReviews } from '~/marketplace/provider/ProviderReviews';

const COMPANY = '/repairworkerstoremanager';
const PERSON = '/repairworkerstoremanagerperson';

export const RepairworkerShowCustomerRatePage = () => (
  <ProviderReviews
    route="/repairworkershowcustomerrate"
    earner="worker"
    script="ListReviewProductRepairworker.php"
    back={COMPANY}
  />
);

export const RepairworkerShowCustomerRatePersonPage = () => (
  <ProviderReviews
    route="/repairworkershowcustomerrateperson"
    earner="worker"
    script="ListReviewRepairworker.php"
    back={PERSON}
  />
);

export const RepairworkerOverallReviewPage = () => (
  <PerformanceOverview
    title="Tổng quan vận hành"
    back={COMPANY}
    about="Hiệu quả hoạt động của Shop bạn"
    criteria={[
      ['Hủy dịch vụ , hoàn trả', '0'],
      ['Dịch vụ bị khóa / vi phạm', '0'],
      ['Điểm đánh giá từ khách hàng', '0'],
    ]}
  />
);

export const RepairworkerOverallReviewPersonPage = () => (
  <PerformanceOverview
    title="Hiệu quả hoạt động"
    back={PERSON}
    about="Hiệu quả hoạt động của bạn"
    criteria={[['Điểm đánh giá từ khách hàng', '0']]}
  />
);
