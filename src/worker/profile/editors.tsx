import { equals } from '~/core/backend/reply';
import { type EditedField, FieldEditor, type FieldEditorSettings } from '~/marketplace/profile/FieldEditor';
import { loadOwnProfile } from '~/marketplace/profile/ownProfile';
import { isWorkerEmail, WRONG_EMAIL } from '../email';

/** The profile that opened an editor: a company's, or that of someone who works alone. */
export const profileOf = (type: unknown): string =>
  equals(type, 1) ? '/repairworkerinfo' : equals(type, 2) ? '/repairworkerinfoperson' : '/';

type More = Omit<FieldEditorSettings, keyof EditedField | 'route' | 'role' | 'load' | 'button'>;

const editor = (route: string, field: EditedField, more: More) => {
  const settings: FieldEditorSettings = {
    route,
    role: 'worker',
    load: (worker) => loadOwnProfile('worker', worker),
    button: 'Xác nhận',
    keepsBlanks: true,
    ...field,
    ...more,
  };
  return () => <FieldEditor editor={settings} />;
};

export const EditServiceStoreNamePage = editor(
  '/editservicestorename',
  {
    title: 'Tên nhà cung cấp dịch vụ',
    placeholder: 'Nhập tên',
    seed: 'name',
    capitals: 'words',
    empty: 'Họ và tên không được để trống!',
    saves: { func: 'uNameRepairworker', value: 'nameRepairworker', id: 'repairworkerID', shown: 'hoten' },
  },
  { told: 'Cập nhật tên thợ sửa chữa thành công', profile: profileOf, stepsBack: true },
);

export const EditServiceEmailPage = editor(
  '/editserviceemail',
  {
    title: 'Địa chỉ email',
    placeholder: 'Nhập email',
    seed: 'email',
    keyboard: 'email',
    empty: 'Email không được để trống!',
    format: {
      read: (typed) => (isWorkerEmail(typed) ? typed : undefined),
      wrong: WRONG_EMAIL,
    },
    saves: { func: 'uEmailRepairworker', value: 'emailRepairworker', id: 'repairworkerID', shown: 'email' },
  },
  { told: 'Cập nhật email thành công', profile: profileOf, stepsBack: true },
);

export const EditServiceCompanyNamePage = editor(
  '/editservicecompanyname',
  {
    title: 'Tên công ty',
    placeholder: 'Nhập tên công ty',
    seed: 'nameCompany',
    empty: 'Tên công ty không được để trống!',
    saves: { func: 'uNameCompanyRepairworker', value: 'shop_name', id: 'repairworkerID' },
  },
  { told: 'Cập nhật tên công ty thành công', profile: '/repairworkerinfo', heading: 'Thông báo' },
);

export const EditServiceCompanyCodePage = editor(
  '/editservicecompanycode',
  {
    title: 'Mã số thuế',
    placeholder: 'Nhập mã số thuế',
    seed: 'code',
    empty: 'Mã số thuế không được để trống!',
    saves: { func: 'uCodeRepairworker', value: 'codeRepairworker', id: 'repairworkerID', shown: 'masothue' },
  },
  { told: 'Cập nhật mã số thuế thành công', profile: '/repairworkerinfo', heading: 'Thông báo' },
);
