import { EditorScreen } from '~/marketplace/editor/EditorScreen';
import { marketers } from '~/marketplace/marketing/marketers';
import { OfferEditor, type OfferEditorSettings } from '~/marketplace/marketing/OfferEditor';
import { PeriodList } from '~/marketplace/marketing/PeriodList';
import { ProgrammeForm } from '~/marketplace/marketing/ProgrammeForm';
import { type Programme, programmeList } from '~/marketplace/marketing/programmes';
import { SponsorPage } from '~/marketplace/marketing/SponsorPage';
import { VoucherForm, type VoucherTexts } from '~/marketplace/marketing/VoucherForm';
import { type OwnVoucher, voucherList } from '~/marketplace/marketing/vouchers';

const marketer = marketers.seller;

const VOUCHERS = '/sellercreatevoucher';
const PROGRAMMES = '/sellerpromotionlist';

const vouchers = voucherList(marketer, {
  route: VOUCHERS,
  adds: { label: 'Thêm voucher', opens: '/addnewvoucher' },
  edits: '/editvoucher',
});
const programmes = programmeList(marketer, {
  route: PROGRAMMES,
  title: 'Chiến dịch sản phẩm',
  deleted: 'Xóa chương trình thành công!',
  adds: { label: 'Thêm chương trình', opens: '/addnewpromotion' },
  edits: '/editpromotion',
});

export const SellerCreateVoucherPage = () => <PeriodList settings={vouchers} />;
export const SellerPromotionListPage = () => <PeriodList settings={programmes} />;

const editor = (route: string, title: string, list: string, button?: string): OfferEditorSettings => ({
  ...{ route, title, list, button, marketer, of: marketer.earner },
});
const newVoucher = editor('/addnewvoucher', 'Thêm mới chương trình', VOUCHERS);
const oldVoucher = editor('/editvoucher', 'Chỉnh sửa voucher', VOUCHERS, 'Lưu thay đổi');
const newProgramme = editor('/addnewpromotion', 'Thêm mới chương trình', PROGRAMMES);
const oldProgramme = editor('/editpromotion', 'Chỉnh sửa chương trình', PROGRAMMES);

const texts: VoucherTexts = {
  scopes: [
    { value: '0', text: 'Voucher cho sản phẩm' },
    { value: '1', text: 'Voucher toàn shop' },
  ],
  itemsLabel: 'Sản phẩm',
  itemsTitle: 'Chọn sản phẩm',
  noItems: 'Vui lòng chọn sản phẩm!',
  saved: 'Thêm chương trình thành công',
  list: VOUCHERS,
};
const editedTexts: VoucherTexts = {
  ...texts,
  scopes: [
    { value: '1', text: 'Voucher toàn bộ sản phẩm' },
    { value: '0', text: 'Voucher sản phẩm' },
  ],
  saved: 'Cập nhật chương trình thành công',
};

export const AddNewVoucherPage = () => (
  <EditorScreen settings={newVoucher}>
    <VoucherForm marketer={marketer} texts={texts} />
  </EditorScreen>
);
export const EditVoucherPage = () => (
  <OfferEditor<OwnVoucher>
    settings={oldVoucher}
    detail="DetailVoucher"
    idField="voucher_id"
    form={(voucher, id) => <VoucherForm marketer={marketer} texts={editedTexts} stored={{ id, voucher }} />}
  />
);

const programmeForm = {
  ...{ marketer, list: PROGRAMMES, noItems: 'Vui lòng chọn sản phẩm trong chương trình!' },
};

export const AddNewPromotionPage = () => (
  <EditorScreen settings={newProgramme}>
    <ProgrammeForm {...programmeForm} />
  </EditorScreen>
);
export const EditPromotionPage = () => (
  <OfferEditor<Programme>
    settings={oldProgramme}
    detail="DetailProgramme"
    idField="programme_id"
    form={(programme, id) => <ProgrammeForm {...programmeForm} stored={{ id, programme }} />}
  />
);

const ads = {
  ...{ marketer, title: 'Chọn sản phẩm', noItems: 'Vui lòng chọn sản phẩm trong chương trình quảng cáo!' },
};

export const SellerSponsorPage = () => <SponsorPage route="/sellersponsor" settings={ads} />;
