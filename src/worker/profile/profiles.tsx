import { defaultProviderPicture, uploaded } from '~/core/backend/pictures';
import { equals } from '~/core/backend/reply';
import { formatPhoneNumber } from '~/core/format/contacts';
import { useVisit } from '~/core/screen/frame';
import type { HubRow } from '~/marketplace/profile/HubParts';
import { ProfileHub, type ProfileHubSettings } from '~/marketplace/profile/ProfileHub';
import { useWorkerKind } from '../workerKind';

/** What repair workers keep about themselves, companies and single ones. Numbers may arrive as text. */
export interface RepairworkerProfile {
  image?: string;
  hoten: string;
  sdt: string;
  email: string;
  /** 1 a person, 2 a company. */
  loaihinh_id: number | string;
  shop_name: string;
  masothue: string;
  diachi: string;
  lat: number | string;
  lng: number | string;
  /** 0 online, 1 offline. */
  is_online: number | string;
}

interface Kind {
  route: string;
  of: 'company' | 'person';
  title: string;
  section: string;
  name: string;
  /** By what the editors know where to return. */
  type: 1 | 2;
  /** Whether buyers book them, at the hours that they name. */
  booked: boolean;
}

const isCompany = ({ loaihinh_id }: Partial<RepairworkerProfile>) => equals(loaihinh_id, 2);

const companyRows = ({ shop_name, masothue }: Partial<RepairworkerProfile>): HubRow[] => [
  { label: 'Tên công ty', value: shop_name, opens: '/editservicecompanyname', state: { nameCompany: shop_name } },
  { label: 'Mã số thuế', value: masothue, opens: '/editservicecompanycode', state: { code: masothue } },
  { label: 'Quản lý thợ', opens: '/manageworker' },
];

const hubOf = ({ section, name, type, booked, ...kind }: Kind): ProfileHubSettings<RepairworkerProfile> => ({
  ...kind,
  earner: 'worker',
  avatar: 'ChangeAvatarRepairworker.php',
  online: 'uOnlineRepairworker',
  remove: 'uAccountRepairworker',
  settings: '/settingservice',
  pictureOf: (worker) => uploaded(worker?.image) ?? defaultProviderPicture,
  sections: (worker) => [
    {
      title: section,
      rows: [
        {
          label: name,
          value: worker.hoten,
          opens: '/editservicestorename',
          state: { name: worker.hoten, type },
        },
        { label: 'Tên đăng nhập', value: worker.sdt },
        { label: 'Số điện thoại', value: formatPhoneNumber(worker.sdt) },
        { label: 'Email', value: worker.email, opens: '/editserviceemail', state: { email: worker.email, type } },
      ],
    },
    {
      title: 'Thông tin kinh doanh',
      rows: [
        ...(type === 1 && isCompany(worker) ? companyRows(worker) : []),
        { label: 'Quản lý tài khoản ngân hàng', opens: '/bankinfomanageservice' },
        { label: 'Sao kê tài khoản', opens: '/accountstatementservice' },
        {
          label: 'Địa chỉ',
          value: worker.diachi,
          opens: '/editservicecompanyaddress',
          state: { companyAddress: worker.diachi, companyLat: worker.lat, companyLng: worker.lng, type },
        },
      ],
    },
    ...(booked
      ? [
          {
            title: 'Thời gian hoạt động',
            rows: [{ label: 'Ngày giờ làm việc', opens: '/editserviceworkinghour', state: { type } }],
          },
        ]
      : []),
    {
      title: 'Liên kết nhanh',
      rows: [
        { label: 'Về trang Người mua', opens: '/vehicleservice' },
        { label: 'Về trang Người bán', opens: '/homeseller' },
        { label: 'Về trang Người giao hàng', opens: '/shipperhome' },
      ],
    },
  ],
});

const company = hubOf({
  route: '/repairworkerinfo',
  of: 'company',
  title: 'Hồ sơ nhà cung cấp dịch vụ',
  section: 'Thông tin nhà cung cấp',
  name: 'Tên nhà cung cấp dịch vụ',
  type: 1,
  booked: true,
});

const person: Omit<Kind, 'booked'> = {
  route: '/repairworkerinfoperson',
  of: 'person',
  title: 'Hồ sơ thợ sửa chữa',
  section: 'Thông tin thợ sửa chữa',
  name: 'Tên thợ sửa chữa',
  type: 2,
};
const alone = hubOf({ ...person, booked: true });
const employed = hubOf({ ...person, booked: false });

export const RepairworkerInfoPage = () => <ProfileHub hub={company} />;

export function RepairworkerInfoPersonPage() {
  const { entry } = useVisit(person.route);
  return <ProfileHub hub={useWorkerKind(entry) === 'alone' ? alone : employed} />;
}
