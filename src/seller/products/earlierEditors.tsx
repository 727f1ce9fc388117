import { EditorScreen } from '~/marketplace/editor/EditorScreen';
import { ManyChoicesForm, type ManyChoicesSettings } from './ManyChoicesForm';
import { noVariant } from './useManyChoices';

const frame = { title: 'Thêm sản phẩm', of: 'seller', list: '/sellerlistproduct', hub: '/sellerstoremanager' } as const;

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
  <EditorScreen settings={{ ...frame, route: manyChoices.route }}>
    <ManyChoicesForm settings={manyChoices} />
  </EditorScreen>
);

export const AddNewProduct3Page = () => (
  <EditorScreen settings={{ ...frame, route: design.route }}>
    <ManyChoicesForm settings={design} />
  </EditorScreen>
);
