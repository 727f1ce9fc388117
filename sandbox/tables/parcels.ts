/** How a product is counted and packed. */
export interface Parcel {
  donvitinh: string;
  /** In kg. */
  weight: number;
  /** Length, width and height in cm. */
  chieudai: number;
  chieurong: number;
  chieucao: number;
}

const usual: Record<string, [unit: string, weight: number, long: number, wide: number, high: number]> = {
  Phanh: ['bộ', 1.8, 24, 16, 9],
  'Ắc quy': ['bình', 12.5, 24, 18, 23],
  'Dầu nhớt': ['can', 3.9, 22, 12, 30],
  Bugi: ['cái', 0.1, 10, 3, 3],
  'Bộ lọc': ['cái', 0.35, 28, 20, 6],
  'Lốp xe': ['cái', 8.5, 62, 62, 19],
  'Đèn, gương': ['cái', 1.2, 40, 28, 22],
  'Dây curoa, xích': ['sợi', 0.4, 24, 18, 4],
  'Giảm xóc, gầm': ['cái', 4.2, 60, 18, 18],
  'Làm mát': ['cái', 4, 70, 45, 12],
  'Gạt mưa': ['bộ', 0.5, 65, 8, 5],
  'Điện tử': ['bộ', 0.8, 20, 15, 10],
  'Nội thất': ['bộ', 1.5, 45, 35, 12],
  'Dụng cụ, an toàn': ['cái', 1.1, 30, 20, 12],
  'Máy và thiết bị tàu': ['cái', 5.5, 40, 40, 25],
};

/** What is packed unlike the others of its category, by the first three digits of its id. */
const particular: typeof usual = {
  108: ['bộ', 10.4, 30, 30, 9],
  114: ['cái', 0.4, 32, 6, 5],
  116: ['cái', 1.3, 16, 13, 11],
  122: ['bộ', 1.6, 24, 24, 6],
  205: ['can', 4.3, 22, 12, 30],
  206: ['cặp', 0.4, 18, 12, 7],
  208: ['cái', 0.15, 12, 9, 6],
  209: ['chai', 0.6, 7, 7, 18],
  210: ['bộ', 34, 62, 62, 76],
  211: ['bình', 17.5, 24, 18, 19],
  212: ['cái', 0.5, 40, 12, 6],
  217: ['chai', 1.1, 9, 9, 27],
  219: ['gói', 0.3, 22, 16, 6],
  220: ['chai', 0.9, 9, 7, 25],
  221: ['cái', 8.6, 48, 23, 16],
  222: ['bộ', 6.5, 60, 45, 30],
  226: ['cái', 0.5, 25, 8, 6],
  231: ['chai', 0.8, 9, 7, 24],
  232: ['bình', 1.9, 12, 7, 11],
  233: ['cái', 2.4, 52, 52, 9],
  234: ['cặp', 0.7, 18, 12, 9],
  241: ['cái', 29, 78, 78, 21],
  242: ['bình', 24, 41, 18, 24],
  243: ['thùng', 16.5, 29, 29, 37],
  244: ['cái', 0.1, 13, 6, 4],
  253: ['cuộn', 8, 40, 40, 25],
  254: ['cái', 0.7, 14, 11, 12],
  255: ['bộ', 0.4, 16, 12, 8],
  256: ['cái', 2.1, 25, 12, 5],
};

/** What a product of a category comes in; a seeded one is known by its id. */
export function parcelOf(category: string, id = 0): Parcel {
  const [donvitinh, weight, chieudai, chieurong, chieucao] = particular[Math.trunc(id / 10)] ??
    usual[category] ?? ['cái', 1, 20, 20, 10];
  return { donvitinh, weight, chieudai, chieurong, chieucao };
}
