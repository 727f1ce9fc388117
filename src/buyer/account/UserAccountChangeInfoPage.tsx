import { useVisit } from '~/core/screen/frame';
import { back, replace } from '~/core/screen/navigation';
import { PersonalInfo, type PersonalInfoSettings } from '~/marketplace/profile/PersonalInfo';
import { ProfileRow } from '~/marketplace/profile/ProfileRow';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import { loadProfile } from './api';
import { useBuyerEnd } from './useBuyerEnd';

const shared = {
  role: 'buyer' as const,
  title: 'Quản lý thông tin chung',
  async load(buyer: string | null) {
    const { photo_url, fullname, email, gender, ngaysinh, didong } = await loadProfile(buyer);
    return { picture: photo_url, name: fullname, email, gender, birthday: ngaysinh, phone: didong };
  },
  missing: 'Không tìm thấy dữ liệu. Vui lòng thử lại sau',
  nameLabel: 'Tên người dùng',
  nameless: 'Người mua hàng',
  saves: { id: 'nguoilienhe', picture: 'upAvatarCustomer.php' },
};

const info: PersonalInfoSettings = {
  ...shared,
  route: '/useraccountchangeinfo',
  signIn: () => replace('/registerbuyer', { linknavigate: 'useraccountchangeinfo' }),
  back: () => back('/tab5'),
  editors: { name: '/editusername', email: '/editemail' },
  edits: {
    genders: [
      ['1', 'Nam'],
      ['2', 'Nữ'],
      ['3', 'Không xác định'],
    ],
    gender: ['changegendercustomer', 'gender'],
    birthday: 'changeNgaysinhcustomer',
  },
};

const earlier: PersonalInfoSettings = {
  ...shared,
  route: '/useraccountchangeinfo1',
  signIn: () => replace('/registerbuyer'),
  back: () => back('/tab51'),
  editors: { name: '/editusername1', phone: '/editphone1' },
};

const useCart = ({ route }: PersonalInfoSettings) => (
  <CartButton count={useCartCount(useVisit(route).entry).count} from={route.slice(1)} />
);

export function UserAccountChangeInfoPage() {
  const end = useBuyerEnd();
  return (
    <PersonalInfo info={info} end={useCart(info)}>
      <ProfileRow label="Xóa tài khoản" onOpen={() => void end.deleteAccount()} />
    </PersonalInfo>
  );
}

export const UserAccountChangeInfo1Page = () => <PersonalInfo info={earlier} end={useCart(earlier)} />;
