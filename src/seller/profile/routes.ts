import { type Routes, screen } from '~/core/screen/routes';

const editors = () => import('./editors');
const bankAccounts = () => import('./bankAccounts');

export const routes: Routes = {
  '/sellerinfo': screen(() => import('./SellerInfoPage'), 'SellerInfoPage'),
  '/registerseller': screen(() => import('./RegisterSellerPage'), 'RegisterSellerPage'),
  '/settingseller': screen(() => import('./SettingSellerPage'), 'SettingSellerPage'),
  '/editsellercompanyaddress': screen(() => import('./EditSellerCompanyAddressPage'), 'EditSellerCompanyAddressPage'),
  '/editsellerworkinghour': screen(() => import('./EditSellerWorkingHourPage'), 'EditSellerWorkingHourPage'),
  '/bankinfomanage': screen(bankAccounts, 'BankInfoManagePage'),
  '/addnewbankaccount': screen(bankAccounts, 'AddNewBankAccountPage'),
  '/bankaccountedit': screen(bankAccounts, 'BankAccountEditPage'),
  '/editsellerstorename': screen(editors, 'EditSellerStoreNamePage'),
  '/editselleremail': screen(editors, 'EditSellerEmailPage'),
  '/editsellercompanyname': screen(editors, 'EditSellerCompanyNamePage'),
  '/editsellercompanycode': screen(editors, 'EditSellerCompanyCodePage'),
  '/editsellercompanyperson': screen(editors, 'EditSellerCompanyPersonPage'),

  // Earlier screens, and others that no screen in use opens.
  '/registersellereng': screen(() => import('./RegisterSellerEngPage'), 'RegisterSellerEngPage'),
  '/sellerinfo1': screen(() => import('./SellerInfo1Page'), 'SellerInfo1Page'),
  '/registerseller1': screen(() => import('./RegisterSeller1Page'), 'RegisterSeller1Page'),
  '/registerseller2': screen(() => import('./RegisterSeller2Page'), 'RegisterSeller2Page'),
  '/changebgbannershop': screen(() => import('./ChangeBgBannerShopPage'), 'ChangeBgBannerShopPage'),
  '/editselleraddresswarehouse': screen(editors, 'EditSellerAddressWarehousePage'),
  '/editsellercompanypassword': screen(editors, 'EditSellerCompanyPasswordPage'),
  '/editsellerloginname': screen(editors, 'EditSellerLoginNamePage'),
  '/editsellerphonenumber': screen(editors, 'EditSellerPhoneNumberPage'),
  '/editsellerstorename1': screen(editors, 'EditSellerStoreName1Page'),
  '/editsellerloginname1': screen(editors, 'EditSellerLoginName1Page'),
  '/editsellerphonenumber1': screen(editors, 'EditSellerPhoneNumber1Page'),
  '/editselleremail1': screen(editors, 'EditSellerEmail1Page'),
  '/editsellercompanyname1': screen(editors, 'EditSellerCompanyName1Page'),
  '/editsellercompanycode1': screen(editors, 'EditSellerCompanyCode1Page'),
  '/editsellercompanyperson1': screen(editors, 'EditSellerCompanyPerson1Page'),
  '/editselleraddresswarehouse1': screen(editors, 'EditSellerAddressWarehouse1Page'),
  '/editsellerworkinghour1': screen(editors, 'EditSellerWorkingHour1Page'),
};
