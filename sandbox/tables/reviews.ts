/*
 * Makes up what buyers say about products and about repairs. Names, stars, sentences and pictures
 * are picked from fixed lists by remainders of ids, not at random, so the length and order of a
 * list decide who says what. `reviews` spreads its entries over the days before the clock's now,
 * while `orderReviews` takes its dates from the orders. Both put the newest first, and neither
 * sorts by the display text that `timeOf` writes.
 */
import { format, parseISO, setHours, subDays } from 'date-fns';
import type { Clock } from '../clock';
import { type Order, sinceOf } from './orders';
import { portrait } from './people';
import type { Product } from './products';

export interface Review {
  id: number;
  /** The product. */
  service_id: number;
  fullname: string;
  photo_url: string;
  /**
   * Display text from `timeOf`. It begins with the day, so it does not sort by time.
   */
  time: string;
  star: number;
  content: string;
  img: { image: string }[];
  /** What the reviewer bought. */
  Category: { product_code?: string; services_name?: string }[];
}

/** What a buyer says about a shop, or about a repair: then its company reads it, and whoever did it. */
export interface OrderReview extends Pick<Review, 'id' | 'time' | 'star' | 'content' | 'img'> {
  order: number;
}

/** When something was said, as people read it. */
export const timeOf = (date: Date): string => format(date, 'dd/MM/yyyy HH:mm');

const people =
  'Nguyễn Văn Hùng, Trần Thị Mai, Lê Quang Huy, Phạm Thu Hà, Hoàng Anh Dũng, Võ Thị Ngọc Bích, Đặng Minh Khôi, Bùi Đức Thắng, Hồ Thị Thanh Tâm, Ngô Gia Bảo, Phan Nhật Nam'.split(
    ', ',
  );

const deliveries = [
  'Giao đúng hẹn.',
  'Shop gọi xác nhận trước khi gửi nên rất yên tâm.',
  'Đóng gói cẩn thận.',
  'Đặt buổi tối, sáng hôm sau đã có hàng.',
  'Hộp hơi móp nhưng hàng bên trong nguyên vẹn.',
  '',
];

type Verdict = [star: number, text: string];

const verdicts: Verdict[] = [
  [4, 'Chất lượng tốt so với giá.'],
  [5, 'Mua lần thứ hai rồi, vẫn ổn như lần đầu.'],
  [3, 'Dùng được, nhưng giấy hướng dẫn hơi sơ sài, phải nhắn hỏi shop mấy lần mới rõ.'],
  [5, 'Dùng hơn một tháng chưa thấy vấn đề gì. Sẽ giới thiệu cho anh em.'],
  [4, 'Hàng đúng mô tả.'],
  [5, 'Đúng thứ mình cần, lần sau mua tiếp.'],
];
const fitted: Verdict = [5, 'Lắp vừa khít, không phải chỉnh gì thêm.'];
const served: Verdict = [5, 'Thợ tới nhà lắp nhanh gọn, giải thích rõ từng bước và dọn sạch trước khi về.'];

/** What is made for some models and not for a whole kind of vehicle. */
const isMadeFor = ({ fits }: Product) => fits.length > 0 && fits.every((node) => node > 9999);

/** How many reviews a product has: one has several pages of them, one exactly two, what nobody has bought none. */
const countOf = ({ id, soldBefore }: Product) => ({ 1011: 25, 2021: 2 })[id] ?? (soldBefore && 1 + ((id >> 1) % 3));

export function reviews(products: Product[], clock: Clock): Review[] {
  const counted = products.flatMap((product) => Array.from({ length: countOf(product) }, (_, at) => ({ product, at })));
  // `written` rides along as a Date because `time` can't be sorted as text. The last step strips
  // it, so it never reaches a `Review`.
  return counted
    .map(({ product, at }) => {
      // Goes up by one with each review, so neighbours get different names: product 1011 starts at
      // 1011 % 11 = 10, the last name, and goes on with the first.
      const seed = product.id + at;
      const fullname = people[seed % people.length] ?? '';
      // Runs through the first three variants in turn. It is undefined where the product has no
      // variant at that place.
      const product_code = product.Capacity[at % 3]?.product_code;
      const services_name = at % 2 ? undefined : product.services_other[0]?.services_name;
      // The list grows from six verdicts to at most eight, which also shifts what a seed picks.
      // Praise for the mechanic joins only if this very review names a service.
      const said = [...verdicts, ...(isMadeFor(product) ? [fitted] : []), ...(services_name ? [served] : [])];
      const [star, verdict] = said[seed % said.length] ?? [5, ''];
      // People write by day.
      const written = setHours(subDays(clock.now(), 1 + at + (product.id % 3)), 7 + ((seed * 5) % 14));
      // Ids stay unique as long as a product has at most 30 reviews; the longest list now has 25.
      // The last one of 1011 is 30354, and product 1012 would start at 30360.
      return {
        id: product.id * 30 + at,
        service_id: product.id,
        fullname,
        photo_url: seed % 2 ? `/upload${portrait(fullname)}` : '',
        written,
        time: timeOf(written),
        star,
        content: `${deliveries[seed % deliveries.length]} ${verdict}`.trim(),
        img: Array.from({ length: [0, 0, 3, 0, 1, 5][seed % 6] ?? 0 }, (_, at) => ({
          image: product.imageCourse.replace('.', `-home-${at}.`),
        })),
        Category: product_code || services_name ? [{ product_code, services_name }] : [],
      };
    })
    .sort((one, other) => other.written.getTime() - one.written.getTime())
    .map(({ written, ...review }) => review);
}

const jobs: [star: number, text: string][] = [
  [5, 'Thợ đến đúng giờ, làm nhanh và giải thích rõ từng bước.'],
  [5, 'Giá đúng như đã báo, không phát sinh gì thêm.'],
  [4, 'Làm tốt, chỉ hơi lâu hơn dự kiến.'],
  [5, 'Gọn gàng, lịch sự. Lần sau sẽ gọi lại.'],
  [3, 'Xong việc, nhưng phải gọi hai lần mới có người nghe máy.'],
  [5, 'Nhiệt tình, còn chỉ thêm cách giữ gìn cho bền.'],
  [2, 'Đến trễ gần một tiếng mà không gọi báo.'],
];

/** The reviews of the repairs that have one, newest first. */
export const orderReviews = (orders: Order[]): OrderReview[] =>
  orders
    .filter(({ rated }) => rated.includes('worker'))
    .sort((one, other) => sinceOf(other).localeCompare(sinceOf(one)))
    .map((order) => {
      const [star, content] = jobs[order.id % jobs.length] ?? [5, ''];
      // The defaults cover an order without lines and a line without a picture; both give an empty
      // string.
      const [{ image = '' } = {}] = order.lines;
      // Orders whose id divides by five carry one picture, that of their first line.
      const img = order.id % 5 ? [] : [{ image }];
      return { id: order.id * 10, order: order.id, star, content, img, time: timeOf(parseISO(sinceOf(order))) };
    });
