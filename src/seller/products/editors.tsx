import { EditorScreen, type EditorSettings, StoredEditorScreen } from '~/marketplace/editor/EditorScreen';
import { loadProduct } from './api';
import { ManyChoicesForm, type ManyChoicesSettings } from './ManyChoicesForm';
import { ProductForm } from './ProductForm';
import { noVariant } from './useManyChoices';

const ways = { of: 'seller', list: '/sellerlistproduct', hub: '/sellerstoremanager' } as const;
const creator: EditorSettings = { ...ways, route: '/addnewproduct', title: 'Thêm sản phẩm' };
const editor: EditorSettings = { ...ways, route: '/editproduct', title: 'Sửa thông tin sản phẩm' };

const manyChoices: ManyChoicesSettings = {
  route: '/addnewproduct2',
  accept: 'image/*,video/mp4,video/x-m4v,video/*',
  start: { variants: [noVariant] },
  amounts: [
    ['price', 'Giá bán', 'Nhập giá bán'],
    ['discount', 'Giảm giá (%)', 'Nhập phần trăm giảm giá'],
    ['hotDeal', 'Giá hot deal', 'Nhập giá hot deal'],
    ['count', 'Số lượng', 'Nhập số lượng sản phẩm'],
  ],
  kinds: ['Màu sắc', 'Dung tích', 'Kích thước'],
};
const design: ManyChoicesSettings = {
  route: '/addnewproduct3',
  start: { fee: '35.000' },
  amounts: [
    ['price', 'Giá bán', 'Nhập giá bán'],
    ['count', 'Số lượng', 'Nhập số lượng sản phẩm'],
  ],
  design: true,
};

export const AddNewProductPage = () => (
  <EditorScreen settings={creator}>
    <ProductForm />
  </EditorScreen>
);

export const EditProductPage = () => (
  <StoredEditorScreen settings={editor} load={loadProduct}>
    {(stored) => <ProductForm stored={stored} />}
  </StoredEditorScreen>
);

export const AddNewProduct2Page = () => (
  <EditorScreen settings={{ ...creator, route: manyChoices.route }}>
    <ManyChoicesForm settings={manyChoices} />
  </EditorScreen>
);

export const AddNewProduct3Page = () => (
  <EditorScreen settings={{ ...creator, route: design.route }}>
    <ManyChoicesForm settings={design} />
  </EditorScreen>
);
