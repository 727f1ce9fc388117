import { type Routes, screen } from '~/core/screen/routes';

const pages = () => import('./pages');

export const routes: Routes = {
  '/sellercreatevoucher': screen(pages, 'SellerCreateVoucherPage'),
  '/addnewvoucher': screen(pages, 'AddNewVoucherPage'),
  '/editvoucher': screen(pages, 'EditVoucherPage'),
  '/sellerpromotionlist': screen(pages, 'SellerPromotionListPage'),
  '/addnewpromotion': screen(pages, 'AddNewPromotionPage'),
  '/editpromotion': screen(pages, 'EditPromotionPage'),
  '/sellersponsor': screen(pages, 'SellerSponsorPage'),

  // Earlier screens: no screen in use opens them.
  '/sellercreatevoucher1': screen(pages, 'SellerCreateVoucher1Page'),
  '/addnewvoucher1': screen(pages, 'AddNewVoucher1Page'),
  '/editvoucher1': screen(pages, 'EditVoucher1Page'),
};
