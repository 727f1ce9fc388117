import { expect, test } from 'vitest';
import { wayBack } from './wayBack';

test.each([
  ['cart', 'tab4', '/tab4'],
  ['cart', 'pendingorderdetail', '/pendingorderdetail'],
  ['cart', 'listwishlist', '/productdetail'],
  ['cart', 'productdetail2?id=5', '/productdetail'],
  ['cart', 'Checkout', '/productdetail'],
  ['cart', undefined, '/productdetail'],
  ['cartservice', 'listwishlist', '/listwishlist'],
  ['cartservice', 'orderlatest', '/servicedetail'],
  ['listcategoryshop', 'cartservice', '/cartservice'],
  ['listcategoryshop', 'tab4', '/productdetail'],
  ['productdetail', 'listproductdealeng', '/listproductdealeng'],
  ['productdetail', 'vehicleservice', '/vehicleservice'],
] as const)('who came to %s from %s goes back to %s', (screen, name, address) => {
  expect(wayBack(screen, name)).toBe(address);
});
