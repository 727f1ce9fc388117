import { open } from '~/core/screen/navigation';
import { CategoryGrid, type CategoryTile } from '../CategoryGrid';
import type { ShopCategory, ShopPage } from './api';
import { ShopVouchers } from './ShopVouchers';

interface Props {
  /** Undefined until it is there, and when it can't be had. */
  shop: Partial<ShopPage> | undefined;
  shopID: string | undefined;
  is_product: string | null;
}

/** Who a shop is, its vouchers, and what kinds of things it offers. */
export function ShopInfo({ shop = {}, shopID, is_product }: Props) {
  const { supplier, CategoryProcShop = [], CategorySerShop = [] } = shop;

  const openCategory = (type: 0 | 1) => (category: CategoryTile['id']) =>
    open('/listproductbycategoryshop', { category, ShopID: shopID, phone: supplier?.sdt, is_product, type });

  return (
    <>
      <section className="card">
        <h3>Thông tin cửa hàng</h3>
        <dl className="shop-facts">
          <Fact name="Địa chỉ" value={supplier?.diachi} />
          <Fact name="Tổng số sản phẩm và dịch vụ" value={supplier?.TotalAll || 0} />
          <Fact name="Thợ bảo dưỡng, sửa chữa" value={supplier?.Total_repairman} />
          <Fact name="Đánh giá" value={supplier?.star || 0} />
        </dl>
      </section>
      <ShopVouchers shopID={shopID} is_product={is_product}>
        <Categories title="Danh mục sản phẩm" rows={CategoryProcShop} onOpen={openCategory(1)} />
        <Categories title="Danh mục dịch vụ" rows={CategorySerShop} onOpen={openCategory(0)} />
      </ShopVouchers>
    </>
  );
}

const Fact = ({ name, value }: { name: string; value: number | string | undefined }) => (
  <div>
    <dt className="muted">{name}</dt>
    <dd>{value}</dd>
  </div>
);

interface CategoriesProps {
  title: string;
  rows: ShopCategory[];
  onOpen: (id: CategoryTile['id']) => void;
}

const Categories = ({ title, rows, onOpen }: CategoriesProps) =>
  rows.length > 0 && (
    <section className="shop-categories">
      <h3>{title}</h3>
      <CategoryGrid
        categories={rows.map(({ id, name, imgicon }) => ({ id, name, picture: imgicon }))}
        onOpen={onOpen}
      />
    </section>
  );
