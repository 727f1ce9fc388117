import { formatDate } from '../../src/core/format/dates';
import type { StaffDetail } from '../../src/worker/staff/api';
import type { Market } from '../market';
import { done, type Fields, type Room, refused } from '../protocol';
import { giveJobsBack } from '../rules/orders';
import { servicesDone } from '../rules/providerOrders';
import type { Staff } from '../tables/people';

const workerOf = ({ id, repairworkerID }: Fields, { staff }: Market): Staff | undefined =>
  staff.find((one) => !one.gone && String(one.id) === id && String(one.company) === repairworkerID);

/** A company's workers. */
export const staff: Room = {
  scripts: {
    'DetailRepairworker.php': (fields, market) => {
      const worker = workerOf(fields, market);
      if (!worker) return refused('Thợ sửa chữa không tồn tại');
      const { name, phone, avatar, about } = worker;
      const detail: StaffDetail = {
        hoten: name,
        sdt: phone,
        image: avatar,
        service: servicesDone(market, fields.id),
        ...(about.birthday && { ngaysinh: formatDate(about.birthday) }),
      };
      return done(detail);
    },
    // What is done goes on naming whoever is gone.
    'DeleteRepairworker.php': (fields, market) => {
      const worker = workerOf(fields, market);
      if (!worker) return refused('Thợ sửa chữa không tồn tại');
      Object.assign(worker, { gone: true, phone: '' });
      giveJobsBack(market, worker.id);
      return done();
    },
  },
  post: {
    uRepairworkerInfo: ({ id, fullname, birthday }, { staff }) => {
      const worker = staff.find((one) => !one.gone && String(one.id) === id);
      if (!worker || !fullname?.trim() || !birthday) return refused();
      worker.name = fullname;
      worker.about.birthday = birthday;
      return done();
    },
  },
};
