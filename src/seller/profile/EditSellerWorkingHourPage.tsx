import { WorkingHours, type WorkingHoursSettings } from '~/marketplace/hours/WorkingHours';

const hours: WorkingHoursSettings = {
  route: '/editsellerworkinghour',
  earner: 'seller',
  detail: 'DetailWorkingHourSeller.php',
  update: 'UpdateWorkingHourSeller.php',
  remove: 'dTimeWorkingHourSeller',
  saved: 'Cập nhật ngày giờ làm việc thành công',
  profile: '/sellerinfo',
};

export const EditSellerWorkingHourPage = () => <WorkingHours hours={hours} />;
