/** Advice that editors show about pictures and texts. The app doesn't check whether it is followed. */
export const PICTURE_HINT = '(Up hình ảnh tỉ lệ 1:1, kích thước 500x500 pixel, định dạng jpg,png).';
export const pictureRule =
  'Chỉ tải lên những hình ảnh liên quan đến sản phẩm, nghiêm cấm tải lên những hình ảnh liên quan đến các vấn đề nhạy cảm, đồi trụy';
export const textRule = (words: number): string =>
  `Tối đa ${words} từ, không dùng những từ ngữ thô tục, liên quan đến các vấn đề nhạy cảm, và chống phá chính quyền.`;
