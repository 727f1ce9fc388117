import { fullPhone } from '~/core/format/contacts';
import { EditorLayout } from '~/marketplace/profile/EditorLayout';
import { type EditedField, FieldEditor, type FieldEditorSettings } from '~/marketplace/profile/FieldEditor';
import { emailFormat } from '~/marketplace/profile/fields';
import { loadOwnProfile } from '~/marketplace/profile/ownProfile';

const name: EditedField = {
  title: 'Tên cửa hàng',
  placeholder: 'Nhập tên cửa hàng',
  seed: 'storename',
  empty: 'Tên cửa hàng không được để trống.',
  saves: { func: 'UpshopName', value: 'shop_name', id: 'id' },
};

const email: EditedField = {
  title: 'Địa chỉ email',
  placeholder: 'Nhập email',
  seed: 'email',
  keyboard: 'email',
  empty: 'Email không được để trống.',
  format: emailFormat,
  unique: { func: 'checkExistshopEmail', value: 'email', id: 'id', taken: 'Email đã tồn tại trong hệ thống!' },
  saves: { func: 'UpshopEmail', value: 'email', id: 'id' },
};

const companyName: EditedField = {
  title: 'Tên công ty',
  placeholder: 'Nhập tên công ty',
  seed: 'companyName',
  empty: 'Tên công ty không được để trống.',
  saves: { func: 'UpshopCompanyName', value: 'company', id: 'id' },
};

const companyCode: EditedField = {
  title: 'Mã số thuế',
  placeholder: 'Nhập mã số thuế',
  seed: 'companyCode',
  empty: 'Mã số thuế không được để trống.',
  saves: { func: 'UpshopCompanyCode', value: 'masothue', id: 'id' },
};

const companyPerson: EditedField = {
  title: 'Người đại diện',
  placeholder: 'Nhập tên người đại diện',
  seed: 'CompanyPerson',
  capitals: 'words',
  empty: 'Tên người đại diện không được để trống.',
  saves: { func: 'UpshopCompanyPerson', value: 'tennhacungcap', id: 'id' },
};

const loginName: EditedField = {
  title: 'Tên đăng nhập',
  placeholder: 'Nhập tên đăng nhập',
  seed: 'loginName',
  capitals: 'none',
  empty: 'Tên đăng nhập không được để trống.',
  saves: { func: 'UpshopUserName', value: 'username', id: 'id' },
};

const phoneNumber: EditedField = {
  title: 'Số điện thoại',
  placeholder: 'Nhập số điện thoại',
  seed: 'phoneNumber',
  keyboard: 'tel',
  maxlength: 10,
  empty: 'Số điện thoại không được để trống.',
  format: { read: fullPhone, wrong: 'Số điện thoại không đúng định dạng.' },
  unique: {
    func: 'checkExistshopPhoneNumber',
    value: 'phone',
    id: 'id',
    taken: 'Số điện thoại đã tồn tại trong hệ thống!',
  },
  saves: { func: 'UpshopPhoneNumber', value: 'phone', id: 'id', shown: 'sdt' },
};

const warehouse: EditedField = {
  title: 'Địa chỉ kho',
  placeholder: 'Nhập địa chỉ kho',
  seed: 'CompanyAddress',
  empty: 'Địa chỉ không được để trống.',
  saves: { func: 'UpshopCompanyAddress', value: 'diachi', id: 'id' },
};

const workingHour: EditedField = {
  title: 'Ngày giờ làm việc',
  placeholder: 'Nhập ngày giờ làm việc',
  seed: 'WorkingHour',
  empty: 'Giờ làm việc không được để trống.',
  saves: { func: 'UpshopWorkinghour', value: 'giolamviec', id: 'id' },
};

const SAVE = 'Lưu thay đổi';

const editor =
  (profile: string) =>
  (route: string, field: EditedField, more: Pick<Partial<FieldEditorSettings>, 'told' | 'heading'> = {}) => {
    const settings: FieldEditorSettings = {
      route,
      role: 'seller',
      load: (shop) => loadOwnProfile('seller', shop),
      button: SAVE,
      profile,
      ...field,
      ...more,
    };
    return () => <FieldEditor editor={settings} />;
  };
const present = editor('/sellerinfo');
const earlier = editor('/sellerinfo1');

export const EditSellerStoreNamePage = present('/editsellerstorename', name, {
  told: 'Cập nhật tên cửa hàng thành công',
});
export const EditSellerEmailPage = present('/editselleremail', email, { told: 'Cập nhật email thành công' });
export const EditSellerCompanyNamePage = present('/editsellercompanyname', companyName);
export const EditSellerCompanyCodePage = present('/editsellercompanycode', companyCode, { heading: 'Thông báo' });
export const EditSellerCompanyPersonPage = present(
  '/editsellercompanyperson',
  { ...companyPerson, keepsBlanks: true },
  { told: 'Cập nhật người đại diện thành công' },
);

export const EditSellerStoreName1Page = earlier('/editsellerstorename1', name);
export const EditSellerLoginName1Page = earlier('/editsellerloginname1', loginName);
export const EditSellerPhoneNumber1Page = earlier('/editsellerphonenumber1', phoneNumber);
export const EditSellerEmail1Page = earlier('/editselleremail1', email);
export const EditSellerCompanyName1Page = earlier('/editsellercompanyname1', companyName);
export const EditSellerCompanyCode1Page = earlier(
  '/editsellercompanycode1',
  { ...companyCode, empty: 'mã số thuế không được để trống.' },
  { heading: 'Thông báo' },
);
export const EditSellerCompanyPerson1Page = earlier('/editsellercompanyperson1', companyPerson);
export const EditSellerAddressWarehouse1Page = earlier('/editselleraddresswarehouse1', warehouse);
export const EditSellerWorkingHour1Page = earlier('/editsellerworkinghour1', workingHour);

const layout =
  (title: string, ...fields: Parameters<typeof EditorLayout>[0]['fields']) =>
  () => <EditorLayout title={title} fields={fields} button={SAVE} back="/sellerinfo" />;

export const EditSellerAddressWarehousePage = layout('Địa chỉ kho', { placeholder: 'Nhập địa chỉ kho' });
export const EditSellerCompanyPasswordPage = layout(
  'Đổi mật khẩu',
  { placeholder: 'Nhập mật khẩu mới', type: 'password' },
  { placeholder: 'Xác nhận mật khẩu mới', type: 'password' },
);
export const EditSellerLoginNamePage = layout('Tên đăng nhập', {
  placeholder: 'Nhập tên đăng nhập',
  value: 'phutungminhlong',
  autocapitalize: 'none',
});
export const EditSellerPhoneNumberPage = layout('Số điện thoại', {
  placeholder: 'Nhập số điện thoại',
  value: '0900 000 000',
});
