import { useVisit } from '~/core/screen/frame';
import { WorkingHours, type WorkingHoursSettings } from '~/marketplace/hours/WorkingHours';
import { profileOf } from './editors';

const hours: Omit<WorkingHoursSettings, 'profile'> = {
  route: '/editserviceworkinghour',
  earner: 'worker',
  detail: 'DetailWorkingHourRepairworker.php',
  update: 'UpdateWorkingHourRepairworker.php',
  remove: 'dTimeWorkingHourRepairworker',
  saved: 'Cập nhật thời gian thành công',
};

export function EditServiceWorkingHourPage() {
  const { type = 1 } = useVisit(hours.route).state;
  return <WorkingHours hours={{ ...hours, profile: profileOf(type) }} />;
}
