export interface PartCategory {
  id: number;
  name: string;
  imgicon: string;
}

export interface ServiceCategory {
  id: number;
  services_name: string;
  icon: string;
}

/** `type` 0 is about products, 1 about repairs, 2 about rescues. */
export interface Hashtag {
  id: number;
  name: string;
  type: 0 | 1 | 2;
}

export interface Brand {
  thuonghieu: string;
  origin: string;
}

/** What products and services share. */
export interface Offered {
  id: number;
  /** Buyers find only what is shown. What is deleted stays for the orders that name it. */
  state: 'shown' | 'hidden' | 'violating' | 'deleted';
  /** Who offers it: a shop or a repair worker. */
  nhacungcap_id: number;
  /** In đồng. */
  price: number;
  /** How many were sold before the first order that the market knows. */
  soldBefore: number;
  /** The part or service categories in which it stands. */
  categories: number[];
  /** Nodes of the vehicle tree, of any level. One of them in a vehicle is enough; none at all fits every vehicle. */
  fits: number[];
  /** By name. */
  hashtags: string[];
  is_new: 0 | 1;
}

/** The cells of a table written as text: a row on each line, "|" between the cells. */
export const rowsOf = (table: string): string[][] =>
  table
    .trim()
    .split('\n')
    .map((line) => line.split('|').map((cell) => cell.trim()));

/** Goods in an order in which no kind or provider stands together, always the same. */
export const mixed = <T extends { id: number }>(goods: T[]): T[] =>
  [...goods].sort((one, other) => ((one.id * 389) % 997) - ((other.id * 389) % 997));

const icon = (picture: string) => (picture ? `/icon/${picture}.svg` : '');

const parts: [id: number, name: string, picture: string][] = [
  [5001, 'Phanh', 'brake'],
  [5002, 'Ắc quy', 'battery'],
  [5003, 'Dầu nhớt', 'oil'],
  [5004, 'Bugi', 'spark'],
  [5005, 'Bộ lọc', 'filter'],
  [5006, 'Lốp xe', 'tyre'],
  [5007, 'Đèn, gương', 'lamp'],
  [5008, 'Dây curoa, xích', 'belt'],
  [5009, 'Giảm xóc, gầm', 'shock'],
  [5010, 'Làm mát', 'cooling'],
  [5011, 'Gạt mưa', 'wiper'],
  [5012, 'Điện tử', 'camera'],
  [5013, 'Nội thất', ''],
  [5014, 'Dụng cụ, an toàn', 'wrench'],
  [5015, 'Máy và thiết bị tàu', 'ship'],
];

const services: [id: number, name: string, picture: string][] = [
  [6001, 'Bảo dưỡng', 'wrench'],
  [6002, 'Thay dầu', 'oil'],
  [6003, 'Phanh', 'brake'],
  [6004, 'Điện, ắc quy', 'battery'],
  [6005, 'Lốp', 'tyre'],
  [6006, 'Điều hòa', 'cooling'],
  [6007, 'Động cơ', 'gear'],
  [6008, 'Rửa, chăm sóc xe', 'wash'],
  [6009, 'Đồng sơn', ''],
  [6010, 'Cứu hộ', 'tow'],
];

export const partCategories = (): PartCategory[] =>
  parts.map(([id, name, picture]) => ({ id, name, imgicon: icon(picture) }));

export const serviceCategories = (): ServiceCategory[] =>
  services.map(([id, services_name, picture]) => ({ id, services_name, icon: icon(picture) }));

/** The id of a category by its name; a misspelt name must not go unnoticed. */
export function categoryOf(kind: 'part' | 'service', name: string): number {
  const found = (kind === 'part' ? parts : services).find(([, known]) => known === name);
  if (!found) throw new Error(`No ${kind} category is called ${name}`);
  return found[0];
}

const tags: Record<Hashtag['type'], string> = {
  0: 'Má phanh, Ắc quy, Dầu nhớt, Bugi, Lọc gió, Lọc dầu, Lốp, Đèn, Gương, Dây curoa, Giảm xóc, Gạt mưa, Nước làm mát, Camera, Toyota Vios, Honda City, Kia Morning, Xe tay ga, Áo phao, Chính hãng',
  1: 'Tận nơi, Thay dầu, Bảo dưỡng, Thay má phanh, Thay ắc quy, Điều hòa, Vá lốp, Cân chỉnh, Rửa xe, Sơn, Xe máy, Máy thủy',
  2: 'Kéo xe, Kích bình, Thay lốp trên đường, Mở khóa xe, Tiếp nhiên liệu, Ngập nước',
};

export const hashtags = (): Hashtag[] =>
  ([0, 1, 2] as const).flatMap((type) =>
    tags[type].split(', ').map((name, at) => ({ id: 7001 + 100 * type + at, name, type })),
  );

/** How the south calls what the north has named. Who sells it wants to be found by both. */
const alsoCalled: Record<string, string[]> = {
  'Má phanh': ['Bố thắng'],
  'Ắc quy': ['Bình điện'],
  Lốp: ['Vỏ xe'],
  'Giảm xóc': ['Phuộc'],
  Gương: ['Kiếng'],
  'Thay dầu': ['Thay nhớt'],
};

/** The hashtags that a name speaks of. */
export const hashtagsIn = (name: string): string[] =>
  Object.values(tags)
    .flatMap((names) => names.split(', '))
    .filter((tag) => name.toLowerCase().includes(tag.toLowerCase()))
    .flatMap((tag) => [tag, ...(alsoCalled[tag] ?? [])]);

const origins: Record<string, string> = {
  Hayaki: 'Nhật Bản',
  Denryu: 'Nhật Bản',
  Daesong: 'Hàn Quốc',
  Sunvolt: 'Việt Nam',
  Airvina: 'Việt Nam',
  Lubrano: 'Anh',
  Nordlicht: 'Đức',
  Roadline: 'Thái Lan',
  Pakdee: 'Thái Lan',
  Haivan: 'Việt Nam',
};

export const brands = (): Brand[] => Object.entries(origins).map(([thuonghieu, origin]) => ({ thuonghieu, origin }));

export const originOf = (brand: string): string => origins[brand] ?? '';

/** Ids of the vehicle tree begin with those of the nodes above them. */
const isBelow = (id: number, above: number | undefined) => String(id).startsWith(String(above));

/** Which goods suit a vehicle, told by its nodes; whoever names only a manufacturer means all its models. No vehicle, no limits. */
export const fitsOneOf =
  (vehicle: number[]) =>
  ({ fits }: Offered): boolean =>
    !vehicle.length || !fits.length || fits.some((id) => vehicle.includes(id) || isBelow(id, vehicle.at(-1)));
