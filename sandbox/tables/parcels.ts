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

/** What a seeded product of a category comes in. */
export function parcelOf(category: string): Parcel {
  const [donvitinh, weight, chieudai, chieurong, chieucao] = usual[category] ?? ['cái', 1, 20, 20, 10];
  return { donvitinh, weight, chieudai, chieurong, chieucao };
}
