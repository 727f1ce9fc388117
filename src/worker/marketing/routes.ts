import { type Routes, screen } from '~/core/screen/routes';

const pages = () => import('./pages');

export const routes: Routes = {
  '/repairworkercreatevoucher': screen(pages, 'RepairworkerCreateVoucherPage'),
  '/addnewvoucherservice': screen(pages, 'AddNewVoucherServicePage'),
  '/editvoucherservice': screen(pages, 'EditVoucherServicePage'),
  '/repairworkerpromotionlist': screen(pages, 'RepairworkerPromotionListPage'),
  '/addnewpromotionservice': screen(pages, 'AddNewPromotionServicePage'),
  '/editpromotionservice': screen(pages, 'EditPromotionServicePage'),
  '/repairworkersponsor': screen(pages, 'RepairworkerSponsorPage'),
};
