import type { BankOption } from '../../src/marketplace/bank/banks';

/** Every bank that an account can belong to, in the order in which people choose from them. */
export const banks: BankOption[] = [
  ['HGB', 'Ngân hàng TMCP Hương Giang'],
  ['NBB', 'Ngân hàng TMCP Ngự Bình'],
  ['PXB', 'Ngân hàng TMCP Phú Xuân'],
  ['BMB', 'Ngân hàng TMCP Bạch Mã'],
  ['TGB', 'Ngân hàng TMCP Tam Giang'],
  ['LCB', 'Ngân hàng TMCP Lăng Cô'],
  ['HVB', 'Ngân hàng TMCP Hải Vân'],
  ['NHB', 'Ngân hàng TMCP Ngũ Hành'],
  ['TBB', 'Ngân hàng TMCP Thu Bồn'],
  ['CLB', 'Ngân hàng TMCP Cù Lao'],
  ['HTXB', 'Ngân hàng Hợp tác xã Miền Trung'],
  ['XNK', 'Ngân hàng TMCP Xuất nhập khẩu và Phát triển Doanh nghiệp Duyên hải Bắc Trung Bộ'],
].map(([short_name = '', name = ''], index) => ({ id: 701 + index, short_name, name }));
