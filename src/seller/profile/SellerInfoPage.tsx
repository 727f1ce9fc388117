import { defaultProviderPicture, shopPicture } from '~/core/backend/pictures';
import { equals } from '~/core/backend/reply';
import { formatPhoneNumber } from '~/core/format/contacts';
import { ProfileHub, type ProfileHubSettings } from '~/marketplace/profile/ProfileHub';
import { openRepairworkerHome } from '~/marketplace/profile/workerHome';

/** What a shop keeps about itself. Numbers may arrive as text. */
export interface ShopProfile {
  files?: string;
  shop_name: string;
  username: string;
  sdt: string;
  email: string;
  /** 1 a person, 2 a company. */
  loaihinh_id: number | string;
  company: string;
  masothue: string;
  /** Who represents the shop. */
  tennhacungcap: string;
  diachi: string;
  lat: number | string;
  lng: number | string;
  giolamviec: string;
  /** 0 online, 1 offline. */
  is_online: number | string;
  country_name: string;
}

const hub: ProfileHubSettings<ShopProfile> = {
  route: '/sellerinfo',
  of: 'seller',
  earner: 'seller',
  title: 'Hồ sơ người bán',
  avatar: 'ChangeAvatarShop.php',
  online: 'uOnlineSeller',
  remove: 'uAccountSeller',
  settings: '/settingseller',
  pictureOf: (shop) => shopPicture(shop?.files, defaultProviderPicture),
  sections: (shop) => [
    {
      title: 'Thông tin cửa hàng',
      rows: [
        {
          label: 'Tên cửa hàng',
          value: shop.shop_name,
          opens: '/editsellerstorename',
          state: { storename: shop.shop_name },
        },
        { label: 'Tên đăng nhập', value: shop.sdt },
        { label: 'Số điện thoại', value: formatPhoneNumber(shop.sdt) },
        { label: 'Email', value: shop.email, opens: '/editselleremail', state: { email: shop.email } },
      ],
    },
    {
      title: 'Thông tin kinh doanh',
      rows: [
        ...(equals(shop.loaihinh_id, 2)
          ? [
              {
                label: 'Tên công ty',
                value: shop.company,
                opens: '/editsellercompanyname',
                state: { companyName: shop.company },
              },
              {
                label: 'Mã số thuế',
                value: shop.masothue,
                opens: '/editsellercompanycode',
                state: { companyCode: shop.masothue },
              },
            ]
          : []),
        { label: 'Quản lý tài khoản ngân hàng', opens: '/bankinfomanage' },
        { label: 'Sao kê tài khoản', opens: '/accountstatement' },
        {
          label: 'Người đại diện',
          value: shop.tennhacungcap,
          opens: '/editsellercompanyperson',
          state: { CompanyPerson: shop.tennhacungcap },
        },
        {
          label: 'Địa chỉ',
          value: shop.diachi,
          opens: '/editsellercompanyaddress',
          state: { companyAddress: shop.diachi, companyLat: shop.lat, companyLng: shop.lng },
        },
      ],
    },
    {
      title: 'Thời gian hoạt động',
      rows: [{ label: 'Ngày giờ làm việc', opens: '/editsellerworkinghour', state: { WorkingHour: shop.giolamviec } }],
    },
    {
      title: 'Liên kết nhanh',
      rows: [
        { label: 'Về trang Người mua', opens: '/vehicleservice' },
        { label: 'Về trang Thợ bảo dưỡng, sửa chữa', opens: openRepairworkerHome },
        { label: 'Về trang Người giao hàng', opens: '/shipperhome' },
      ],
    },
  ],
};

export const SellerInfoPage = () => <ProfileHub hub={hub} />;
