// What the design's pickers offer. Some screens add or leave out an entry of their own.

export const vehicleKinds = [
  'Xe 2 bánh',
  'Ô tô - xe khách',
  'Xe tải',
  'Tàu thuyền',
  'Xe công nông',
  'Máy móc công nghiệp',
];

export const makers = [
  ...['Honda', 'Piaggio', 'Suzuki', 'Harley', 'KTM', 'Yamaha', 'SYM', 'Triumph', 'Ducati', 'Kawasaki', 'BMW'],
  ...['MV Agusta', 'GPX Racing', 'Aprilia'],
];

export const models = [
  ...['Air Blade', 'SH', 'SH Mode', 'Future', 'Vision', 'Blade', 'PCX', 'Lead', 'Winner', 'Rebel', 'CB', 'CBR'],
  ...['Wave', 'Wave Alpha', 'MSX', 'Monkey', 'Super Cub', 'Dream'],
];

export const years = [
  ...['2021', '2020', '2019', '2018', '2017', '2016'],
  ...['2015', '2014', '2013', '2012', '2011', '2010'],
];

export const partKinds = ['Dầu nhớt máy', 'Kính ô tô', 'Lốp xe', 'Gạt nước'];
export const serviceKinds = ['Thay lốp xe', 'Thay săm xe', 'Búa côn xe', 'Kích nổ bình ắc quy'];
