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
import { productLists } from './api';

export interface SellerProductRow extends ListedItem {
  title: string;
  imageCourse: string;
  variant: { product_code: string; price: Count }[];
  /** In percent. */
  discount: Count;
  amount: Count;
}

const cardOf = (product: SellerProductRow) => ({
  picture: uploaded(product.imageCourse),
  fallback: serviceFallbackImage,
  name: product.title,
  price: <DiscountedPrice {...product} />,
  figures: [
    { icon: cubeOutline, text: `Tồn kho: ${product.amount ?? 0}` },
    { icon: bagCheckOutline, text: `Đã bán: ${product.daban ?? 0}` },
    { icon: eyeOutline, text: `Lượt xem: ${product.luotxem ?? 0}` },
  ],
});

/** What all the lists have that shops have ever had. */
const every = {
  title: 'Sản phẩm của tôi',
  ...productLists,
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
} satisfies Partial<ItemListSettings<SellerProductRow>>;

const sorted = {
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
};

const present: ItemListSettings<SellerProductRow> = {
  ...every,
  ...sorted,
  route: '/sellerlistproduct',
  of: 'seller',
  edits: ({ id }) => link('/editproduct', { id }),
  cardOf: (product) => ({ ...cardOf(product), ...(product.variant?.length && { price: <Variants {...product} /> }) }),
};

const earlierSorted: ItemListSettings<SellerProductRow> = {
  ...every,
  ...sorted,
  route: '/sellerlistproduct2',
  of: 'earlierSortedProducts',
  earlier: true,
  edits: ({ id }) => link('/editproduct1', { id }),
  cardOf: (product) => ({
    ...cardOf(product),
    price: (
      <>
        <DiscountedPrice {...product} />
        <span className="muted small">Dịch vụ: Thay nhớt tận nơi</span>
      </>
    ),
  }),
};

const earlierPlain: ItemListSettings<SellerProductRow> = {
  ...every,
  route: '/sellerlistproduct1',
  of: 'earlierProducts',
  earlier: true,
  adds: { label: 'Thêm sản phẩm', opens: '/addnewproduct1', unbuilt: 'Thêm dịch vụ' },
  edits: ({ id }) => link('/editproduct1', { id }),
  cardOf(product) {
    const card = cardOf(product);
    return { ...card, price: <Price of={product.price} />, figures: card.figures.slice(0, 2) };
  },
};

export const SellerListProductPage = () => <ProviderItemList settings={present} />;
export const SellerListProduct1Page = () => <ProviderItemList settings={earlierPlain} />;
export const SellerListProduct2Page = () => <ProviderItemList settings={earlierSorted} />;

const Variants = ({ variant }: SellerProductRow) => (
  <>
    <span className="muted">Biến thể sản phẩm</span>
    {variant.map(({ product_code, price }) => (
      <span key={product_code}>
        {product_code} - <Price of={price} />
      </span>
    ))}
  </>
);

const DiscountedPrice = ({ price, discount }: SellerProductRow) =>
  wholeNumber(discount) > 0 ? (
    <span>
      <Price of={discounted(price, discount)} /> <s className="muted">{formatPrice(price)}</s>
    </span>
  ) : (
    <Price of={price} />
  );
