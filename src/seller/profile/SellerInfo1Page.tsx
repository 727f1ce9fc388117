import { shopPicture } from '~/core/backend/pictures';
import { formatPhoneNumber } from '~/core/format/contacts';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { RetryNotice } from '~/core/widgets/RetryNotice';
import { HubPicture, type HubSection, HubSections } from '~/marketplace/profile/HubParts';
import { useOwnProfile } from '~/marketplace/profile/useOwnProfile';
import { ProviderTabBar } from '~/marketplace/provider/ProviderTabBar';
import type { ShopProfile } from './SellerInfoPage';

const ROUTE = '/sellerinfo1';

const sectionsOf = (shop: Partial<ShopProfile>): HubSection[] => {
  const { shop_name, username, sdt } = shop;
  const [email, company, masothue] = [shop.email ?? '', shop.company ?? '', shop.masothue ?? ''];
  const [person, address, hours] = [shop.tennhacungcap ?? '', shop.diachi ?? '', shop.giolamviec ?? ''];
  return [
    {
      title: 'Thông tin cửa hàng',
      rows: [
        {
          label: 'Tên cửa hàng',
          value: shop_name,
          opens: '/editsellerstorename1',
          state: { storename: shop_name },
        },
        {
          label: 'Tên đăng nhập',
          value: username,
          opens: '/editsellerloginname1',
          state: { loginName: username },
        },
        {
          label: 'Số điện thoại',
          value: formatPhoneNumber(sdt),
          opens: '/editsellerphonenumber1',
          state: { phoneNumber: sdt },
        },
        { label: 'Email', value: email, opens: '/editselleremail1', state: { email } },
      ],
    },
    {
      title: 'Thông tin kinh doanh',
      rows: [
        { label: 'Tên công ty', value: company, opens: '/editsellercompanyname1', state: { companyName: company } },
        { label: 'Mã số thuế', value: masothue, opens: '/editsellercompanycode1', state: { companyCode: masothue } },
        {
          label: 'Người đại diện',
          value: person,
          opens: '/editsellercompanyperson1',
          state: { CompanyPerson: person },
        },
        { label: 'Địa chỉ', value: address },
      ],
    },
    {
      title: 'Địa chỉ kho hàng',
      rows: [
        { label: 'Địa chỉ', value: address, opens: '/editselleraddresswarehouse1', state: { CompanyAddress: address } },
        { label: 'Ngày giờ làm việc', value: hours, opens: '/editsellerworkinghour1', state: { WorkingHour: hours } },
      ],
    },
  ];
};

/** What shops kept about themselves before. */
export function SellerInfo1Page() {
  const dialogs = useDialogs();
  const { profile, changePicture } = useOwnProfile<ShopProfile>({
    route: ROUTE,
    earner: 'seller',
    avatar: 'ChangeAvatarShop.php',
    signIn: '/registerseller1',
    pictureStored: () => dialogs.toast('Cập nhật ảnh thành công.'),
  });
  return (
    <Screen tabs title="Hồ sơ người bán" footer={<ProviderTabBar of="earlierProfile" here={ROUTE} />}>
      <HubPicture src={shopPicture(profile.data?.files)} onChange={changePicture} />
      {profile.missing ? (
        <RetryNotice onRetry={profile.reload} />
      ) : (
        <HubSections sections={sectionsOf(profile.data ?? {})} />
      )}
    </Screen>
  );
}
