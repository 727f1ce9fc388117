import { fitsOneOf, type Offered } from './goods';
import { vehicleNamed } from './vehicles';

/** What people drive, one of each kind that goods are made for. */
const common = `
Toyota Vios 2021, Honda City 2020, Kia Morning 2016, Hyundai Accent 2019, Mazda CX-5 2018, Ford Ranger 2017,
Mitsubishi Xpander 2022, Toyota Innova 2015, Toyota Vios 2010, Honda Vision 2020, Honda Air Blade 2019,
Yamaha Exciter 2018, Honda Wave Alpha 2017, Honda Lead 2018, Honda SH 2021, Honda Winner X 2020, Yamaha Sirius 2016,
Yamaha Janus 2022, Hyundai Porter H150 2019, Isuzu QKR 2018, Thaco Kia K200 2020, Hino XZU 2016, Thaco Town 2019,
Composite Phú Vang Xuồng 6 m 2015, Đóng tàu Thuận An Tàu cá vỏ gỗ 15 m 2008`
  .split(',')
  .map((name) => vehicleNamed(name.trim()));

/** How the plates of a kind begin in Huế. */
const series: Record<string, string> = { 1: '75A-', 2: '75F1-', 3: '75C-', 4: '75B-', 80: 'TTH-' };

/** The plates that buyers have told the app. */
const told: Record<string, string> = { '11 Vios 2021': '75A-123.45', '11 Vision 2020': '75F1-678.90' };

/** The vehicle for which a buyer wants a good: the same one for all that suits it. */
export function drivenBy(buyer: number, good: Offered) {
  // The first two buyers drive what their garage holds, the others begin elsewhere.
  const from = ((buyer - 11) * 3) % common.length;
  const mine = [...common.slice(from), ...common.slice(0, from)];
  const vehicle = mine.find((levels) => fitsOneOf(levels.map(({ service_id }) => service_id))(good));
  if (!vehicle) throw new Error(`Nobody drives what ${good.id} is made for`);
  const ids = vehicle.map(({ service_id }) => service_id);
  const name = vehicle
    .slice(-2)
    .map((level) => level.name)
    .join(' ');
  const number = String(10_000 + ((buyer * 7919 + (ids.at(-1) ?? 0) * 31) % 90_000));
  const plate = told[`${buyer} ${name}`] ?? `${series[ids[0] ?? 0]}${number.slice(0, 3)}.${number.slice(3)}`;
  return { ids, vehicle: { name: `${name} | ${plate}`, type: ids[0] ?? 0 } };
}
