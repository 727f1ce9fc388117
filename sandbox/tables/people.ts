import { usualWeek, type WorkingTime } from './hours';
import { type Business, newBusiness, nothingTold, type Told } from './profiles';

export interface Buyer {
  id: number;
  phone: string;
  fullname: string;
  diachi: string;
  /** The push token of the device that signed in last. */
  device_identifier: string;
  /** The delivery partner's token, stored at sign-in. */
  partnerToken: string;
  /** The default way to pay: 1, 2 or 3, nothing until one was chosen. */
  paymentMethod?: number;
  /** The picture's path; empty for none. */
  photo: string;
  /** The day on which the buyer joined, as shown. */
  joined: string;
  about: Told;
  /** The account was deleted. */
  gone?: true;
}

/** What was handed in, by its field; documents by their paths. */
export type Dossier = Record<string, unknown>;

/** A shop (is_product 1) or a repair worker (is_product 0). Sellers and workers sign in as theirs; ids don't overlap. */
export interface Provider {
  id: number;
  is_product: 0 | 1;
  /** Of a repair worker: 0 a company, 1 a single person. */
  role: 0 | 1;
  phone: string;
  name: string;
  /** The picture's file name; empty for none. */
  files: string;
  address: string;
  lat: number;
  lng: number;
  /** The day on which the provider joined, as shown. */
  timejoin: string;
  device_identifier: string;
  /** 1 while the dossier is incomplete, 2 once it is. */
  status: 1 | 2;
  dossier?: Dossier;
  /** When it works. */
  week: WorkingTime[];
  about: Business;
  gone?: true;
}

export interface Shipper {
  id: number;
  phone: string;
  fullname: string;
  lat: number;
  lng: number;
  /** The picture's path; empty for none. */
  avatar: string;
  /** Whether the dossier is. */
  complete: boolean;
  dossier?: Dossier;
  /** Whether orders are offered. */
  online: boolean;
  /** Those that buyers have given. */
  stars: number[];
  device_identifier: string;
  about: Told;
  gone?: true;
}

/** Someone who brings orders or does repairs. Those who work alone are their own company. */
export interface Person {
  id: number;
  name: string;
  phone: string;
  /** The picture's path; empty for none. */
  avatar: string;
  device_identifier: string;
}

/** Someone who works for a repair company. */
export interface Staff extends Person {
  /** Of the providers. */
  company: number;
  address: string;
  lat: number;
  lng: number;
  dossier?: Dossier;
  about: Business;
  gone?: true;
}

/** The code that every phone number accepts, and the one number to which no code can be sent. */
export const CODE = '123456';
export const DEAD_NUMBER = '0900000000';

/** A picture with the initials of the last two words, by which people and shops are called. */
export const portrait = (name: string, who: 'person' | 'shop' | 'garage' = 'person'): string =>
  `/${who}-${name
    .split(' ')
    .slice(-2)
    .map(([initial]) => initial)
    .join('')}.svg`;

/** How they usually pay, by buyer: 1, 2 or 3. The last one has never chosen. */
const usualPayment: Record<number, number | undefined> = { 11: 1, 12: 3 };

/** What buyers and couriers tell of themselves. Each role has its own codes for the gender. */
const toldBy: Record<number, Partial<Told>> = {
  11: { email: 'lananh.nguyen@thu.test', gender: '2', birthday: '05/03/1990' },
  12: { email: 'null' },
  301: { email: 'hai.phan@thu.test', gender: '1', birthday: '21/11/1994' },
};

export const buyers = (): Buyer[] =>
  [
    { id: 11, phone: '0901234567', fullname: 'Nguyễn Thị Lan Anh', diachi: '18 Lê Lợi, Vĩnh Ninh, Huế' },
    { id: 12, phone: '0912345678', fullname: 'Trần Quốc Bảo', diachi: '45 Hùng Vương, Phú Nhuận, Huế' },
    { id: 13, phone: '0923456789', fullname: '', diachi: '' },
  ].map((buyer) => ({
    ...buyer,
    paymentMethod: usualPayment[buyer.id],
    device_identifier: '',
    partnerToken: '',
    photo: buyer.fullname && portrait(buyer.fullname),
    joined: '15/08/2023',
    about: { ...nothingTold(), ...toldBy[buyer.id] },
  }));

/** People who order now and then. Nobody signs in as one of them. */
export const regulars = (): Buyer[] =>
  `Lê Thanh Hà, Nguyễn Văn Sơn, Phạm Minh Châu, Võ Thị Kim Oanh, Trần Đình Phúc, Hồ Ngọc Diệp, Đặng Quốc Việt,
  Bùi Thị Mỹ Linh, Hoàng Anh Tuấn, Tôn Nữ Quỳnh Như, Ngô Đức Thịnh, Phan Thị Bích Thủy`
    .split(/,\s*/)
    .map((fullname, index) => ({
      id: 21 + index,
      phone: `09030000${21 + index}`,
      fullname,
      diachi: `${7 + index * 5} Trần Hưng Đạo, Đông Ba, Huế`,
      device_identifier: '',
      partnerToken: '',
      photo: portrait(fullname),
      joined: '02/01/2024',
      about: nothingTold(),
    }));

type Place = [name: string, address: string, lat: number, lng: number, timejoin: string];

