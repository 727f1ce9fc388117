/*
 * Sample data for two orders, with pictures, names and prices read from the shared oils and shops
 * when the module loads; both orders carry the same code.
 */
import { oils, shops } from '../products';

export const orderCode = '#VELMORA20220501';

/** The two orders that most screens tell of. */
export const firstOrder = {
  orderCode,
  orderImage: oils.synthetic.picture,
  orderStoreName: shops.first.name,
  orderProductName: oils.synthetic.name,
  orderTotalPrice: oils.synthetic.price,
  orderTotalProductItem: '1',
};

export const secondOrder = {
  orderCode,
  orderImage: oils.semiSynthetic.picture,
  orderStoreName: shops.second.name,
  orderProductName: oils.semiSynthetic.name,
  orderTotalPrice: oils.semiSynthetic.price,
  orderTotalProductItem: '1',
};
