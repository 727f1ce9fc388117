/*
 * Builds the repairs and rescues on offer from two text tables. One table row becomes a service
 * for each worker it lists, with an id and a price of that worker's own, while texts and pictures
 * are looked up by category, line or vehicle. Corrections for single services are laid over the
 * result at the end. Lookups use the Vietnamese names as keys, so a name changed in a table must
 * change in the records too.
 */
import { categoryOf, hashtagsIn, mixed, type Offered, rowsOf } from './goods';
import { fitting } from './vehicles';

export interface Service extends Offered {
  name: string;
  image: string;
  /** 0 a repair, 1 a rescue. */
  is_cuuho: 0 | 1;
  /**
   * HTML made of the name and one text, that of the line if it has one and otherwise that of the
   * category.
   */
  mota: string;
  /** The days of the week on which it is done; 0 is Sunday. */
  workdays: number[];
  files: { id: number; files: string; is_video: 0 | 1 }[];
  /**
   * Empty unless `special` fills it, as it does for 3011, whose first variant costs the same
   * 180,000 as the service itself.
   */
  variants: { id: number; variant_name: string; variant_price?: number }[];
  /** When it is to be done again: the id of a rebook option. */
  reset_time: number;
  /**
   * In đồng: 15,000 for a repair, 0 for a rescue.
   */
  phivanchuyen: number;
}

/** After what time buyers are to order a service again. */
export const rebookOptions = [
  { id: 1, name: 'Không đặt lại' },
  { id: 2, name: 'Sau 1 tháng' },
  { id: 3, name: 'Sau 3 tháng' },
  { id: 4, name: 'Sau 6 tháng' },
  { id: 5, name: 'Sau 1 năm' },
];

/**
 * Values are ids of `rebookOptions`: an oil change has 3, after three months. Categories that are
 * not listed get 1, no rebooking.
 */
const again: Record<string, number> = { 'Rửa, chăm sóc xe': 2, 'Thay dầu': 3, 'Bảo dưỡng': 4, 'Điều hòa': 5 };

// A service's id is its line's id and the last digit of the repair worker's. Prices are in thousand đồng.
const repairs = `
3010 | Thay dầu động cơ và lọc dầu tận nơi | Thay dầu | 150 | oil | Ô tô | 201 203 204
3020 | Câu bình, thay ắc quy tận nơi | Điện, ắc quy | 100 | battery | Ô tô | 201 203 204
3030 | Bảo dưỡng định kỳ 10.000 km | Bảo dưỡng | 650 | tools | Ô tô | 201 203
3040 | Thay má phanh và vệ sinh cụm phanh | Phanh | 250 | pads | Ô tô | 201 203 204
3050 | Nạp ga điều hòa, kiểm tra rò rỉ | Điều hòa | 450 | airConditioning | Ô tô | 201 204
3060 | Vá lốp không săm tận nơi | Lốp | 80 | tyre | Ô tô | 203 204
3070 | Rửa xe, hút bụi nội thất tận nơi | Rửa, chăm sóc xe | 150 | foam | Ô tô | 203 204
3080 | Đọc lỗi bằng máy chẩn đoán | Điện, ắc quy | 200 | diagnosis | Ô tô, Xe tải | 201 203
3090 | Thay bugi và vệ sinh bướm ga | Động cơ | 280 | spark | Ô tô | 201 203 204
3100 | Cân chỉnh thước lái 3D và cân bằng động 4 bánh | Lốp | 450 | steering | Ô tô | 201
3110 | Vệ sinh dàn lạnh nội soi | Điều hòa | 550 | airConditioning | Ô tô | 201 203
3120 | Bảo dưỡng lớn 40.000 km: thay dầu máy, dầu phanh, nước làm mát, bugi và toàn bộ lọc | Bảo dưỡng | 1850 | tools | Ô tô | 201
3130 | Đảo lốp, kiểm tra áp suất tận nơi | Lốp | 120 | inflator | Ô tô | 203 204
3140 | Thay dây curoa tổng | Động cơ | 350 | belt | Ô tô | 201 203
3150 | Phục hồi đèn pha ố vàng | Rửa, chăm sóc xe | 400 | headlight | Ô tô | 201 204
3160 | Láng đĩa phanh | Phanh | 300 | disc | Ô tô | 201
3170 | Sơn dặm vết xước cản trước | Đồng sơn | 700 | paint | Ô tô | 201
3180 | Gò nắn vết móp không cần sơn lại | Đồng sơn | 600 | tools | Ô tô | 201 204
3190 | Thay giảm xóc và rô tuyn | Bảo dưỡng | 500 | shock | Ô tô | 201 203
3210 | Thay dầu xe máy tận nơi | Thay dầu | 40 | oil | Xe máy | 203 204
3220 | Bảo dưỡng xe tay ga toàn diện | Bảo dưỡng | 250 | tools | Xe máy | 203 204
3230 | Thay nhông sên dĩa | Động cơ | 80 | chain | Xe máy | 204
3240 | Vá săm, thay lốp xe máy tận nơi | Lốp | 50 | tyre | Xe máy | 203 204
3310 | Bảo dưỡng xe tải nhẹ dưới 3,5 tấn | Bảo dưỡng | 1200 | tools | Xe tải | 201
3320 | Căn chỉnh phanh hơi | Phanh | 600 | shoes | Xe tải, Xe khách, Rơ moóc | 201
3410 | Bảo dưỡng máy thủy tại bến | Bảo dưỡng | 900 | tools | Tàu thuyền | 203
3420 | Kiểm tra hệ thống điện trên tàu | Điện, ắc quy | 500 | diagnosis | Tàu thuyền | 203
`;

