import { bagCheckOutline, cubeOutline, eyeOutline } from 'ionicons/icons';
import { uploaded } from '~/core/backend/pictures';
import { discounted, formatPrice, wholeNumber } from '~/core/format/numbers';
import { link } from '~/core/screen/navigation';
import { serviceFallbackImage } from '~/core/widgets/pictures';
import type { Count } from '~/marketplace/notices/count';
import type { ListedItem } from '~/marketplace/provider/itemLists';
import { Price } from '~/marketplace/provider/ProviderItemCard';
import { type ItemListSettings, ProviderItemList } from '~/marketplace/provider/ProviderItemList';
import { loadPartTypes } from '~/marketplace/vehicles/catalogue';

export interface SellerProductRow extends ListedItem {
  title: string;
  imageCourse: string;
  variant: { product_code: string; price: Count }[];
  /** In percent. */
  discount: Count;
  amount: Count;
}

const settings: ItemListSettings<SellerProductRow> = {
  route: '/sellerlistproduct',
  title: 'Sản phẩm của tôi',
  of: 'seller',
  earner: 'seller',
  list: 'ListProductSeller.php',
  counts: 'CountProductSeller.php',
  status: 'checkStatusSeller',
  hide: 'uProductSellerHidden',
  show: 'uProductSellerShow',
  remove: 'dProductSeller',
  tabs: {
    stockProduct: { label: 'Còn hàng', counter: 'soluongconhang' },
    outstockProduct: { label: 'Hết hàng', counter: 'soluonghethang' },
    violateProduct: { label: 'Vi phạm', counter: 'soluongvipham' },
    hideProduct: { label: 'Ẩn', counter: 'soluongbian' },
  },
  categories: {
    placeholder: 'Lọc theo danh mục sản phẩm',
    load: async () => (await loadPartTypes()).map(({ id: value, name: text }) => ({ value, text })),
  },
  orders: [
    { icon: cubeOutline, label: 'Sắp xếp theo tồn kho', direction: 'filterByStock' },
    { icon: bagCheckOutline, label: 'Sắp xếp theo đã bán', direction: 'filterByProduct' },
    { icon: eyeOutline, label: 'Sắp xếp theo lượt xem', direction: 'filterByView' },
  ],
  adds: { label: 'Thêm sản phẩm', opens: '/addnewproduct' },
  edits: ({ id }) => link('/editproduct', { id }),
  cardOf: (product) => ({
    picture: uploaded(product.imageCourse),
    fallback: serviceFallbackImage,
    name: product.title,
    price: <ProductPrice {...product} />,
    figures: [
      { icon: cubeOutline, text: `Tồn kho: ${product.amount}` },
      { icon: bagCheckOutline, text: `Đã bán: ${product.daban}` },
      { icon: eyeOutline, text: `Lượt xem: ${product.luotxem}` },
    ],
  }),
};

export const SellerListProductPage = () => <ProviderItemList settings={settings} />;

function ProductPrice({ variant = [], price, discount }: SellerProductRow) {
  if (variant.length) {
    return (
      <>
        <span className="muted">Biến thể sản phẩm</span>
        {variant.map(({ product_code, price }) => (
          <span key={product_code}>
            {product_code} - <Price of={price} />
          </span>
        ))}
      </>
    );
  }
  if (wholeNumber(discount) <= 0) return <Price of={price} />;
  return (
    <span>
      <Price of={discounted(price, discount)} /> <s className="muted">{formatPrice(price)}</s>
    </span>
  );
}
