import { EditorScreen, StoredEditorScreen } from '~/marketplace/editor/EditorScreen';
import { loadOffer, marketers, offerEditor } from '~/marketplace/marketing/marketers';
import { PeriodList, type PeriodListSettings } from '~/marketplace/marketing/PeriodList';
import { ProgrammeForm } from '~/marketplace/marketing/ProgrammeForm';
import { type Programme, programmeList } from '~/marketplace/marketing/programmes';
import { SponsorPage } from '~/marketplace/marketing/SponsorPage';
import { VoucherForm, type VoucherTexts } from '~/marketplace/marketing/VoucherForm';
import { type OwnVoucher, voucherList } from '~/marketplace/marketing/vouchers';
import { loadVoucher } from './api';
import { EarlierVoucherForm } from './EarlierVoucherForm';

const marketer = marketers.seller;

const VOUCHERS = '/sellercreatevoucher';
const EARLIER_VOUCHERS = '/sellercreatevoucher1';
const PROGRAMMES = '/sellerpromotionlist';

const vouchers = voucherList(marketer, {
  route: VOUCHERS,
  adds: { label: 'Thêm voucher', opens: '/addnewvoucher' },
  edits: '/editvoucher',
});
/** The list that shops had before. */
const earlierVouchers: PeriodListSettings<OwnVoucher> = {
  ...voucherList(marketer, {
    route: EARLIER_VOUCHERS,
    adds: { label: 'Thêm voucher', opens: '/addnewvoucher1' },
    edits: { upcoming: '/editvoucher', happenning: '/editvoucher1', end: '/editvoucher1' },
  }),
  title: 'Mã giảm giá của tôi',
  daysOf: ({ time_start, time_end }) => [time_start, time_end],
};
const programmes = programmeList(marketer, {
  route: PROGRAMMES,
  title: 'Chiến dịch sản phẩm',
  deleted: 'Xóa chương trình thành công!',
  adds: { label: 'Thêm chương trình', opens: '/addnewpromotion' },
  edits: '/editpromotion',
});

export const SellerCreateVoucherPage = () => <PeriodList settings={vouchers} />;
export const SellerCreateVoucher1Page = () => <PeriodList settings={earlierVouchers} />;
export const SellerPromotionListPage = () => <PeriodList settings={programmes} />;

const editor = offerEditor(marketer);
const newVoucher = editor('/addnewvoucher', 'Thêm mới chương trình', VOUCHERS);
const oldVoucher = editor('/editvoucher', 'Chỉnh sửa voucher', VOUCHERS, 'Lưu thay đổi');
const newEarlierVoucher = editor('/addnewvoucher1', 'Thêm mới mã giảm giá', EARLIER_VOUCHERS, 'Thêm mới');
const oldEarlierVoucher = editor('/editvoucher1', 'Chỉnh sửa voucher', EARLIER_VOUCHERS, 'Lưu thay đổi');
const newProgramme = editor('/addnewpromotion', 'Thêm mới chương trình', PROGRAMMES);
const oldProgramme = editor('/editpromotion', 'Chỉnh sửa chương trình', PROGRAMMES);

const texts: VoucherTexts = {
  itemsLabel: 'Sản phẩm',
  itemsTitle: 'Chọn sản phẩm',
  noItems: 'Vui lòng chọn sản phẩm!',
  saved: 'Thêm chương trình thành công',
  list: VOUCHERS,
  tellsRefusal: true,
};
const editedTexts: VoucherTexts = {
  ...texts,
  saved: 'Cập nhật chương trình thành công',
  tellsRefusal: false,
};

export const AddNewVoucherPage = () => (
  <EditorScreen settings={newVoucher}>
    <VoucherForm marketer={marketer} texts={texts} />
  </EditorScreen>
);
export const EditVoucherPage = () => (
  <StoredEditorScreen settings={oldVoucher} load={loadOffer<OwnVoucher>(marketer, 'Voucher')}>
    {(stored) => <VoucherForm marketer={marketer} texts={editedTexts} stored={stored} />}
  </StoredEditorScreen>
);

export const AddNewVoucher1Page = () => (
  <EditorScreen settings={newEarlierVoucher}>
    <EarlierVoucherForm list={EARLIER_VOUCHERS} />
  </EditorScreen>
);
export const EditVoucher1Page = () => (
  <StoredEditorScreen settings={oldEarlierVoucher} load={loadVoucher}>
    {(stored) => <EarlierVoucherForm list={EARLIER_VOUCHERS} stored={stored} />}
  </StoredEditorScreen>
);

const programmeForm = {
  marketer,
  list: PROGRAMMES,
  noItems: 'Vui lòng chọn sản phẩm trong chương trình!',
};

export const AddNewPromotionPage = () => (
  <EditorScreen settings={newProgramme}>
    <ProgrammeForm {...programmeForm} />
  </EditorScreen>
);
export const EditPromotionPage = () => (
  <StoredEditorScreen settings={oldProgramme} load={loadOffer<Programme>(marketer, 'Programme')}>
    {(stored) => <ProgrammeForm {...programmeForm} stored={stored} />}
  </StoredEditorScreen>
);

const ads = {
  marketer,
  title: 'Chọn sản phẩm',
  noItems: 'Vui lòng chọn sản phẩm trong chương trình quảng cáo!',
};

export const SellerSponsorPage = () => <SponsorPage route="/sellersponsor" settings={ads} />;
