import { EditorScreen } from '~/marketplace/editor/EditorScreen';
import { marketers } from '~/marketplace/marketing/marketers';
import { OfferEditor, type OfferEditorSettings } from '~/marketplace/marketing/OfferEditor';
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

const editor = (route: string, title: string, list: string, button?: string): OfferEditorSettings => ({
  ...{ route, title, list, button, marketer, of: marketer.earner },
});
const newVoucher = editor('/addnewvoucherservice', 'Thêm mới chương trình', VOUCHERS);
const oldVoucher = editor('/editvoucherservice', 'Chỉnh sửa voucher', VOUCHERS, 'Lưu thay đổi');
const newProgramme = editor('/addnewpromotionservice', 'Thêm mới chương trình', PROGRAMMES);
const oldProgramme = editor('/editpromotionservice', 'Chỉnh sửa chương trình', PROGRAMMES);

const texts: VoucherTexts = {
  scopes: [
    { value: '0', text: 'Voucher cho sản phẩm' },
    { value: '1', text: 'Voucher toàn shop' },
  ],
  itemsLabel: 'Dịch vụ',
  itemsTitle: 'Chọn dịch vụ',
  noItems: 'Vui lòng chọn dịch vụ!',
  saved: 'Thêm mới chương trình thành công',
  list: VOUCHERS,
  tells: true,
};
const editedTexts: VoucherTexts = {
  scopes: [
    { value: '1', text: 'Voucher toàn bộ sản phẩm' },
    { value: '0', text: 'Voucher sản phẩm' },
  ],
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
  <OfferEditor<OwnVoucher>
    settings={oldVoucher}
    detail="DetailVoucher"
    idField="voucher_id"
    form={(voucher, id) => <VoucherForm marketer={marketer} texts={editedTexts} stored={{ id, voucher }} />}
  />
);

export const AddNewPromotionServicePage = () => (
  <EditorScreen settings={newProgramme}>
    <ProgrammeForm marketer={marketer} list={PROGRAMMES} noItems="Vui lòng chọn sản phẩm trong chương trình!" />
  </EditorScreen>
);
export const EditPromotionServicePage = () => (
  <OfferEditor<Programme>
    settings={oldProgramme}
    detail="DetailProgramme"
    idField="programme_id"
    form={(programme, id) => (
      <ProgrammeForm
        marketer={marketer}
        list={PROGRAMMES}
        unit="sản phẩm"
        noItems="Vui lòng chọn dịch vụ trong chương trình!"
        stored={{ id, programme }}
      />
    )}
  />
);

const ads: SponsorSettings = {
  marketer,
  load: async (worker) => (await loadOwnServices(worker ?? '')).map(({ id, name, price }) => ({ id, name, price })),
  title: 'Chọn dịch vụ',
  noItems: 'Vui lòng chọn dịch vụ trong chương trình quảng cáo!',
  saved: 'Cập nhật tài trợ quảng cáo thành công',
};

export const RepairworkerSponsorPage = () => <SponsorPage route="/repairworkersponsor" settings={ads} />;
