/*
 * Leads both notice addresses to one module, imported on demand.
 */
import { type Routes, screen } from '~/core/screen/routes';

const pages = () => import('./pages');

export const routes: Routes = {
  '/tab31': screen(pages, 'Tab31Page'),
  '/notificationdetail1': screen(pages, 'NotificationDetail1Page'),
};
