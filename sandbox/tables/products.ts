import { advertised } from './campaigns';
import { categoryOf, hashtagsIn, mixed, type Offered, originOf, rowsOf } from './goods';
import { type Parcel, parcelOf } from './parcels';
import { dearer, general, madeFor } from './productLines';
import { type Service, services } from './services';
import { fitting } from './vehicles';

export interface ProductVariant {
  id: number;
  product_code: string;
  price: number;
  soluong: number;
}

/** A repair service sold with a product. Its id is the service's own. */
export interface AddOnService {
  id: number;
  services_name: string;
  price: number;
  ncc_id: number;
}

export interface Product extends Offered, Parcel {
  title: string;
  imageCourse: string;
  /** In percent. */
  discount: number;
  /** 0 on sale, 1 sold out, 2 taken out of sale by its shop, 3 to order. */
  role: 0 | 1 | 2 | 3;
  amount: number;
  thuonghieu: string;
  origin: string;
  color: string;
  description: string;
  Files: { id: number; file_name: string; is_video: 0 | 1 }[];
  Capacity: ProductVariant[];
  /** What its shop would ask for it in a campaign of the market. Buyers pay `price`. */
  priceHotdeal?: number;
  services_other: AddOnService[];
}

export type Good = Product | Service;

const about: Record<string, string> = {
  Phanh: 'Bám tốt từ lúc còn nguội, ít bụi, không kêu.',
  'Ắc quy': 'Kín khí, không cần châm nước. Nhận lại bình cũ, trừ vào tiền hàng.',
  'Dầu nhớt': 'Giữ độ nhớt ở nhiệt độ cao, ít bay hơi, ít cặn.',
  Bugi: 'Đánh lửa đều, dùng được đến 100.000 km.',
  'Bộ lọc': 'Giấy lọc nhiều lớp, lắp vừa hộp lọc theo xe.',
  'Lốp xe': 'Sản xuất trong năm nay, êm và bám đường khi mưa.',
  'Đèn, gương': 'Lắp vừa giắc theo xe, không cần đấu thêm dây.',
  'Dây curoa, xích': 'Cao su và thép chịu nhiệt, chạy êm.',
  'Giảm xóc, gầm': 'Đúng kích thước theo xe, thay theo cặp để xe cân bằng.',
  'Làm mát': 'Giữ nhiệt độ máy ổn định, chống cặn.',
  'Gạt mưa': 'Gạt sạch không để lại vệt, không hại kính.',
  'Điện tử': 'Kèm dây và hướng dẫn lắp bằng tiếng Việt.',
  'Nội thất': 'Hoàn thiện kỹ, dễ lau chùi.',
  'Dụng cụ, an toàn': 'Nhỏ gọn, để vừa trong cốp.',
  'Máy và thiết bị tàu': 'Chịu nước mặn.',
};

/** What is said of a good that is unlike the others of its category, by its picture. */
const particular: Record<string, string> = {
  canister: 'Giấy lọc nhiều lớp, gioăng kín, không rỉ dầu.',
  mount: 'Cao su chịu dầu, giảm rung khi xe nổ máy tại chỗ.',
  rope: 'Sợi bện chịu nước mặn, ít giãn.',
  anode: 'Mòn thay cho vỏ tàu và chân vịt. Nên thay khi còn một nửa.',
  tyreSensors: 'Vặn vào van có sẵn, màn hình chạy pin mặt trời.',
  disc: 'Thép đúc đã cân bằng, thay theo cặp.',
  steering: 'Da mềm, khâu tay ôm sát vô lăng, không trơn khi tay ra mồ hôi.',
  chain: 'Thép tôi cứng, kèm nhông trước, dĩa sau và sên.',
  washer: 'Pha với nước theo tỉ lệ ghi trên chai, không hại sơn và cao su.',
  jack: 'Nâng được xe con và SUV cỡ nhỏ, có khóa an toàn.',
  extinguisher: 'Bột khô, dập được lửa xăng và lửa điện.',
  firstAid: 'Đủ băng gạc, kéo, găng tay và thuốc sát trùng.',
  lifeVest: 'Phao nổi đủ cho người lớn, có dải phản quang và còi.',
  worklights: 'Chống nước, kèm dây và công tắc.',
  markers: 'Chống nước, dùng điện 24V.',
  navigationLights: 'Chịu nước mặn, dùng điện 12V.',
};