const shops: Place[] = [
  ['Phụ tùng Minh Long', '112 Nguyễn Huệ, Phú Nhuận, Huế', 16.4601, 107.5952, '12/03/2021'],
  ['Phụ tùng ô tô Hương Giang', '27 Bà Triệu, Xuân Phú, Huế', 16.4688, 107.6051, '05/09/2020'],
  ['Xe máy Tấn Phát', '301 Điện Biên Phủ, Trường An, Huế', 16.4479, 107.5795, '20/01/2022'],
  ['Ắc quy & Lốp Trường Sơn', '9 An Dương Vương, An Cựu, Huế', 16.4523, 107.6018, '14/07/2019'],
  ['Vật tư tàu thuyền Thuận An', '88 Nguyễn Văn Tuyết, Thuận An, Huế', 16.5487, 107.6391, '30/11/2022'],
  ['Nội thất ô tô Phú Hội', '31 Bến Nghé, Phú Hội, Huế', 16.4672, 107.5961, '02/06/2024'],
  ['Phụ tùng xe tải Ngự Bình', '140 Ngự Bình, An Cựu, Huế', 16.4471, 107.5983, '18/06/2024'],
];

const workers: [...Place, kind: 0 | 1][] = [
  ['Gara Đại Phong', '240 Lý Thái Tổ, An Hòa, Huế', 16.4829, 107.5671, '08/04/2020', 0],
  ['Cứu hộ giao thông 24h Phú Bài', '15 Nguyễn Tất Thành, Phú Bài', 16.4012, 107.6873, '19/08/2021', 0],
  ['Thợ Hoàng Văn Đức', '63 Đặng Thái Thân, Thuận Thành, Huế', 16.4705, 107.5781, '02/02/2023', 1],
  ['Thợ Lê Minh Tuấn', '7 Kiệt 42 Nguyễn Công Trứ, Phú Hội, Huế', 16.4667, 107.5998, '11/06/2022', 1],
  ['Gara Hương Trà', '56 Cách Mạng Tháng Tám, Tứ Hạ, Hương Trà', 16.5327, 107.4689, '03/06/2024', 0],
  ['Rửa xe và chăm sóc xe Kim Long', '212 Kim Long, Huế', 16.4601, 107.5563, '20/06/2024', 0],
];

/** Who can't offer anything yet: a shop and a company. Two others could, and don't. */
const withoutDossier = [107, 206];

export const providers = (): Provider[] => [
  ...shops.map((place, index) => provider(101 + index, 1, 0, place)),
  ...workers.map(([name, address, lat, lng, timejoin, kind], index) =>
    provider(201 + index, 0, kind, [name, address, lat, lng, timejoin]),
  ),
];

function provider(id: number, is_product: 0 | 1, role: 0 | 1, place: Place): Provider {
  const [name, address, lat, lng, timejoin] = place;
  return {
    id,
    is_product,
    role,
    name,
    address,
    lat,
    lng,
    timejoin,
    phone: `0${is_product ? 931 : 941}000${String(id).slice(-3)}`,
    files:
      id === 105 || withoutDossier.includes(id)
        ? ''
        : portrait(name, role ? 'person' : is_product ? 'shop' : 'garage').slice(1),
    status: withoutDossier.includes(id) ? 1 : 2,
    device_identifier: `device-of-${id}`,
    week: usualWeek(id, is_product),
    about: {
      ...newBusiness(role || withoutDossier.includes(id) ? 1 : 2),
      ...(id === 101 && { email: 'minhlong@cuahang.test', company: 'Công ty TNHH Phụ tùng Minh Long' }),
      ...(id === 101 && { taxCode: '3301234567', representative: 'Nguyễn Minh Long', login: 'minhlong' }),
      ...(id === 201 && { email: 'daiphong@gara.test', company: 'Công ty TNHH Gara Đại Phong' }),
      ...(id === 201 && { taxCode: '3307654321' }),
    },
  };
}

/** Who works for the two companies. They sign in with numbers of their own. One hasn't told the birthday. */
export const staff = (): Staff[] =>
  [
    [211, 201, 'Trần Văn Lộc', '1988-04-17'],
    [212, 201, 'Nguyễn Hữu Nghĩa', '1995-10-02'],
    [213, 201, 'Lê Thị Hồng Nhung', ''],
    [221, 202, 'Phạm Công Danh', '1991-01-25'],
    [222, 202, 'Huỳnh Tấn Đạt', '1993-07-09'],
    [223, 202, 'Nguyễn Phước Bảo Khánh', '1998-12-30'],
  ].map(([id, company, name, birthday]) => ({
    id: Number(id),
    company: Number(company),
    name: String(name),
    phone: `0941000${id}`,
    avatar: portrait(String(name)),
    device_identifier: `device-of-${id}`,
    address: '',
    lat: 0,
    lng: 0,
    about: { ...newBusiness(), birthday: String(birthday) },
  }));

export const shippers = (): Shipper[] =>
  [
    { id: 301, phone: '0951000301', fullname: 'Phan Văn Hải', lat: 16.4655, lng: 107.5935 },
    { id: 302, phone: '0951000302', fullname: 'Đỗ Thị Thu Trang', lat: 16.4588, lng: 107.5862 },
  ].map((courier) => ({
    ...courier,
    avatar: portrait(courier.fullname),
    online: true,
    stars: [5, 5, 4, 5, 5],
    complete: true,
    device_identifier: '',
    about: { ...nothingTold(), ...toldBy[courier.id] },
  }));
