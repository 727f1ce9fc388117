import { WorkingHours, type WorkingHoursSettings } from '~/marketplace/hours/WorkingHours';

const hours: WorkingHoursSettings = {
  route: '/editserviceworkinghour',
  earner: 'worker',
  detail: 'DetailWorkingHourRepairworker.php',
  update: 'UpdateWorkingHourRepairworker.php',
  remove: 'dTimeWorkingHourRepairworker',
  saved: 'Cập nhật thời gian thành công',
  profile: '/repairworkerinfo',
};

export const EditServiceWorkingHourPage = () => <WorkingHours hours={hours} />;
