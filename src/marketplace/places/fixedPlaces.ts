/** The places that forms without a backend offer. They are held in small letters and shown with capitals. */
export const provinces = [
  'hồ chí minh',
  'hà nội',
  'đà nẵng',
  'hải phòng',
  'bình dương',
  'cần thơ',
  'gia lai',
  'yên bái',
  'đồng nai',
];
const nine = [1, 2, 3, 4, 5, 6, 7, 8, 9];
export const districts = nine.map((number) => `Quận ${number}`);
export const wards = nine.map((number) => `Phường xã ${number}`);
