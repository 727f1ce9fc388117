/*
 * Holds the two products that have a full page, as constants built once on loading. Each starts
 * from the short form in the shared oils and adds what only the detail page needs, such as
 * gallery, description and reviews. Product pages read these objects directly, and the reviews
 * page takes its list from the first.
 */
import type { ReviewItem } from '~/marketplace/reviews/reviews';
import { pictures } from '../pictures';
import { type DemoProduct, oils, shops } from '../products';

/** A product with all that its own page tells. */
export interface ShownProduct extends DemoProduct {
  /** What it cost before. */
  before: string;
  /**
   * Text and not a number, as it is printed as it stands: '50' for one product, '1K' for the
   * other.
   */
  sold: string;
  /**
   * Just the two fields that the shop row needs. ProductScreen also prints the name as the seller
   * and as the brand.
   */
  shop: { name: string; logo: string };
  origin: string;
  /**
   * The first picture appears again above the description, so the order matters and an empty list
   * would leave that spot without a source.
   */
  gallery: string[];
  /**
   * Each entry becomes a paragraph and is its own key, so no two entries of a product should be
   * equal.
   */
  description: string[];
  /**
   * Their ids are the keys in the lists of reviews and have to differ within a product; here they
   * run from 1 to 4 across both.
   */
  reviews: ReviewItem[];
}

/** Both pictures of a product, twice. */
const photos = (gallery: string[]) => [...gallery, ...gallery].map((image) => ({ image }));

/**
 * Named apart because each gallery is used twice: as the product's own and as the photos of a
 * review. There two pictures become four, in the order 1, 2, 1, 2, which fills a row of four. Both
 * galleries must stand above the products, which read them while the module loads.
 */
const syntheticGallery = [pictures['product-detail-1'], pictures['product-detail-2']];
const semiSyntheticGallery = [pictures['product-detail-2-1'], pictures['product-detail-2-2']];

/**
 * The spread comes first, so a field written below it would win over one of the same name in oils.
 * The price isn't repeated here and follows the shared oil.
 */
export const synthetic: ShownProduct = {
  ...oils.synthetic,
  before: '900.000 đ',
  sold: '50',
  shop: shops.first,
  origin: 'Anh',
  gallery: syntheticGallery,
  description: [
    'Lubrano Syntra 5W-30 là dầu nhớt tổng hợp toàn phần dành cho ô tô con, xe gia đình và SUV chạy xăng.',
    'Độ nhớt 5W-30 giúp máy khởi động nhẹ khi nguội và giữ màng dầu ổn định khi chạy đường dài.',
    'Đạt tiêu chuẩn API SP, hạn chế cặn ở pít-tông và giảm mài mòn xích cam.',
    'Phù hợp với xe đi trong phố hay phải dừng chờ, xe tăng áp và xe hybrid.',
    'Nên thay dầu sau mỗi 7.000 – 10.000 km hoặc 6 tháng, cùng lúc với lọc dầu.',
    'Can 4 lít còn nguyên tem, hạn sử dụng 5 năm kể từ ngày sản xuất.',
  ],
  reviews: [
    {
      id: 1,
      fullname: 'Nguyễn Hoàng Long',
      time: '10/01/2022',
      star: 4,
      content: 'Máy êm hơn hẳn so với loại dầu cũ, giao hàng đúng hẹn.',
    },
    {
      id: 2,
      fullname: 'Phạm Thu Hà',
      time: '10/01/2022',
      star: 5,
      content: 'Can còn nguyên tem, shop tư vấn đúng loại cho xe của mình. Sẽ mua lại.',
      img: photos(syntheticGallery),
    },
  ],
};

/**
 * Built like the one above, but its description mixes a heading and dashed points among the
 * paragraphs. They are plain strings, each drawn as a paragraph of its own, so the dashes are part
 * of the text.
 */
export const semiSynthetic: ShownProduct = {
  ...oils.semiSynthetic,
  before: '950.000 đ',
  sold: '1K',
  shop: shops.second,
  origin: 'Mỹ',
  gallery: semiSyntheticGallery,
  description: [
    'Dầu nhớt ô tô bán tổng hợp Vantaro Duo 5W-30, 10W-40 4L',
    'Thương hiệu: Vantaro',
    'Xuất xứ: Mỹ',
    'ĐẶC TÍNH - LỢI ÍCH:',
    '- Bảo vệ động cơ ngay từ lúc khởi động.',
    '- Giữ độ nhớt ổn định khi trời nóng và đường đông.',
    '- Làm sạch cặn bẩn bám trong máy.',
    '- Giảm hao dầu ở xe đã chạy nhiều năm.',
    '- Giúp máy chạy êm và tiết kiệm nhiên liệu.',
    'Dùng được cho cả động cơ xăng và động cơ dầu của ô tô con, xe bán tải.',
    'Hai độ nhớt cho hai nhu cầu: 5W-30 cho xe mới, 10W-40 cho xe đã đi trên 100.000 km.',
    'Nên thay dầu sau mỗi 5.000 km hoặc 4 tháng.',
    'Vantaro là nhà sản xuất dầu nhớt cho ô tô, xe máy và xe tải.',
    'Sản phẩm được pha chế và kiểm tra theo từng lô trước khi xuất xưởng.',
    'Mỗi can đều có mã để kiểm tra hàng chính hãng.',
  ],
  reviews: [
    {
      id: 3,
      fullname: 'Đặng Quốc Việt',
      time: '15/01/2022',
      star: 5,
      content: 'Xe chạy 120.000 km, thay dầu này thấy bớt ồn hẳn.',
    },
    {
      id: 4,
      fullname: 'Võ Thanh Tâm',
      time: '13/01/2022',
      star: 5,
      content: 'Đóng gói cẩn thận, giá tốt hơn ngoài tiệm.',
      img: photos(semiSyntheticGallery),
    },
  ],
};
