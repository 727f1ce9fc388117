/** The screens that open both carts, and to which those return. */
const cartOpeners = [
  ...['vehicleservice', 'vehicleserviceeng', 'listproduct', 'listproducteng', 'listproductdeal', 'listproductdealeng'],
  ...['productdetail', 'productdetail2', 'productdetaileng', 'productdetaileng2', 'productdetaillist'],
  ...['productdetaillist2', 'productdetaildeal', 'productdetaildeal2', 'listcategoryshop', 'shopdetailinfo'],
  ...['checkout', 'selectvoucher', 'selectvouchercart', 'listplace', 'addnewplace', 'listplacetab5'],
  ...['addnewplacemaptab5', 'tab2', 'tab3', 'tab4', 'tab5', 'notificationdetail', 'orderdetail', 'orderdetailcancel'],
  ...['orderdelivering', 'waitconfirmorderdetail', 'useraccountchangeinfo', 'editusername', 'editphone', 'editemail'],
  ...['changepassword', 'contentupdate', 'referrallink', 'edityourvehicle'],
];

/** Which screens each of these returns to when it is told their name, and where it leads otherwise. */
const known = {
  cart: { names: [...cartOpeners, 'orderlatest', 'pendingorderdetail'], otherwise: '/productdetail' },
  cartservice: { names: [...cartOpeners, 'listwishlist'], otherwise: '/servicedetail' },
  listcategoryshop: {
    names: [
      ...['productdetail', 'productdetail2', 'cart', 'checkout', 'cartservice'],
      ...['waitconfirmorderdetail', 'pendingorderdetail'],
    ],
    otherwise: '/productdetail',
  },
  productdetail: {
    names: [
      ...['listproduct', 'listproducteng', 'listproductdeal', 'listproductdealeng'],
      ...['vehicleserviceeng', 'listcategoryshop'],
    ],
    otherwise: '/vehicleservice',
  },
};

/** Where the back control of one of these screens leads; `name` is what its route state holds. */
export function wayBack(screen: keyof typeof known, name: unknown): string {
  const { names, otherwise } = known[screen];
  return names.some((one) => one === name) ? `/${name}` : otherwise;
}
