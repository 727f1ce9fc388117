import {
  block,
  bottle,
  brakeDisc,
  can,
  car,
  discount,
  flag,
  helmet,
  nameplate,
  near,
  offRoader,
  pair,
  phone,
  placed,
  spanner,
  steeringWheel,
  svg,
  tyre,
  wave,
  whole,
  words,
} from './drawings';

const good = (hue: number, drawing: string) => svg(400, 400, hue, drawing);

const lubrano = can('LUBRANO', '5W-30');
const vantaro = can('VANTARO', '10W-40');
const accessory = (hue: number, drawing: string) => good(hue, whole(drawing));

/** Each picture's address, by name: it holds the drawing itself, so it fits wherever a picture's address does. */
export const pictures = {
  // Oils
  'home-pd-11': good(42, whole(lubrano)),
  'home-pd-17': good(214, whole(vantaro)),
  'home-pd-15': good(350, whole(can('KELVANO', '5W-40'))),
  'home-pd-16': good(146, whole(bottle('ORBELON', '5W-30'))),
  'list-shop-img-2': good(28, whole(can('LUBRANO', '0W-20'))),
  'list-shop-img-3': good(8, whole(bottle('LUBRANO', '10W-40'))),
  'list-shop-img-4': good(266, whole(bottle('LUBRANO', '10W-30'))),
  'best-seller': good(200, whole(can('KELVANO', '15W-40'))),
  'product-detail-1': good(42, whole(lubrano)),
  'product-detail-2': good(42, near(lubrano)),
  'product-detail-2-1': good(214, whole(vantaro)),
  'product-detail-2-2': good(214, near(vantaro)),
  'review-photo': good(42, pair(lubrano)),

  // Kinds of parts
  '6-daunhot': accessory(42, can('OIL', '5W-30')),
  '2_phanhxe': accessory(16, brakeDisc),
  '8-lopxe': accessory(214, tyre),
  'part-toys': accessory(266, steeringWheel),
  '9-phukien': accessory(350, helmet),
  'car-service-1': good(214, whole(car) + placed(214, 24, 0.42, spanner, 40)),

  // Signs of shops and makers
  'logo-brand-demo': good(34, nameplate('LUBRANO', true)),
  'logo-brand-demo-2': good(214, nameplate('VANTARO', true)),
  'brand-1': good(42, nameplate('LUBRANO')),
  'brand-2': good(214, nameplate('VANTARO')),
  'brand-3': good(350, nameplate('KELVANO')),
  'brand-4': good(146, nameplate('ORBELON')),
  'brand-5': good(266, nameplate('MIRADEX')),
  'brand-6': good(16, nameplate('TORVIN')),
  'brand-7': good(190, nameplate('HAYAKI')),
  'brand-8': good(96, nameplate('SOLVEN')),

  // For the start, sign-in and news
  'car-side': svg(400, 240, 214, placed(0, -92, 1, car)),
  'car-side-2': svg(400, 240, 16, placed(0, -92, 1, offRoader)),
  'bg-wave-blue': svg(400, 240, 214, wave(['#cfe3f5', '#a8cdec', '#7fb4e0']), true),
  'bg-wave-gray': svg(400, 240, 214, wave(['#eceff3', '#dfe4ea', '#d0d7df']), true),
  'otpstart-tpl-bg-2': svg(
    390,
    844,
    214,
    block(0, 0, 390, 844, 'url(#deep)') + placed(-5, 604, 1, wave(['#ffffff14', '#ffffff14', '#ffffff14'])),
  ),
  'login-otp-img': svg(
    800,
    400,
    214,
    block(0, 0, 800, 400, 'url(#ground)') + placed(20, 20, 0.95, phone) + placed(350, 32, 1.05, car),
  ),
  'notidetail-demo-img': svg(
    800,
    400,
    16,
    block(0, 0, 800, 400, 'url(#ground)') +
      placed(-10, 12, 1, can('LUBRANO', '5W-30')) +
      placed(230, 120, 0.7, tyre) +
      placed(476, -6, 0.78, discount('-30%')) +
      words('CHÀO NĂM MỚI', 632, 352, 32, '#a3201f'),
  ),
  'vietnam-flag': svg(30, 20, 0, flag),
};