/**
 * Same columns as `repairs`. What makes a row a rescue is the flag passed along with this table,
 * not its category. Line ids must end in 0 and differ from those above, since the worker's digit
 * is added to them.
 */
const rescues = `
4010 | Kích bình tận nơi, có mặt trong 30 phút | Cứu hộ | 200 | cables | Ô tô | 201 202 203 204
4020 | Kéo xe về gara trong bán kính 10 km | Cứu hộ | 600 | tow | Ô tô | 201 202
4030 | Thay lốp trên đường | Cứu hộ | 180 | tyre | Ô tô | 202 203 204
4040 | Mở khóa xe khi quên chìa | Cứu hộ | 300 | key | Ô tô | 202 203
4050 | Tiếp nhiên liệu tận nơi | Cứu hộ | 150 | fuel | Ô tô, Xe máy | 202 204
4060 | Cứu hộ xe ngập nước | Cứu hộ | 1200 | flooded | Ô tô | 201 202
4070 | Kéo xe đường dài liên tỉnh | Cứu hộ | 2500 | flatbed | Ô tô | 202
4080 | Cẩu xe lật, xe sa lầy | Cứu hộ | 1800 | tow | Ô tô, Xe tải | 202
4090 | Cứu hộ xe điện hết pin | Cứu hộ | 700 | charging | Ô tô | 202
4100 | Đưa xe hỏng ra khỏi hầm gửi xe | Cứu hộ | 900 | flatbed | Ô tô | 201 202
4210 | Chở xe máy hỏng về tiệm | Cứu hộ | 150 | motorbike | Xe máy | 202 204
4310 | Kéo xe tải dưới 8 tấn | Cứu hộ | 2200 | tow | Xe tải | 202
4410 | Lai dắt tàu hỏng máy vào bờ | Cứu hộ | 3500 | ship | Tàu thuyền | 202
`;

/**
 * Factor on the table's price by worker id; a worker who is not listed here charges the price as
 * it stands.
 */
const charges: Record<string, number> = { 201: 1.2, 202: 1.1, 203: 1, 204: 0.9 };

/**
 * Needs an entry for each category in the tables, except where `particular` covers the line;
 * otherwise the description would read "undefined".
 */
