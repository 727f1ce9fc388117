/** Where everybody in the design lives. */
export const address = '45 Lê Lợi, Phường Bến Nghé, Quận 1, TP. Hồ Chí Minh';

export const recipient = { name: 'Nguyễn Minh Anh', phone: '0901 234 567' };

export const courier = 'Trần Quốc Bảo';
export const repairWorker = 'Lê Văn Thành';
