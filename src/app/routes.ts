import type { Routes } from '~/core/screen/routes';
import { routes as signin } from '~/signin/routes';

export const routes: Routes = { ...signin };
