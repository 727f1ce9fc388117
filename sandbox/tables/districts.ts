/*
 * Builds a fixed table of districts with their wards, each with its own coordinates. Rows are
 * written as short tuples, which one helper turns into the named fields of the exported list.
 */
import type { Position } from '../../src/core/device/position';

interface Ward extends Position {
  id: number;
  wardName: string;
}

/** A part of a province. Islands have no wards. */
interface District extends Position {
  id: number;
  /**
   * A key of the province table in places.ts: 46 is Thừa Thiên Huế, 48 Đà Nẵng. Nothing checks
   * that it exists there.
   */
  province: number;
  TownName: string;
  wards: Ward[];
}

type Place = [id: number, name: string, lat: number, lng: number];

/**
 * The first tuple is the district, the rest its wards; with none, as for Cồn Cỏ, `wards` is an
 * empty array. Inside the callback `id`, `lat` and `lng` shadow the district's, so An Cựu keeps
 * 19753 and 16.4523 rather than 474 and 16.4637.
 */
const district = (province: number, [id, TownName, lat, lng]: Place, ...wards: Place[]): District => ({
  id,
  province,
  TownName,
  lat,
  lng,
  wards: wards.map(([id, wardName, lat, lng]) => ({ id, wardName, lat, lng })),
});

/** Where parcels go: the middle of the country. */
export const districts: District[] = [
  district(
    46,
    [474, 'Thành phố Huế', 16.4637, 107.5909],
    [19753, 'An Cựu', 16.4523, 107.6018],
    [19756, 'An Hòa', 16.4829, 107.5671],
    [19759, 'Đông Ba', 16.4713, 107.5866],
    [19774, 'Phú Hội', 16.4667, 107.5998],
    [19792, 'Phú Nhuận', 16.4612, 107.5969],
    [19777, 'Thuận An', 16.5487, 107.6391],
    [19780, 'Thuận Thành', 16.4705, 107.5781],
    [19783, 'Trường An', 16.4479, 107.5795],
    [19789, 'Vĩnh Ninh', 16.4637, 107.5909],
    [19795, 'Xuân Phú', 16.4688, 107.6051],
  ),
  district(
    46,
    [479, 'Thị xã Hương Thủy', 16.4012, 107.6873],
    [19960, 'Phú Bài', 16.4012, 107.6873],
    [19963, 'Thủy Dương', 16.4308, 107.6214],
  ),
  district(46, [480, 'Thị xã Hương Trà', 16.5327, 107.4689], [19996, 'Tứ Hạ', 16.5327, 107.4689]),
  district(
    48,
    [492, 'Quận Hải Châu', 16.0605, 108.2233],
    [20227, 'Hải Châu I', 16.0688, 108.223],
    [20236, 'Thạch Thang', 16.0765, 108.219],
  ),
  district(48, [493, 'Quận Sơn Trà', 16.0833, 108.2436], [20263, 'An Hải Bắc', 16.0722, 108.2361]),
  district(45, [461, 'Thành phố Đông Hà', 16.8163, 107.1003], [19333, 'Đông Lễ', 16.8075, 107.1119]),
  district(45, [471, 'Huyện đảo Cồn Cỏ', 17.1601, 107.3402]),
];
