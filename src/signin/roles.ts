import { requestUrl } from '~/core/backend/client';
import { accepted, dataOf, messageOf, Refused } from '~/core/backend/reply';
import type { Position } from '~/core/device/position';
import { stored } from '~/core/device/storage';
import type { Role } from '~/core/screen/session';
import { NETWORK_CALM } from '~/core/texts';
import { workerHome } from '~/marketplace/profile/workerHome';
import { joinBuyerVehicles } from '~/marketplace/vehicles/api';
import { registerPartnerAccount } from './buyer';

export interface SignedIn {
  id: string | number;
  /** Where the person goes now. */
  home: string;
  /** What else belongs to the sign-in, once the id is stored. The person stays here when it fails. */
  settle?: () => Promise<void>;
}

export interface SignIn {
  role: Role;
  route: string;
  heading: string;
  /** Where the back control leads; without it, one step back. */
  back?: string;
  phoneLength?: number;
  /** The text for a code that wasn't sent, or was sent to another number. */
  noCode: string;
  /** A code that was sent outlives leaving the screen. */
  keepsCode?: boolean;
  /** The script receives where the device is. */
  located?: boolean;
  /** What stands in for a user id where the shortcut number signs in without a code. */
  shortcutUid: string;
  signIn: (phone: string, uid: string, from: { linknavigate?: unknown; position?: Position }) => Promise<SignedIn>;
  /** What the person reads when that fails. */
  failure: (error: unknown) => string;
}

const fixed = () => NETWORK_CALM;
/** The backend says itself why it refused. */
const told = (error: unknown) => messageOf(error, NETWORK_CALM);

interface BuyerInfo {
  id: number | string;
  fullname?: string;
  diachi?: string;
}

export const buyer: SignIn = {
  role: 'buyer',
  route: '/registerbuyer',
  heading: 'Đăng nhập',
  phoneLength: 10,
  noCode: 'Vui lòng chọn gửi mã OTP',
  shortcutUid: '',
  failure: fixed,
  async signIn(phone, uid, { linknavigate }) {
    const { info } = dataOf(await requestUrl<{ info?: BuyerInfo }>('login_newbie.php', 'post', { phone, uid }));
    if (!info?.id) throw new Refused({});
    return {
      id: info.id,
      home: linknavigate ? `/${linknavigate}` : '/vehicleservice',
      settle: async () => {
        void registerPartnerAccount(phone, info.fullname, info.diachi);
        await joinBuyerVehicles(String(info.id));
      },
    };
  },
};

/** Buyers who come from the earlier screens, which lead a phone that knows no vehicle to the choice of one. */
export const earlierBuyer: SignIn = {
  ...buyer,
  route: '/otpstart1',
  async signIn(phone, uid, from) {
    const choosesVehicle = !from.linknavigate && !stored('service_nguoilienhe');
    const signedIn = await buyer.signIn(phone, uid, from);
    return choosesVehicle ? { ...signedIn, home: '/selectvehicletype1' } : signedIn;
  },
};

export const seller: SignIn = {
  role: 'seller',
  route: '/loginseller',
  heading: 'Đăng ký',
  back: '/selectrolestart5vi',
  noCode: 'Vui lòng gửi mã OTP',
  shortcutUid: 'uid',
  failure: told,
  async signIn(phone, uid) {
    const id = dataOf(await requestUrl<string | number>('RegisterSeller.php', 'post', { phone, uid }));
    return { id, home: '/homeseller' };
  },
};

export const shipper: SignIn = {
  role: 'shipper',
  route: '/shipperregister',
  heading: 'Đăng ký',
  back: '/selectrolestart5vi',
  phoneLength: 10,
  noCode: 'Vui lòng chọn gửi mã OTP',
  keepsCode: true,
  located: true,
  shortcutUid: 'uid',
  failure: fixed,
  async signIn(phone, uid, { position = { lat: 0, lng: 0 } }) {
    const place = { latCurrent: position.lat, lngCurrent: position.lng };
    const { info } = accepted(
      await requestUrl<null, { info: { id?: string | number } }>('Login-Shipper.php', 'post', { phone, uid, ...place }),
    );
    if (!info?.id) throw new Refused({});
    return { id: info.id, home: '/shipperhome' };
  },
};

export const worker: SignIn = {
  role: 'worker',
  route: '/repairworker',
  heading: 'Đăng ký',
  back: '/selectrolestart5vi',
  noCode: 'Vui lòng gửi mã OTP',
  shortcutUid: 'uid',
  failure: told,
  async signIn(phone, uid) {
    const reply = await requestUrl<string | number, { role: string | number }>('RegisterRepairWorker.php', 'post', {
      phone,
      uid,
    });
    return { id: dataOf(reply), home: workerHome(reply.role) };
  },
};
