import { makers, models, years } from '../vehicles';
import type { List } from './ListPage';
import { atOnce, genuine } from './slogans';

const slogans = [genuine, atOnce];

export const lists = {
  shoppingstep1: {
    slogans,
    heading: 'Chọn hãng xe',
    search: 'Hãng sản xuất cần tìm...',
    chooses: 'hangsx',
    rows: makers.filter((maker) => maker !== 'Harley' && maker !== 'Aprilia'),
  },
  shoppingstep2: {
    slogans,
    heading: 'Chọn dòng xe',
    search: 'Dòng xe cần tìm...',
    chooses: 'dongxesx',
    rows: models.slice(0, 12),
  },
  shoppingstep3: {
    slogans,
    heading: 'Chọn mẫu xe',
    search: 'Mẫu xe cần tìm...',
    chooses: 'mauxesx',
    rows: ['Air Blade 125', 'Air Blade 150'],
  },
  shoppingstepselectyear: {
    slogans,
    heading: 'Chọn năm sản xuất',
    search: 'Năm cần tìm...',
    chooses: 'yearsx',
    rows: years,
  },
  selectsupply: {
    slogans: [genuine],
    heading: 'Chọn loại phụ tùng',
    search: 'Tên phụ tùng cần tìm...',
    chooses: 'sparePartsTypeID',
    rows: ['Nhớt máy', 'Phụ tùng', 'Lốp xe', 'Đồ chơi xe', 'Phụ kiện'],
  },

  selectmotorvehicle: {
    heading: 'Chọn loại xe',
    search: 'Tên hãng xe cần tìm',
    rows: [
      ...['Adler', 'AEON', 'AERMACCHI', 'AJP', 'AJS', 'ALTA MOTORS', 'AMAZONAS', 'APRILIA', 'ARCTIC CAT', 'ARIEL'],
    ],
  },
  selectcarvehicle: {
    heading: 'Chọn loại xe',
    search: 'Tên hãng xe cần tìm',
    rows: [...['AC', 'Acura', 'Alfa Romeo', 'Audi', 'BAIC', 'Bentley', 'BMW', 'Borgward', 'Brilliance', 'Bugati']],
  },
  selectboatvehicle: {
    heading: 'Chọn tàu thuyền',
    search: 'Tên hãng cần tìm',
    rows: [1, 2, 3, 4, 5, 6, 7, 8, 9].map((number) => `Tàu thuyền ${number}`),
  },
  selectothervehicle: {
    heading: 'Chọn loại xe',
    search: 'Tên loại xe cần tìm',
    rows: ['Xe Buýt', 'Xe tải', 'Xe công nông', 'Máy công nghiệp'],
  },
} satisfies Record<string, List>;
