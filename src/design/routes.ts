import type { ComponentType } from 'react';
import type { Routes } from '~/core/screen/routes';

// The screens of this room show what the app is to look like: nothing is asked, stored or sent. Each stands under its
// route's name in the table of its folder. What several folders show stands beside this file: `pictures`, `products`,
// `people` and `vehicles` hold what is told, `wayBack` where a screen returns to, and the components what looks alike.

/** One script holds a whole folder: with one for each screen, everybody's first script would carry all their names. */
const from = <Name extends string>(
  load: () => Promise<{ screens: Record<Name, ComponentType> }>,
  names: Name[],
): Routes =>
  Object.fromEntries(names.map((name) => [`/${name}`, async () => ({ default: (await load()).screens[name] })]));

export const routes: Routes = {
  ...from(
    () => import('./showcase/screens'),
    [
      ...['listproduct', 'listproducteng', 'listproductdeal', 'listproductdealeng'],
      ...['listcategoryshop', 'shopdetailinfo', 'showallcomment'],
      ...['productdetail', 'productdetaillist', 'productdetaillist2', 'productdetaildeal', 'productdetaildeal2'],
      ...['productdetaileng', 'productdetaileng2'],
    ],
  ),
  ...from(
    () => import('./start/screens'),
    [
      ...['homestart', 'homestart3d', 'homestart3dv2', 'homestart3dv3'],
      ...['selectrole', 'selectrole1', 'selectrole3d', 'selectrolev3'],
      ...['selectrolestart3', 'selectrolestart4', 'selectrolestart5'],
      ...['otpstart', 'otpstart_v2', 'otpstartedit2', 'otpstartedit3', 'otpstartedit4', 'otpstartedit5'],
      ...['otpentercode', 'otpconfirm', 'loginaccount', 'loginsellereng', 'showposition'],
      ...['selectvehicletype', 'selectvehicletypeeng', 'addyournewvehicle'],
      ...['selectshoppinginfo', 'shoppingstep1', 'shoppingstep2', 'shoppingstep3', 'shoppingstepselectyear'],
      ...['selectsupply', 'shoppingstep4', 'shoppingstep5', 'shoppingstep6'],
      ...['selectmotorvehicle', 'selectcarvehicle', 'selectboatvehicle', 'selectothervehicle'],
    ],
  ),
  ...from(
    () => import('./shopping/screens'),
    [
      ...['vehicleserviceeng', 'cart', 'checkout', 'selectvoucher', 'selectvouchercart', 'paymentmethod'],
      ...['addnewplace', 'addnewplacenotlogin', 'addnewplacemapnotlogin', 'cartservice'],
      ...['tab3', 'notificationdetail', 'tab4', 'orderdetail', 'orderdetailcancel'],
      ...['waitconfirmorderdetail', 'pendingorderdetail', 'orderdelivering', 'orderlatest', 'ordertracking'],
    ],
  ),
};
