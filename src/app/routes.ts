import type { ComponentType } from 'react';
import { routes as signin } from '~/signin/routes';

/** A room's own list: path and screen, loaded when it is first opened. */
export type Routes = Record<string, () => Promise<{ default: ComponentType }>>;

export const routes: Routes = { ...signin };
