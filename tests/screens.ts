import { categoryOf } from '../sandbox/tables/goods';
import { vehicleNamed } from '../sandbox/tables/vehicles';
import { type App, signedIn } from './app';

interface Needs {
  /** The address's query: what the screen shows. */
  query?: string;
  state?: object;
  /** What the device holds besides `device`, or in its place. */
  device?: Record<string, string>;
  /** The way there, where an address alone doesn't lead to it. */
  way?: (app: App) => Promise<void>;
  /** The buttons that open its sheets and dialogs. */
  sheets?: (string | RegExp)[];
  /** It shows an empty list, whatever it gets. */
  empty?: boolean;
}

/** Through the wizard for a new vehicle, from its first step on. */
const wizard =
  (...choices: string[]) =>
  async (app: App) => {
    await app.goTo('/addnewvehiclestep1', { linkback: 'yourvehicle' });
    for (const choice of choices) await app.button(choice).first().click();
  };

const vehicle = vehicleNamed('Toyota Vios 2021', 1, '75A-123.45');

/** Whoever looks at the screens is signed in as all four roles. */
export const device: Record<string, string> = {
  ...signedIn('buyer', 11),
  ...signedIn('seller', 101),
  ...signedIn('shipper', 301),
  ...signedIn('worker', 201),
  YourVehicles: JSON.stringify([vehicle]),
  service_nguoilienhe: JSON.stringify(vehicle),
};

const brakes = {
  VehicleDefaultArr: vehicle,
  is_product: 1,
  hashtagKey: 'Má phanh',
  category: categoryOf('part', 'Phanh'),
};

