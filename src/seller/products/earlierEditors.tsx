import { useEffect } from 'react';
import { Refused } from '~/core/backend/reply';
import { useIsHere } from '~/core/screen/frame';
import { link, replace } from '~/core/screen/navigation';
import { signedInId } from '~/core/screen/session';
import { EditorScreen, type EditorSettings, StoredEditorScreen } from '~/marketplace/editor/EditorScreen';
import { loadProduct } from './api';
import { ManyChoicesForm, type ManyChoicesSettings } from './ManyChoicesForm';
import { OneChoiceForm } from './OneChoiceForm';
import { hasOneVehicle, loadShownProduct, type ShownProduct } from './shownProduct';
import { noVariant } from './useManyChoices';

const shared = {
  title: 'Thêm sản phẩm',
  of: 'seller',
  list: '/sellerlistproduct',
  hub: '/sellerstoremanager',
} as const;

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

export const AddNewProduct2Page = () => (
  <EditorScreen settings={{ ...shared, route: manyChoices.route }}>
    <ManyChoicesForm settings={manyChoices} />
  </EditorScreen>
);

export const AddNewProduct3Page = () => (
  <EditorScreen settings={{ ...shared, route: design.route }}>
    <ManyChoicesForm settings={design} />
  </EditorScreen>
);

const oneChoice = { of: 'seller', list: '/sellerlistproduct1' } as const;
const creator: EditorSettings = {
  ...oneChoice,
  route: '/addnewproduct1',
  title: 'Thêm sản phẩm',
  button: 'Thêm sản phẩm',
};
const editor: EditorSettings = {
  ...oneChoice,
  route: '/editproduct1',
  title: 'Cập nhật sản phẩm',
  button: 'Cập nhật sản phẩm',
  failure: 'Đã xảy ra lỗi. Vui lòng thử lại sau !',
};

export const AddNewProduct1Page = () => (
  <EditorScreen settings={creator}>
    <OneChoiceForm />
  </EditorScreen>
);

export const EditProduct1Page = () => (
  <StoredEditorScreen settings={editor} load={loadShownProduct}>
    {({ id, detail }) =>
      detail && hasOneVehicle(detail) ? (
        <OneChoiceForm stored={{ id, detail, load: () => loadOneVehicle(id) }} />
      ) : (
        <PresentEditor id={id} />
      )
    }
  </StoredEditorScreen>
);

/** Tells the product for the form that is to change it, while that can still hold it. */
async function loadOneVehicle(id: string): Promise<ShownProduct> {
  const product = await loadShownProduct(id);
  if (product && hasOneVehicle(product)) return product;
  // Fails in its own way for one that is gone.
  await loadProduct(id, signedInId('seller') ?? '');
  throw new Refused({ message: 'Sản phẩm đã thay đổi. Vui lòng mở lại để sửa!' });
}

/** Takes the place of this form for a product that it would cut down, or can't even see. */
function PresentEditor({ id }: { id: string }) {
  const isHere = useIsHere();
  // biome-ignore lint/correctness/useExhaustiveDependencies: it leads on once, as soon as the product is known
  useEffect(() => {
    if (isHere()) void replace(link('/editproduct', { id }));
  }, [id]);
  return null;
}
