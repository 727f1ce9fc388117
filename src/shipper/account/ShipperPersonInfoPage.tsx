import { uploaded } from '~/core/backend/pictures';
import { Refused } from '~/core/backend/reply';
import { back, replace } from '~/core/screen/navigation';
import { PersonalInfo, type PersonalInfoSettings } from '~/marketplace/profile/PersonalInfo';
import { loadShipperProfile } from '../profile';

const info: PersonalInfoSettings = {
  route: '/shipperpersoninfo',
  role: 'shipper',
  title: 'Thông tin cá nhân',
  async load(courier) {
    const profile = await loadShipperProfile(courier);
    if (!profile) throw new Refused({});
    const { avatar, hoten, email, gioitinh, ngaysinh, sdt } = profile;
    return { picture: uploaded(avatar), name: hoten, email, gender: gioitinh, birthday: ngaysinh, phone: sdt };
  },
  signIn: () => replace('/shipperregister'),
  back: () => back('/shipperhome', { linknavigate: 'shipperpersoninfo' }),
  nameLabel: 'Tên người giao hàng',
  nameless: 'Người giao hàng mới',
  editors: { name: '/editusernameshipper', email: '/editemailshipper' },
  saves: { id: 'ShipID', picture: 'upAvatarShipper.php' },
  edits: {
    genders: [
      ['1', 'Nam'],
      ['0', 'Nữ'],
      ['2', 'Không xác định'],
    ],
    gender: ['upgendershipper', 'gioitinh'],
    birthday: 'upngaysinhshipper',
    readsAgain: true,
  },
};

export const ShipperPersonInfoPage = () => <PersonalInfo info={info} />;