/** Only for what needs more than its address to have something to show, and for screens with sheets. */
export const needs: Record<string, Needs> = {
  '/otpstart1': { sheets: [/\+84/] },
  '/otpentercode1': {
    async way(app) {
      await app.goTo('/otpstart1');
      await app.screen.getByPlaceholder('Số điện thoại').fill('0901234567');
      await app.button('Gửi mã OTP').click();
      await app.answer('Mã OTP đã được gửi.');
    },
  },
  '/selectvehicletype1': { sheets: [/Loại sản phẩm - dịch vụ/] },
  '/selectvehicle': { query: 'level=2', device: { myServiceTemporary: '{"parentId1":1,"MenuName1":"Ô tô"}' } },
  '/addnewvehiclestep2': { way: wizard('Ô tô') },
  '/addnewvehiclestep3': { way: wizard('Ô tô', 'Toyota') },
  '/addnewvehiclestep4': { way: wizard('Ô tô', 'Toyota', 'Vios') },
  '/addnewvehiclestep5': { way: wizard('Ô tô', 'Toyota', 'Vios', '2021') },
  '/tab1': { empty: true },
  '/vehicleservice': { sheets: ['Lọc'] },
  '/vehicleservice2': { sheets: [/^Loại phương tiện/, /^Loại phụ tùng/] },
  '/vehicleservice3': {
    async way(app) {
      await app.goTo('/vehicleservice3');
      await app.button('Lọc').click();
    },
    sheets: [/^Năm sản xuất/],
  },
  '/shopdetailinfo1': { query: 'shopID=101' },
  '/yourvehicle': { sheets: ['Xóa Vios'] },
  '/edityourvehicle': { query: 'vehicleID=1&LicensePlate=75A-123.45' },
  '/productdetail1': { query: 'id=1011', sheets: [/Mã giảm giá/, /^Đánh giá$/] },
  '/productdetail3': { query: 'id=1011', sheets: ['Mô tả sản phẩm'] },
  '/productdetail2': { query: 'id=1011', sheets: [/Mã giảm giá/, 'Mô tả sản phẩm', 'Xem hình ảnh 1'] },
  '/showallcomment1': { query: 'id=1011' },
  '/listcategoryshop1': { query: 'shopID=101&is_product=1' },
  '/selectvoucher1': { query: 'id=101&mucgia=300000' },
  '/cart': { sheets: [/Phân loại hàng/] },
  '/checkout': { sheets: [/Phương thức thanh toán/] },
  '/addnewplace': { sheets: ['Chọn tỉnh / thành phố'] },
  '/cartservice': { sheets: [/Thời gian giao/] },
  '/cart1': { sheets: [/Phân loại hàng/, /Voucher của shop/, /Thời gian giao/] },
  '/checkout1': {
    async way(app) {
      await app.goTo('/cart1');
      await app.screen.getByRole('checkbox', { name: 'Má phanh gốm Toyota Vios' }).click();
      await app.button('Thanh toán').click();
    },
    sheets: [/Thời gian giao dự kiến/, /Phương thức thanh toán/],
  },
  '/tab41': { query: 'tab=shippedOrder', sheets: ['Đánh giá'] },
  '/listproductsbycategory': { state: brakes },
  '/listproductsbyhash': { state: brakes },
  '/listproductsbysearch': { state: brakes },
  '/listproductbycategoryshop': { state: { ...brakes, phone: '0931000101', type: 1 } },
  '/listitemproductuse': { query: `vehicleID=501&category=${brakes.category}` },
  '/listserviceitemused': { query: `VehicleID=501&category=${categoryOf('service', 'Thay dầu')}` },
  '/waitconfirmorderdetail1': { query: 'order_id=401&is_product=1', sheets: ['Xem mã QR', 'Hủy đơn'] },
  '/notificationdetail1': {
    async way(app) {
      await app.goTo('/tab31');
      await app.button(/Tổng đài hỗ trợ làm việc/).click();
    },
  },
  '/servicedetail': { query: 'id=3011', sheets: [/Thời giao giao/] },
  '/waitconfirmorderdetailservice': { query: 'order_id=421', sheets: [/Thời gian giao/] },
  '/servicedetailhelp': { query: 'id=4012', sheets: [/Phương thức thanh toán/] },
  '/servicedetailhelpsteptwo': { query: 'banhang_id=431' },
  '/servicedetailhelpstepthree': { query: 'banhang_id=433' },
  '/orderdelivering1': { query: 'order_id=406&is_product=1' },
  '/orderdetail1': { query: 'banhang_id=408&is_product=1' },
  '/orderdetailcancel1': { query: 'banhang_id=414&is_product=1' },
  '/refundorderdetail': { query: 'banhang_id=412&is_product=1' },
  '/refundorderdetailbuyer': { query: 'banhang_id=413&is_product=1' },
  '/addnewproduct': { sheets: [/^Danh mục sản phẩm/, /^Loại phương tiện/, 'Thêm hình ảnh', 'Liên kết'] },
  '/addnewproduct1': { sheets: [/^Loại phương tiện/, /^Dịch vụ đi kèm/, 'Trạng thái hoạt động'] },
  '/addnewproduct2': { sheets: [/^Dịch vụ/, /^Sắp về/, 'vd: màu sắc, dung tích...'] },
  '/addnewproduct3': {
    async way(app) {
      await app.goTo('/addnewproduct3');
      await app.button('Thêm biến thể').click();
    },
  },
  '/editproduct': { query: 'id=1011', sheets: [/^Hãng sản xuất/, /^Năm/] },
  '/editproduct1': { query: 'id=2261', sheets: [/^Model/, 'Đang bán'] },
  '/addnewservice': {
    async way(app) {
      await app.goTo('/addnewservice');
      await app.screen.getByRole('checkbox', { name: 'Thứ Hai' }).click();
    },
    sheets: [/^Danh mục dịch vụ/, 'Chọn'],
  },
  '/editservice': { query: 'id=3011', sheets: [/^Hãng sản xuất/] },
  '/sellerlistproduct1': { sheets: ['Thêm'] },
  '/addnewvoucher': { sheets: ['Chọn loại voucher', /^Loại giảm giá/, 'Bắt đầu'] },
  '/editvoucher': { query: 'id=8006' },
  '/addnewvoucher1': { sheets: ['Chọn hình thức', /^Loại giảm giá/, 'Bắt đầu'] },
  '/editvoucher1': { query: 'id=8001' },
  '/editpromotion': { query: 'id=8502', sheets: [/^Sản phẩm/] },
  '/sellersponsor': { sheets: [/^Ngân sách và thời gian/] },
  '/editvoucherservice': { query: 'id=8022' },
  '/editpromotionservice': { query: 'id=8505', sheets: [/^Dịch vụ/] },
  '/bankaccountedit': { query: 'id=752', sheets: [/Ngân hàng/] },
  '/bankaccountserviceedit': { query: 'id=753' },
  '/editsellerworkinghour': { sheets: ['08:00 - 10:00'] },
  '/sellerneworderdetail': { query: 'order_id=401', sheets: ['Hủy đơn'] },
  '/sellerneworderdetail1': { query: 'order_id=401' },
  '/sellerneworderdetail2': { query: 'order_id=401' },
  '/registerseller': { sheets: ['Chọn quốc gia', 'Chọn ngân hàng', /Huế/] },
  '/registerseller1': { sheets: ['Loại hình kinh doanh'] },
  '/registerseller2': { device: signedIn('seller', 107), sheets: ['Chọn ngân hàng'] },
  '/changebgbannershop': { sheets: ['Thay đổi hình nền'] },
  '/shipperprofileregister': { sheets: ['Chọn thành phố'] },
  '/registersellereng': { sheets: ['Loại hình kinh doanh', 'Phường xã'] },
  '/sellerwaitgetorderdetail': { query: 'order_id=405' },
  '/sellerdeliveringorderdetail': { query: 'order_id=406' },
  '/sellershippedorderdetail': { query: 'order_id=410' },
  '/sellercancelorderdetail': { query: 'order_id=414' },
  '/sellerrefundorderdetail': { query: 'order_id=413' },
  '/repairworkerneworderdetail': { query: 'order_id=421', sheets: ['Nhân viên sửa chữa', 'Hủy'] },
  '/repairworkerneworderconfirm': { query: 'order_id=422' },
  '/repairworkerdeliveringorderdetail': { query: 'order_id=424' },
  '/repairworkershippedorderdetail': { query: 'order_id=426' },
  '/repairworkercancelorderdetail': { query: 'order_id=429' },
  '/repairworkerrefundorderdetail': { query: 'order_id=427', device: signedIn('worker', 204) },
  '/repairworkerneworderdetailperson': {
    query: 'order_id=423',
    device: signedIn('worker', 203),
    sheets: ['Đổi thợ'],
  },
  '/repairworkerdeliveringorderdetailperson': {
    query: 'order_id=423',
    device: signedIn('worker', 203),
    sheets: ['Thêm dịch vụ'],
  },
  '/repairworkershippedorderdetailperson': { query: 'order_id=425', device: signedIn('worker', 203) },
  '/repairworkercancelorderdetailperson': { query: 'order_id=428', device: signedIn('worker', 204) },
  '/shipperorderdetailworker': { query: 'id=423', device: signedIn('worker', 203) },
  '/shipperorderconfirmdetailworker': { query: 'id=423', device: signedIn('worker', 203) },
  '/shipperordershippingworker': { query: 'id=423', device: signedIn('worker', 203) },
  '/repairworkershippedorderdetailservice': {
    state: { order_id: '423', service: [3023] },
    device: signedIn('worker', 203),
  },
  '/repairworkerprofilecompany': { sheets: ['Công ty', 'Chọn quốc gia', /Huế, Việt Nam/, 'Chọn ngân hàng'] },
  '/repairworkerprofilecompanydetail': { sheets: ['Chọn thành phố'] },
  '/repairworkerinfodetail': { query: 'id=211', sheets: ['Xóa'] },
  '/tab5': { sheets: [/^Thanh toán/, 'Đăng xuất'] },
  '/tab51': { device: signedIn('buyer', 12), sheets: [/^Giới tính/, /^Ngày sinh/] },
  '/useraccountchangeinfo': { sheets: ['Thay đổi ảnh đại diện', /^Giới tính/, /^Ngày sinh/] },
  '/repairworkerinfoperson': { device: signedIn('worker', 203) },
  '/shipperhome': { sheets: [/Đơn hàng hôm nay/] },
  '/shipperorderdetail': { query: 'banhang_id=71' },
  '/shipperorderconfirmdetail': { query: 'banhang_id=71', sheets: ['Hủy'] },
  '/shipperordershipping': { query: 'banhang_id=406', sheets: ['Đã giao hàng'] },
  '/shipperorderconfirmdetailhome': { query: 'banhang_id=406' },
  '/shipperoderdetailinforeport': { query: 'banhang_id=406' },
  '/shipperoderdetailinfo': { query: 'banhang_id=408' },
  '/listplace': { sheets: [/^Tùy chọn cho/] },
  '/listplace1': { sheets: [/^Tùy chọn cho/] },
  '/addnewplace1': { query: 'id=601', sheets: ['Thừa Thiên Huế', 'Vĩnh Ninh'] },
  '/addnewplacemap': { query: 'id=601', sheets: ['Nhà riêng'] },
  '/productdetail': { sheets: [/Mã giảm giá/, 'Mua ngay'] },
  '/vehicleserviceeng': {
    async way(app) {
      await app.goTo('/vehicleserviceeng');
      await app.button('Lọc').click();
    },
    sheets: [/^Toyota Vios$/],
  },
  '/productdetaillist': { sheets: [/^Đánh giá$/] },
  '/selectrole3d': { sheets: [/^Bán phụ tùng$/] },
  '/otpstart_v2': { sheets: [/\+84/] },
  '/selectvehicletype': { sheets: [/^Loại phụ tùng/] },
  '/selectshoppinginfo': {
    query: 'hangsx=GPX Racing&dongxesx=Air Blade&mauxesx=Air Blade 125&yearsx=2015&sparePartsTypeID=Phụ kiện',
  },
};
