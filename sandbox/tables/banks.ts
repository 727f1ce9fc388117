/*
 * Lists the banks and the accounts that providers start with. Both get their ids from their place
 * in the list, and an account points to its bank by that id, so a bank put in anywhere but at the
 * end shifts the ones after it and the accounts with them.
 */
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

/** Where a provider wants its money. */
export interface OwnedAccount {
  id: number;
  owner: number;
  holder: string;
  /**
   * Text, because a number would lose the zeros in front, as in 0071000123456.
   */
  number: string;
  /**
   * A bank's id: 703 is the third row, 701 + 2.
   */
  bank: number;
}

export const bankAccounts = (): OwnedAccount[] =>
  [
    { owner: 101, holder: 'Nguyễn Minh Long', number: '0071000123456', bank: 701 },
    { owner: 101, holder: 'CÔNG TY TNHH PHỤ TÙNG MINH LONG', number: '19036666888012', bank: 712 },
    { owner: 201, holder: 'CÔNG TY TNHH GARA ĐẠI PHONG', number: '4000210987654', bank: 703 },
    { owner: 203, holder: 'HOÀNG VĂN ĐỨC', number: '0100123987', bank: 702 },
  ].map((account, index) => ({ id: 751 + index, ...account }));