const about: Record<string, string> = {
  'Bảo dưỡng': 'Kiểm tra theo danh mục của hãng và báo giá phụ tùng trước khi thay.',
  'Thay dầu': 'Giá là tiền công. Dầu và lọc tính theo loại khách chọn, dầu cũ được thu gom.',
  Phanh: 'Đo độ dày má và đĩa, thử phanh cùng khách sau khi làm.',
  'Điện, ắc quy': 'Đo điện áp, dòng sạc và tìm chỗ rò điện trước khi thay.',
  Lốp: 'Có sẵn dụng cụ cho lốp 13 đến 18 inch.',
  'Điều hòa': 'Hút chân không, thử kín rồi mới nạp đủ ga theo định mức.',
  'Động cơ': 'Bảo hành tiền công 3 tháng.',
  'Rửa, chăm sóc xe': 'Dùng dung dịch trung tính, không hại sơn và da.',
  'Đồng sơn': 'Pha màu theo mã sơn của xe, giao xe trong ngày với vết nhỏ.',
  'Cứu hộ': 'Trực cả ngày lễ. Giá không đổi vào ban đêm, báo trước nếu phát sinh cầu đường.',
};

/** What is said of a service that is unlike the others of its category, by its line. */
const particular: Record<string, string> = {
  3110: 'Soi camera trước và sau khi rửa, không phải tháo táp lô.',
  3150: 'Đánh bóng rồi phủ lớp chống tia cực tím, giữ trong khoảng một năm.',
  3180: 'Nắn từ phía trong, giữ nguyên lớp sơn của xe.',
  4410: 'Trực cả ngày lễ. Báo giá theo quãng đường trước khi ra khơi.',
};

/** What stands behind a service in its picture. */
const drawnFor: Record<string, string> = {
  'Ô tô': 'car',
  'Xe máy': 'motorbike',
  'Xe tải': 'truck',
  'Tàu thuyền': 'ship',
};

const FILMED = 3011;

/** Where a service differs from what its line gives. */
const special: Record<number, Partial<Service>> = {
  3011: {
    variants: [
      { id: 30111, variant_name: 'Xe 5 chỗ', variant_price: 180_000 },
      { id: 30112, variant_name: 'Xe 7 chỗ', variant_price: 220_000 },
    ],
  },
  3161: { workdays: [] },
  3171: { state: 'hidden' },
  3181: { state: 'violating' },
};

/**
 * Picked by id % 11, so workers on the same line show different numbers: 3011 leaves 8 and gets
 * 305.
 */
const uses = [412, 1280, 96, 233, 57, 1734, 18, 640, 305, 21, 870];

function servicesOf(table: string, is_cuuho: 0 | 1): Service[] {
  // The names follow the column order of the tables. Workers are split at single spaces, so a
  // double space would produce a service with worker id 0.
  return rowsOf(table).flatMap(([line = '', name = '', category = '', price, picture, vehicles = '', workers = '']) =>
    workers.split(' ').map((worker): Service => {
      const id = Number(line) + (Number(worker) % 10);
      // Only the first vehicle counts, so a row for trucks, coaches and trailers shows a truck.
      // That first name must be a key of `drawnFor`, or the path ends in "undefined".
      const drawn = `/${picture}-${drawnFor[vehicles.split(',')[0] ?? '']}`;
      return {
        id,
        name,
        is_cuuho,
        nhacungcap_id: Number(worker),
        categories: [categoryOf('service', category)],
        image: `${drawn}.svg`,
        state: 'shown',
        workdays: [0, 1, 2, 3, 4, 5, 6],
        price: Math.round((Number(price) * (charges[worker] ?? 1)) / 10) * 10_000,
        soldBefore: uses[id % uses.length] ?? 0,
        fits: fitting(vehicles),
        // Nobody can offer a service without a keyword.
        hashtags: hashtagsIn(name).length ? hashtagsIn(name) : category.split(', '),
        is_new: id % 13 === 0 ? 1 : 0,
        mota: `<p>${name}.</p><p>${particular[line] ?? about[category]}</p>`,
        files: [
          { id: 10 * id + 1, files: `${drawn}.svg`, is_video: 0 },
          { id: 10 * id + 2, files: `${drawn}-near.svg`, is_video: 0 },
          ...(id === FILMED ? [{ id: 10 * id + 3, files: `${drawn}.mp4`, is_video: 1 as const }] : []),
        ],
        variants: [],
        reset_time: again[category] ?? 1,
        phivanchuyen: is_cuuho ? 0 : 15_000,
        ...special[id],
      };
    }),
  );
}

/**
 * Builds new service objects on each call, so a caller that needs the same objects again must keep
 * the list.
 */
export const services = (): Service[] => mixed([...servicesOf(repairs, 0), ...servicesOf(rescues, 1)]);