const aboutOf = (category: string, picture: string, vehicles: string, title: string): string | undefined => {
  if (title.includes('theo số khung'))
    return 'Ghi số khung vào phần ghi chú khi đặt hàng, cửa hàng chọn đúng mã cho xe.';
  if (picture === 'oil' && category === 'Phanh') return 'Điểm sôi cao, hợp cả xe có ABS. Nên thay sau mỗi hai năm.';
  if (picture === 'spark' && vehicles === 'Xe máy') return 'Đánh lửa đều, nên thay sau mỗi 10.000 km.';
  return particular[picture] ?? about[category];
};

/** What is used up has no guarantee. */
const usedUp = ['oil', 'coolant', 'washer', 'towels', 'firstAid', 'anode', 'airFilter', 'cabinFilter', 'canister'];

/** Repair services that go with parts of a category. */
const addOns: Record<string, number[]> = {
  Phanh: [3043, 3161],
  'Ắc quy': [3021, 3083],
  'Dầu nhớt': [3013, 3031],
  Bugi: [3093],
};

const variant = (id: number, product_code: string, price: number, soluong: number): ProductVariant => ({
  id,
  product_code,
  price: price * 1000,
  soluong,
});

/** Where a product differs from what its line gives. */
const special: Record<number, Partial<Product>> = {
  1011: {
    nhacungcap_id: 101,
    soldBefore: 1342,
    discount: 5,
    Capacity: [variant(1, 'Bộ trước', 300, 24), variant(2, 'Bộ sau', 280, 9), variant(3, 'Cả 4 bánh', 560, 5)],
  },
  2021: { Capacity: [variant(4, 'Can 4L', 690, 40), variant(5, 'Chai 1L', 185, 12)] },
  // The first variant is sold out.
  2061: { Capacity: [variant(6, '6000K trắng', 650, 0), variant(7, '4300K vàng', 680, 8)] },
  // All are.
  1121: { amount: 0, Capacity: [variant(8, 'Đen', 890, 0), variant(9, 'Be', 890, 0), variant(10, 'Nâu', 920, 0)] },
  2521: { Capacity: [variant(11, 'Cỡ M', 285, 30), variant(12, 'Cỡ L', 285, 0), variant(13, 'Cỡ XL', 310, 14)] },
  2686: {
    Capacity: [
      ...[variant(15, '175/65R14', 1150, 16), variant(16, '195/65R15', 1290, 20), variant(17, '205/55R16', 1480, 12)],
      ...[variant(18, '225/65R17', 2150, 8), variant(19, '235/60R18', 2690, 8)],
    ],
  },
  2973: { Capacity: [variant(20, '40 cm', 95, 30), variant(21, '55 cm', 115, 24), variant(22, '65 cm', 135, 18)] },
  // Proves that the app shows no more of a description than is safe.
  2041: {
    description: `<h3>Camera hành trình 2K</h3><p>Ghi hình <em>trước và sau</em>, xem lại trên điện thoại.</p>
      <script>document.title = 'script ran'</script><img src="/upload/dashcam-Denryu.svg" onerror="document.title = 'script ran'">
      <p><a href="javascript:document.title = 'script ran'">Xem hướng dẫn lắp đặt</a></p>`,
  },
  2191: { description: '' },
  2081: { Files: [] },
  // Just put up: nobody has bought or rated them.
  2181: { soldBefore: 0, is_new: 1 },
  1061: { soldBefore: 0, is_new: 1 },
  // Sold out, and to order.
  1031: { role: 1, amount: 0 },
  2211: { role: 1, amount: 0 },
  2111: { role: 3, amount: 0 },
  // Their shop has hidden them, or the market has.
  1322: { state: 'hidden' },
  2221: { state: 'hidden' },
  2231: { state: 'violating' },
};

const filmed = [1011, 2011, 2041, 2101, 2521];

const sold = [320, 2104, 870, 96, 1410, 27, 58, 733, 12_650, 215, 6];
const discounts = [0, 0, 10, 0, 15, 0, 0, 20, 0, 5, 0, 0, 30];

