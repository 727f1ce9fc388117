import type { ComponentType } from 'react';
import type { Routes } from '~/core/screen/routes';

// The screens of this room show what the app is to look like: nothing is asked, stored or sent. Each stands under its
// route's name in the table of its folder, and what several show stands beside this file: `pictures`, `products`,
// `people`, `vehicles`, `wayBack`.

/** One script holds a whole folder: with one for each screen, everybody's first script would carry all their names. */
const from = <Name extends string>(
  load: () => Promise<{ screens: Record<Name, ComponentType> }>,
  names: Name[],
): Routes =>
  Object.fromEntries(names.map((name) => [`/${name}`, async () => ({ default: (await load()).screens[name] })]));

export const routes: Routes = {
  ...from(
    () => import('./showcase/screens'),
    ['listproduct', 'listproducteng', 'listproductdeal', 'listproductdealeng'],
  ),
  ...from(() => import('./shopping/screens'), []),
  ...from(() => import('./start/screens'), ['selectrole1']),
};
