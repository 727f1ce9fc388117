import type { Position } from '../../src/core/device/position';

type Street = [name: string, lat: number, lng: number];

/** The streets that maps know, each with a position. */
export const streets: [Street, ...Street[]] = [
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

/** As people who don't care about accents write it. */
export const plain = (text: string) =>
  text.toLowerCase().normalize('NFD').replace(/\p{M}/gu, '').replaceAll('đ', 'd').replace(/\s+/g, ' ').trim();

/** The street that an address names. */
export const streetIn = (address = '') =>
  streets.find(([street]) => plain(address).includes(plain(street.split(',')[0] ?? street)));

/** Where an address is, for whoever tells no position. What no map knows is in the middle of the town. */
export function positionOf(address: string): Position {
  const [, lat, lng] = streetIn(address) ?? streets[0];
  return { lat, lng };
}
