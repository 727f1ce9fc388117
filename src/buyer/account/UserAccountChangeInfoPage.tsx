import { useVisit } from '~/core/screen/frame';
import { back, replace } from '~/core/screen/navigation';
import { PersonalInfo, type PersonalInfoSettings } from '~/marketplace/profile/PersonalInfo';
import { ProfileRow } from '~/marketplace/profile/ProfileRow';
import { useAccountEnd } from '~/marketplace/profile/useAccountEnd';
import { CartButton } from '../CartButton';
import { useCartCount } from '../counts';
import { loadProfile } from './api';

const ROUTE = '/useraccountchangeinfo';
const HERE = ROUTE.slice(1);

const info: PersonalInfoSettings = {
  route: ROUTE,
  role: 'buyer',
  title: 'Quản lý thông tin chung',
  async load(buyer) {
    const { photo_url, fullname, email, gender, ngaysinh, didong } = await loadProfile(buyer);
    return { picture: photo_url, name: fullname, email, gender, birthday: ngaysinh, phone: didong };
  },
  missing: 'Không tìm thấy dữ liệu. Vui lòng thử lại sau',
  signIn: () => replace('/registerbuyer', { linknavigate: HERE }),
  back: () => back('/tab5'),
  nameLabel: 'Tên người dùng',
  nameless: 'Người mua hàng',
  genders: { '1': 'Nam', '2': 'Nữ', '3': 'Không xác định' },
  editors: { name: '/editusername', email: '/editemail' },
  saves: {
    ...{ id: 'nguoilienhe', picture: 'upAvatarCustomer.php' },
    ...{ gender: ['changegendercustomer', 'gender'], birthday: 'changeNgaysinhcustomer' },
  },
};

export function UserAccountChangeInfoPage() {
  const cart = useCartCount(useVisit(ROUTE).entry);
  const end = useAccountEnd({
    ...{ role: 'buyer', func: 'uAccountUser', idField: 'nguoilienhe', load: loadProfile },
    ...{ signedOut: '/vehicleservice', deleted: '/vehicleservice' },
  });
  return (
    <PersonalInfo info={info} end={<CartButton count={cart.count} from={HERE} />}>
      <ProfileRow label="Xóa tài khoản" onOpen={() => void end.deleteAccount()} />
    </PersonalInfo>
  );
}
