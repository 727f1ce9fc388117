import { type Routes, screen } from '~/core/screen/routes';

const pages = () => import('./pages');

export const routes: Routes = {
  '/sellercreatevoucher': screen(pages, 'SellerCreateVoucherPage'),
  '/sellercreatevoucher1': screen(pages, 'SellerCreateVoucher1Page'),
  '/addnewvoucher': screen(pages, 'AddNewVoucherPage'),
  '/editvoucher': screen(pages, 'EditVoucherPage'),
  '/addnewvoucher1': screen(pages, 'AddNewVoucher1Page'),
  '/editvoucher1': screen(pages, 'EditVoucher1Page'),
  '/sellerpromotionlist': screen(pages, 'SellerPromotionListPage'),
  '/addnewpromotion': screen(pages, 'AddNewPromotionPage'),
  '/editpromotion': screen(pages, 'EditPromotionPage'),
  '/sellersponsor': screen(pages, 'SellerSponsorPage'),
};
