/** What people read when the network, or the backend, gives no answer. Each screen has its wording: three are in use. */
export const NETWORK = 'Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!';
export const NETWORK_CALM = 'Đã có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet';
export const NETWORK_SHORT = 'Có lỗi xảy ra. Vui lòng kiểm tra đường truyền internet!';

/** What people read when the backend refuses without saying why. */
export const TRY_LATER = 'Đã có lỗi xảy ra. Vui lòng thử lại sau!';
export const TRY_LATER_SHORT = 'Đã xảy ra lỗi. Vui lòng thử lại sau!';
export const SYSTEM_FAILED = 'Hệ thống xảy ra lỗi. Vui lòng thử lại sau!';
