export const genuine = 'Phụ tùng chính hãng – Sửa chữa tận nơi';
export const market = ['Sàn mua bán phụ tùng – linh kiện xe chính hãng', 'MUA – BÁN – GIAO HÀNG – SỬA CHỮA TẬN NƠI'];
export const atOnce = 'Nhanh và luôn';
