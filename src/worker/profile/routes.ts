import { type Routes, screen } from '~/core/screen/routes';

const editors = () => import('./editors');
const bankAccounts = () => import('./bankAccounts');
const profiles = () => import('./profiles');

export const routes: Routes = {
  '/repairworkerinfo': screen(profiles, 'RepairworkerInfoPage'),
  '/repairworkerinfoperson': screen(profiles, 'RepairworkerInfoPersonPage'),
  '/settingservice': screen(() => import('./SettingServicePage'), 'SettingServicePage'),
  '/editservicecompanyaddress': screen(
    () => import('./EditServiceCompanyAddressPage'),
    'EditServiceCompanyAddressPage',
  ),
  '/editserviceworkinghour': screen(() => import('./EditServiceWorkingHourPage'), 'EditServiceWorkingHourPage'),
  '/bankinfomanageservice': screen(bankAccounts, 'BankInfoManageServicePage'),
  '/addnewbankaccountservice': screen(bankAccounts, 'AddNewBankAccountServicePage'),
  '/bankaccountserviceedit': screen(bankAccounts, 'BankAccountServiceEditPage'),
  '/editservicestorename': screen(editors, 'EditServiceStoreNamePage'),
  '/editserviceemail': screen(editors, 'EditServiceEmailPage'),
  '/editservicecompanyname': screen(editors, 'EditServiceCompanyNamePage'),
  '/editservicecompanycode': screen(editors, 'EditServiceCompanyCodePage'),
};