/** Which shop sells it: batteries and tyres, goods for ships and for motorbikes each have their own. */
function shopOf(id: number, category: string, vehicles: string): number {
  if (vehicles === 'Tàu thuyền') return 105;
  if (category === 'Ắc quy' || category === 'Lốp xe') return 104;
  if (vehicles === 'Xe máy' || (id > 1200 && id < 1300)) return 103;
  return id % 3 === 0 ? 102 : 101;
}

const everyService = services();

export const goesWithParts = ({ id }: Service): boolean => Object.values(addOns).flat().includes(id);

export const asAddOn = ({ id, name, price, nhacungcap_id }: Service): AddOnService => ({
  id,
  services_name: name,
  price,
  ncc_id: nhacungcap_id,
});

/** Repairs are offered along with parts for cars. */
const addOnsFor = (category: string, fits: number[]): AddOnService[] =>
  everyService
    .filter(({ id }) => addOns[category]?.includes(id) && fits.some((node) => /^1/.test(String(node))))
    .map(asAddOn);

/** A product of a line, for these of the vehicles that the line names. */
function product(cells: string[], id: number, title: string, dearness: number, vehicles: string): Product {
  const [, , category = '', thuonghieu = '', thousands, picture = ''] = cells;
  const price = Number(thousands) * dearness;
  const step = price > 100 ? 5 : 1;
  const discount = discounts[id % discounts.length] ?? 0;
  const origin = originOf(thuonghieu);
  const fits = fitting(vehicles);
  const drawn = `/${picture}-${thuonghieu}`;
  // A copy: what happens to a product in one market must not last into the next.
  const own = structuredClone(special[id]);
  return {
    id,
    title,
    discount,
    thuonghieu,
    origin,
    fits,
    role: 0,
    color: '',
    Capacity: [],
    state: 'shown',
    price: Math.round(price / step) * step * 1000,
    nhacungcap_id: shopOf(id, category, vehicles),
    categories: [categoryOf('part', category)],
    hashtags: hashtagsIn(title),
    services_other: addOnsFor(category, fits),
    imageCourse: `${drawn}.svg`,
    ...parcelOf(category, id),
    Files: [
      ...[`${drawn}.svg`, `${drawn}-near.svg`, `${drawn}-box.svg`],
      ...(filmed.includes(id) ? [`${drawn}.mp4`] : []),
    ].map((file_name, at) => ({ id: 10 * id + at, file_name, is_video: file_name.endsWith('.mp4') ? 1 : 0 })),
    description: `<p><strong>${title}</strong></p><p>${aboutOf(category, picture, vehicles, title)}</p>
      <ul><li>Thương hiệu: ${thuonghieu} (${origin})</li>${usedUp.includes(picture) ? '' : '<li>Bảo hành 6 tháng</li>'}<li>Đổi trả trong 7 ngày</li></ul>`,
    amount: inStock({ Capacity: own?.Capacity ?? [], amount: 5 + (id % 60) }),
    soldBefore: sold[id % sold.length] ?? 0,
    is_new: id % 9 === 0 ? 1 : 0,
    ...own,
  };
}

/** Its variants' stock is the product's. */
export const inStock = ({ Capacity, amount }: Pick<Product, 'Capacity' | 'amount'>): number =>
  Capacity.length ? Capacity.reduce((sum, { soluong }) => sum + soluong, 0) : amount;

export function products(): Product[] {
  const tailored = rowsOf(madeFor).flatMap((cells) =>
    (cells[6] ?? '').split(', ').map((vehicle, at) => {
      const [, model = vehicle, first, last] = /^(.+) (\d{4})-(\d*)$/.exec(vehicle) ?? [];
      const years = first ? (last ? ` ${first}–${last}` : ` từ ${first}`) : '';
      const title = `${cells[1]} ${model}${years}`;
      const made = product(cells, Number(cells[0]) + at + 1, title, dearer[model] ?? 1, vehicle);
      return { ...made, hashtags: [...made.hashtags, 'Chính hãng'] };
    }),
  );
  const others = rowsOf(general).map((cells) => product(cells, Number(cells[0]), cells[1] ?? '', 1, cells[6] ?? ''));
  // People order and look at more of what was always advertised.
  const inFront = new Set(advertised.flatMap(([, items]) => items));
  return mixed([...tailored, ...others]).sort(
    (one, other) => Number(inFront.has(other.id)) - Number(inFront.has(one.id)),
  );
}
