import { type Routes, screen } from '~/core/screen/routes';

const pages = () => import('./pages');

export const routes: Routes = {
  '/sellercreatevoucher': screen(pages, 'SellerCreateVoucherPage'),
  '/sellercreatevoucher1': screen(pages, 'SellerCreateVoucher1Page'),
  '/addnewvoucher': screen(pages, 'AddNewVoucherPage'),
  '/editvoucher': screen(pages, 'EditVoucherPage'),
  '/sellerpromotionlist': screen(pages, 'SellerPromotionListPage'),
  '/addnewpromotion': screen(pages, 'AddNewPromotionPage'),
  '/editpromotion': screen(pages, 'EditPromotionPage'),
  '/sellersponsor': screen(pages, 'SellerSponsorPage'),
};
