import type { Clock } from '../clock';
import { rowsOf } from './goods';

/** A shop's or a repair company's voucher. Which buyers have saved it is told elsewhere. */
export interface Voucher {
  id: number;
  /** Who gives it. */
  khomay_id: number;
  /** What its provider calls it. Buyers read the other name, and the terms in words. */
  ownName: string;
  /** The products or services that it is for; undefined for all. */
  items?: number[];
  voucher_name: string;
  description: string;
  /** 1 an amount, 2 a percentage; 3 and 4 the same given back in coins. */
  voucher_discount_type_id: 1 | 2 | 3 | 4;
  muc_gia_km: number;
  /** The least order that it is good for. */
  gia_tri_don_hang: number;
  ma_giam_gia: string;
  /** How many codes have been used, and how many are left. */
  used: number;
  ma_kha_dung: number;
  /** The first and the last day, as yyyy-MM-dd. */
  ngaybatdau: string;
  ngayhethan: string;
  voucher_type_id: number;
  diem_tich_luy: number;
}

/** A shop's voucher that a buyer has saved for later. */
export interface SavedVoucher {
  buyer: number;
  voucher: number;
}

// Id, shop, name, description, type, value, least order, first and last day counted from today, codes left, code.
const table = `
8001 | 101 | Giảm 20K | Cho đơn từ 200.000 đ | 1 | 20000 | 200000 | -10 | 20 | 85 | ML20K
8002 | 101 | Giảm 10% | Cho đơn từ 500.000 đ | 2 | 10 | 500000 | -5 | 25 | 40 | ML10P
8003 | 101 | Hoàn 30K xu | Cho đơn từ 300.000 đ, xu về ví sau khi nhận hàng | 3 | 30000 | 300000 | -20 | 10 | 12 | MLX30
8004 | 101 | Hoàn 5% xu | Cho mọi đơn, xu về ví sau khi nhận hàng | 4 | 5 | 0 | -20 | 40 | 200 | MLX5P
8005 | 101 | Giảm 50K | Mừng khai trương chi nhánh mới | 1 | 50000 | 0 | -15 | 5 | 0 | MLNEW
8006 | 101 | Giảm 15% | Chào tháng mới, cho đơn từ 800.000 đ | 2 | 15 | 800000 | 5 | 35 | 100 | ML15P
8007 | 101 | Giảm 30K | Tri ân khách quen | 1 | 30000 | 150000 | -60 | -3 | 8 | MLTA3
8008 | 102 | Giảm 500K | Cho đơn từ 10.000.000 đ | 1 | 500000 | 10000000 | -8 | 50 | 30 | HG500
8009 | 102 | Giảm 7% | Cho phụ tùng gầm và phanh, đơn từ 400.000 đ | 2 | 7 | 400000 | -8 | 15 | 25 | HG7P
8010 | 103 | Giảm 15K | Cho đơn xe máy từ 100.000 đ | 1 | 15000 | 100000 | -2 | 28 | 150 | TP15K
8011 | 104 | Giảm 100K | Đổi bình cũ lấy bình mới, đơn từ 1.000.000 đ | 1 | 100000 | 1000000 | -30 | 60 | 64 | TS100
8012 | 104 | Hoàn 3% xu | Cho đơn lốp từ 1.200.000 đ | 4 | 3 | 1200000 | -30 | 60 | 90 | TSX3P
8021 | 201 | Giảm 50K | Cho bảo dưỡng từ 500.000 đ | 1 | 50000 | 500000 | -10 | 20 | 30 | DP50K
8022 | 201 | Giảm 10% | Mừng khách mới | 2 | 10 | 300000 | 5 | 35 | 50 | DP10P
8023 | 201 | Giảm 20K | Tri ân khách quen | 1 | 20000 | 100000 | -50 | -5 | 0 | DP20K
`;

export const vouchers = (clock: Clock): Voucher[] =>
  rowsOf(table).map((cells) => {
    const [, , voucher_name = '', description = '', , , , , , , ma_giam_gia = ''] = cells;
    const [id = 0, khomay_id = 0, , , type, muc_gia_km = 0, gia_tri_don_hang = 0, first = 0, last = 0, left = 0] =
      cells.map(Number);
    return {
      id,
      khomay_id,
      ownName: voucher_name,
      voucher_name,
      description,
      muc_gia_km,
      gia_tri_don_hang,
      ma_giam_gia,
      used: 15,
      ma_kha_dung: left,
      voucher_discount_type_id: type as Voucher['voucher_discount_type_id'],
      ngaybatdau: clock.day(first).slice(0, 10),
      ngayhethan: clock.day(last).slice(0, 10),
      voucher_type_id: 1,
      diem_tich_luy: 0,
    };
  });

// One of them can be used, the other has no codes left.
export const savedVouchers = (): SavedVoucher[] => [8002, 8005].map((voucher) => ({ buyer: 11, voucher }));
