import { EditorScreen, type EditorSettings, StoredEditorScreen } from '~/marketplace/editor/EditorScreen';
import { loadProduct } from './api';
import { ProductForm } from './ProductForm';

const ways = { of: 'seller', list: '/sellerlistproduct', hub: '/sellerstoremanager' } as const;
const creator: EditorSettings = { ...ways, route: '/addnewproduct', title: 'Thêm sản phẩm' };
const editor: EditorSettings = { ...ways, route: '/editproduct', title: 'Sửa thông tin sản phẩm' };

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
