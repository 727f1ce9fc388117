import type { Position } from '../../src/core/device/position';
import type { Fields } from '../protocol';

/** The streets that the geocoding service knows, each with a position. */
const streets: [street: string, lat: number, lng: number][] = [
  ['Lê Lợi, Vĩnh Ninh', 16.4637, 107.5909],
  ['Hùng Vương, Phú Nhuận', 16.4612, 107.5969],
  ['Nguyễn Huệ, Phú Nhuận', 16.4601, 107.5952],
  ['Bà Triệu, Xuân Phú', 16.4688, 107.6051],
  ['Điện Biên Phủ, Trường An', 16.4479, 107.5795],
  ['An Dương Vương, An Cựu', 16.4523, 107.6018],
  ['Đặng Thái Thân, Thuận Thành', 16.4705, 107.5781],
  ['Nguyễn Công Trứ, Phú Hội', 16.4667, 107.5998],
  ['Trần Hưng Đạo, Đông Ba', 16.4713, 107.5866],
  ['Lý Thái Tổ, An Hòa', 16.4829, 107.5671],
  ['Nguyễn Tất Thành, Phú Bài', 16.4012, 107.6873],
  ['Nguyễn Văn Tuyết, Thuận An', 16.5487, 107.6391],
];

const plain = (text: string) =>
  text.toLowerCase().normalize('NFD').replace(/\p{M}/gu, '').replaceAll('đ', 'd').replace(/\s+/g, ' ').trim();

const inTown = (text: string) => `${text}, Huế, Việt Nam`;

const result = (text: string, { lat, lng }: Position) => ({
  formatted_address: inTown(text),
  geometry: { location: { lat, lng } },
});

/** Answers a position with its addresses, from the most exact to the plainest; a text with the street that it names. */
export function geocode({ latlng, address }: Fields): object {
  if (latlng !== undefined) {
    const [lat = 0, lng = 0] = latlng.split(',').map(Number);
    const away = ([, y, x]: (typeof streets)[number]) => Math.hypot(y - lat, x - lng);
    const [street] = [...streets].sort((one, other) => away(one) - away(other))[0] ?? [''];
    const number = 1 + (Math.round((lat + lng) * 1e4) % 200);
    const at = { lat, lng };
    return {
      status: 'OK',
      results: [result(`FH7R+${number}`, at), result(`${number} ${street}`, at), result(street, at)],
    };
  }
  const text = plain(address ?? '');
  const found = text && streets.find(([street]) => text.includes(plain(street.split(',')[0] ?? street)));
  if (!found) return { status: 'ZERO_RESULTS', results: [] };
  const [street, lat, lng] = found;
  return { status: 'OK', results: [result(withNumber(address ?? '', street), { lat, lng })] };
}

const houseNumber = /^\s*(\d+\w*(?:\/\d+)?)\s+/;

/** A street with the number that was typed before its name. */
function withNumber(typed: string, street: string): string {
  const number = houseNumber.exec(typed)?.[1];
  return number ? `${number} ${street}` : street;
}

/** The streets with a word that begins like what is typed. */
export function suggestPlaces(typed: string): string[] {
  const begun = plain(typed.replace(houseNumber, ''));
  if (!begun) return [];
  return streets
    .filter(([street]) => ` ${plain(street)}`.includes(` ${begun}`))
    .slice(0, 5)
    .map(([street]) => inTown(withNumber(typed, street)));
}
