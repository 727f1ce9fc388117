import { ProductGrid } from './ProductGrid';

export const screens = {
  listproduct: () => <ProductGrid title="Danh mục sản phẩm" back="/vehicleservice" stock />,
  listproducteng: () => <ProductGrid title="Sản phẩm bán chạy" back="/vehicleserviceeng" />,
  listproductdeal: () => <ProductGrid title="Ưu đãi dành cho bạn" back="/vehicleservice" />,
  listproductdealeng: () => <ProductGrid title="Ưu đãi dành cho bạn" back="/vehicleserviceeng" />,
};
