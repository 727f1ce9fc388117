/** What the market tells of itself: terms, privacy, who it is, and how to get help. */
export const contentPages = [
  `<p>Khi đặt hàng trên Drivana, bạn đồng ý với các điều khoản dưới đây.</p>
<h3>1. Tài khoản</h3>
<p>Mỗi số điện thoại có một tài khoản cho mỗi vai trò. Không đưa mã OTP cho người khác, kể cả nhân viên của chúng tôi.</p>
<h3>2. Đơn hàng</h3>
<ul><li>Đơn hàng có hiệu lực khi cửa hàng hoặc thợ xác nhận.</li><li>Bạn có thể hủy đơn miễn phí khi đơn còn ở mục “Chờ xác nhận”.</li></ul>
<h3>3. Đổi trả</h3>
<p>Phụ tùng còn nguyên tem được đổi trả trong 7 ngày.</p>`,
  `<p>Vị trí của bạn chỉ dùng để tìm cửa hàng và thợ ở gần, và để giao hàng.</p>
<p>Cửa hàng, người giao hàng và thợ chỉ thấy tên, số điện thoại và địa chỉ của đơn hàng mà họ nhận.</p>
<p>Bạn có thể xóa tài khoản bất cứ lúc nào trong phần Thông tin cá nhân.</p>`,
  `<p><strong>Phụ tùng chính hãng – Sửa chữa tận nơi.</strong></p>
<p>Drivana giúp người lái xe tìm đúng phụ tùng cho xe của mình và người thợ đến tận nơi. Cửa hàng, người giao hàng và thợ sửa chữa làm việc trên cùng một ứng dụng.</p>`,
  `<p>Tổng đài: <a href="tel:19000000">1900 0000</a>, từ 7 giờ đến 22 giờ, cả ngày lễ.</p>
<p>Email: <a href="mailto:hotro@drivana.example">hotro@drivana.example</a></p>
<p>Khi gọi, vui lòng chuẩn bị mã đơn hàng.</p>`,
];

/**
 * The help page above spells this address out twice by itself, in the mailto link and in the text
 * that people read, so a change here reaches neither. Change all three together, or the page will
 * name another address than the code that imports this constant.
 */
export const supportAddress = 'hotro@drivana.example';
