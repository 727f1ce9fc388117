import { type Routes, screen } from '~/core/screen/routes';

const rescue = () => import('./RescueOrderPage');

export const routes: Routes = {
  '/servicedetail': screen(() => import('./ServiceDetailPage'), 'ServiceDetailPage'),
  '/waitconfirmorderdetailservice': screen(
    () => import('./WaitConfirmOrderDetailServicePage'),
    'WaitConfirmOrderDetailServicePage',
  ),
  '/servicedetailhelp': screen(() => import('./ServiceDetailHelpPage'), 'ServiceDetailHelpPage'),
  '/servicedetailhelpsteptwo': screen(rescue, 'ServiceDetailHelpStepTwoPage'),
  '/servicedetailhelpstepthree': screen(rescue, 'ServiceDetailHelpStepThreePage'),
};
