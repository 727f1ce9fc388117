import { EditorScreen, StoredEditorScreen } from '~/marketplace/editor/EditorScreen';
import { loadOffer, marketers, offerEditor } from '~/marketplace/marketing/marketers';
import { PeriodList } from '~/marketplace/marketing/PeriodList';
import { ProgrammeForm } from '~/marketplace/marketing/ProgrammeForm';
import { type Programme, programmeList } from '~/marketplace/marketing/programmes';
import type { SponsorSettings } from '~/marketplace/marketing/SponsorForm';
import { SponsorPage } from '~/marketplace/marketing/SponsorPage';
import { VoucherForm, type VoucherTexts } from '~/marketplace/marketing/VoucherForm';
import { type OwnVoucher, voucherList } from '~/marketplace/marketing/vouchers';
import { loadOwnServices } from '../person/api';

const marketer = marketers.worker;

const VOUCHERS = '/repairworkercreatevoucher';
const PROGRAMMES = '/repairworkerpromotionlist';

const vouchers = voucherList(marketer, {
  route: VOUCHERS,
  adds: { label: 'Thêm voucher', opens: '/addnewvoucherservice' },
  edits: '/editvoucherservice',
});
const programmes = programmeList(marketer, {
  route: PROGRAMMES,
  title: 'Chiến dịch dịch vụ',
  deleted: 'Xóa chiến dịch thành công',
  light: true,
  adds: { label: 'Thêm chương trình', opens: '/addnewpromotionservice' },
  edits: '/editpromotionservice',
});

export const RepairworkerCreateVoucherPage = () => <PeriodList settings={vouchers} />;
export const RepairworkerPromotionListPage = () => <PeriodList settings={programmes} />;

const editor = offerEditor(marketer);
const newVoucher = editor('/addnewvoucherservice', 'Thêm mới chương trình', VOUCHERS);
const oldVoucher = editor('/editvoucherservice', 'Chỉnh sửa voucher', VOUCHERS, 'Lưu thay đổi');
const newProgramme = editor('/addnewpromotionservice', 'Thêm mới chương trình', PROGRAMMES);
const oldProgramme = editor('/editpromotionservice', 'Chỉnh sửa chương trình', PROGRAMMES);

const texts: VoucherTexts = {
  itemsLabel: 'Dịch vụ',
  itemsTitle: 'Chọn dịch vụ',
  noItems: 'Vui lòng chọn dịch vụ!',
  saved: 'Thêm mới chương trình thành công',
  list: VOUCHERS,
  tellsRefusal: true,
};
const editedTexts: VoucherTexts = {
  itemsLabel: 'Sản phẩm',
  itemsTitle: 'Chọn dịch vụ',
  noItems: 'Vui lòng chọn sản phẩm!',
  saved: 'Cập nhật chương trình thành công',
  list: VOUCHERS,
  keepsTicks: true,
};

export const AddNewVoucherServicePage = () => (
  <EditorScreen settings={newVoucher}>
    <VoucherForm marketer={marketer} texts={texts} />
  </EditorScreen>
);
export const EditVoucherServicePage = () => (
  <StoredEditorScreen settings={oldVoucher} load={loadOffer<OwnVoucher>(marketer, 'Voucher')}>
    {(stored) => <VoucherForm marketer={marketer} texts={editedTexts} stored={stored} />}
  </StoredEditorScreen>
);

export const AddNewPromotionServicePage = () => (
  <EditorScreen settings={newProgramme}>
    <ProgrammeForm marketer={marketer} list={PROGRAMMES} noItems="Vui lòng chọn sản phẩm trong chương trình!" />
  </EditorScreen>
);
export const EditPromotionServicePage = () => (
  <StoredEditorScreen settings={oldProgramme} load={loadOffer<Programme>(marketer, 'Programme')}>
    {(stored) => (
      <ProgrammeForm
        marketer={marketer}
        list={PROGRAMMES}
        unit="sản phẩm"
        noItems="Vui lòng chọn dịch vụ trong chương trình!"
        stored={stored}
      />
    )}
  </StoredEditorScreen>
);

const ads: SponsorSettings = {
  marketer,
  load: async (worker) => (await loadOwnServices(worker ?? '')).map(({ id, name, price }) => ({ id, name, price })),
  title: 'Chọn dịch vụ',
  noItems: 'Vui lòng chọn dịch vụ trong chương trình quảng cáo!',
  saved: 'Cập nhật tài trợ quảng cáo thành công',
};

export const RepairworkerSponsorPage = () => <SponsorPage route="/repairworkersponsor" settings={ads} />;
