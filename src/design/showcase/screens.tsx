/*
 * Names the showcase pages and binds the shared ones to their data. Several names draw the same
 * component and differ in the title, the product or the path that back leads to. Small constants
 * hold the props that recur, and are spread into each entry.
 */
import { ProductDetailPage } from './ProductDetailPage';
import { ProductGrid } from './ProductGrid';
import { ProductPage } from './ProductPage';
import { semiSynthetic, synthetic } from './products';
import { ReviewsPage } from './ReviewsPage';
import { ShopDetailInfoPage } from './ShopDetailInfoPage';
import { ShopPage } from './ShopPage';

const pack = { capacities: ['4 L', '4.5 L', '5 L'], chosen: 0 };
/**
 * Here chosen is a place in the list beside it: 1 picks '5 L', while 0 in the pack above picks '4
 * L'. Change both together.
 */
const largerPack = { capacities: ['4.5 L', '5 L', '5.5 L'], chosen: 1 };
const first = { product: synthetic, star: '4.8', ...largerPack, others: [2, 0, 1, 3] };
const second = { product: semiSynthetic, star: '5.0', ...pack };

export const screens = {
  listproduct: () => <ProductGrid title="Danh mục sản phẩm" back="/vehicleservice" stock />,
  listproducteng: () => <ProductGrid title="Sản phẩm bán chạy" back="/vehicleserviceeng" />,
  listproductdeal: () => <ProductGrid title="Ưu đãi dành cho bạn" back="/vehicleservice" />,
  listproductdealeng: () => <ProductGrid title="Ưu đãi dành cho bạn" back="/vehicleserviceeng" />,

  productdetail: ProductDetailPage,
  productdetaillist: () => <ProductPage {...first} back="/listproduct" />,
  productdetaillist2: () => <ProductPage {...second} back="/listproduct" />,
  productdetaildeal: () => <ProductPage {...first} back="/listproductdeal" />,
  productdetaildeal2: () => <ProductPage {...second} back="/listproductdeal" />,
  // Doesn't spread first, since it wants another star, the smaller pack and the default order of
  // other products.
  productdetaileng: () => <ProductPage product={synthetic} star="4.5" {...pack} back="/vehicleserviceeng" />,
  productdetaileng2: () => <ProductPage {...second} back="/vehicleserviceeng" />,

  listcategoryshop: ShopPage,
  shopdetailinfo: ShopDetailInfoPage,

  showallcomment: ReviewsPage,
};
