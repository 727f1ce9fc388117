import { type Routes, screen } from '~/core/screen/routes';

const editors = () => import('./editors');

export const routes: Routes = {
  '/editservicestorename': screen(editors, 'EditServiceStoreNamePage'),
  '/editserviceemail': screen(editors, 'EditServiceEmailPage'),
  '/editservicecompanyname': screen(editors, 'EditServiceCompanyNamePage'),
  '/editservicecompanycode': screen(editors, 'EditServiceCompanyCodePage'),
};
