/*
 * Holds the countries and provinces that can be chosen from, as lists of options with an id and a
 * label. Countries are written out as they are, while provinces are derived once, on load, from a
 * table keyed by number, whose keys the districts refer to.
 */
import type { CountryOption, ProvinceOption } from '../../src/marketplace/dossier/options';

export const countries: CountryOption[] = [
  { id: 1, country_name: 'Việt Nam' },
  { id: 2, country_name: 'Lào' },
  { id: 3, country_name: 'Campuchia' },
  { id: 4, country_name: 'Thái Lan' },
];

/** By the number that the state gives them. */
const byNumber: Record<number, string> = {
  ...{ 1: 'Hà Nội', 2: 'Hà Giang', 4: 'Cao Bằng', 6: 'Bắc Kạn', 8: 'Tuyên Quang', 10: 'Lào Cai', 11: 'Điện Biên' },
  ...{ 12: 'Lai Châu', 14: 'Sơn La', 15: 'Yên Bái', 17: 'Hòa Bình', 19: 'Thái Nguyên', 20: 'Lạng Sơn' },
  ...{ 22: 'Quảng Ninh', 24: 'Bắc Giang', 25: 'Phú Thọ', 26: 'Vĩnh Phúc', 27: 'Bắc Ninh', 30: 'Hải Dương' },
  ...{ 31: 'Hải Phòng', 33: 'Hưng Yên', 34: 'Thái Bình', 35: 'Hà Nam', 36: 'Nam Định', 37: 'Ninh Bình' },
  ...{ 38: 'Thanh Hóa', 40: 'Nghệ An', 42: 'Hà Tĩnh', 44: 'Quảng Bình', 45: 'Quảng Trị', 46: 'Thừa Thiên Huế' },
  ...{ 48: 'Đà Nẵng', 49: 'Quảng Nam', 51: 'Quảng Ngãi', 52: 'Bình Định', 54: 'Phú Yên', 56: 'Khánh Hòa' },
  ...{ 58: 'Ninh Thuận', 60: 'Bình Thuận', 62: 'Kon Tum', 64: 'Gia Lai', 66: 'Đắk Lắk', 67: 'Đắk Nông' },
  ...{ 68: 'Lâm Đồng', 70: 'Bình Phước', 72: 'Tây Ninh', 74: 'Bình Dương', 75: 'Đồng Nai' },
  ...{ 77: 'Bà Rịa - Vũng Tàu', 79: 'Thành phố Hồ Chí Minh', 80: 'Long An', 82: 'Tiền Giang', 83: 'Bến Tre' },
  ...{ 84: 'Trà Vinh', 86: 'Vĩnh Long', 87: 'Đồng Tháp', 89: 'An Giang', 91: 'Kiên Giang', 92: 'Cần Thơ' },
  ...{ 93: 'Hậu Giang', 94: 'Sóc Trăng', 95: 'Bạc Liêu', 96: 'Cà Mau' },
};

/**
 * `Object.entries` gives keys as strings, so '46' has to become 46 again to equal a district's
 * `province`. Whole-number keys come out in ascending order, however the table is written: 1, 2, 4
 * and so on to 96, with gaps. A number entered twice would yield one option, with the later name.
 */
export const provinces: ProvinceOption[] = Object.entries(byNumber).map(([id, title]) => ({ id: Number(id), title }));
