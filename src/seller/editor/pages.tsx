import { Refused } from '~/core/backend/reply';
import { useVisit } from '~/core/screen/frame';
import { signedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { NETWORK_SHORT } from '~/core/texts';
import { EditorScreen, type EditorSettings } from '~/marketplace/editor/EditorScreen';
import { loadProduct } from './api';
import { ProductForm } from './ProductForm';

const ways = { of: 'seller', list: '/sellerlistproduct', hub: '/sellerstoremanager' } as const;
const creator: EditorSettings = { ...ways, route: '/addnewproduct', title: 'Thêm sản phẩm' };
const editor: EditorSettings = { ...ways, route: '/editproduct', title: 'Sửa thông tin sản phẩm' };

export function AddNewProductPage() {
  const { entry } = useVisit(creator.route);
  return <EditorScreen settings={creator}>{entry > 0 && <ProductForm key={entry} />}</EditorScreen>;
}

export function EditProductPage() {
  const { entry, query } = useVisit(editor.route);
  const { id = '' } = query;
  const seller = signedInId('seller');
  const dialogs = useDialogs();
  const product = useRecord({
    key: entry && seller ? `${seller} ${id} ${entry}` : null,
    covered: true,
    load: () => loadProduct(id, seller ?? ''),
    failed: (error) =>
      void dialogs.message(error instanceof Refused ? 'Đã xảy ra lỗi. Vui lòng thử lại sau !' : NETWORK_SHORT),
  });
  return (
    <EditorScreen settings={editor} onRetry={product.missing && product.reload}>
      {product.data && <ProductForm key={entry} stored={{ id, detail: product.data }} />}
    </EditorScreen>
  );
}
