import { expect, signedIn, test } from './app';

const everyRole = {
  ...signedIn('buyer', 11),
  ...signedIn('seller', 101),
  ...signedIn('shipper', 301),
  ...signedIn('worker', 201),
};

/** A form, the field that is changed in it, the call that saves it, and where that leads. */
type Change = [form: string, field: string, text: string, call: string, next: string];

const profiles: Change[] = [
  ['/editusername', 'Đổi tên tài khoản', 'Lan', 'changeNamecustomer', '/useraccountchangeinfo'],
  ['/editemail', 'Đổi email', 'lan@thu.example', 'changeEmailcustomer', '/useraccountchangeinfo'],
  ['/editusernameshipper', 'Đổi tên', 'Hùng', 'uphotenshipper', '/shipperpersoninfo'],
  ['/editemailshipper', 'Đổi email', 'hung@thu.example', 'changeEmailshipper', '/shipperpersoninfo'],
  ['/editsellerstorename', 'Tên cửa hàng', 'Long', 'UpshopName', '/sellerinfo'],
  ['/editsellercompanyname', 'Tên công ty', 'Long & Con', 'UpshopCompanyName', '/sellerinfo'],
  ['/editsellercompanycode', 'Mã số thuế', '0311', 'UpshopCompanyCode', '/sellerinfo'],
  ['/editsellercompanyperson', 'Người đại diện', 'Long', 'UpshopCompanyPerson', '/sellerinfo'],
  ['/editsellerloginname1', 'Tên đăng nhập', 'long', 'UpshopUserName', '/sellerinfo1'],
  ['/editsellerphonenumber1', 'Số điện thoại', '0905 111 222', 'UpshopPhoneNumber', '/sellerinfo1'],
  ['/editselleraddresswarehouse1', 'Địa chỉ kho', 'Huế', 'UpshopCompanyAddress', '/sellerinfo1'],
  ['/editsellerworkinghour1', 'Ngày giờ làm việc', '8 - 17', 'UpshopWorkinghour', '/sellerinfo1'],
  ['/editservicestorename', 'Tên nhà cung cấp dịch vụ', 'Phát', 'uNameRepairworker', '/repairworkerinfo'],
  ['/editserviceemail', 'Địa chỉ email', 'phat@thu.vn', 'uEmailRepairworker', '/repairworkerinfo'],
  ['/editservicecompanyname', 'Tên công ty', 'Phát & Con', 'uNameCompanyRepairworker', '/repairworkerinfo'],
  ['/editservicecompanycode', 'Mã số thuế', '0312', 'uCodeRepairworker', '/repairworkerinfo'],
];

const offers: Change[] = [
  ['/editproduct?id=2041', 'Từ khóa tìm kiếm', 'camera,', 'UpdateProductSeller.php', '/sellerlistproduct'],
  ['/editvoucher?id=8006', 'Tên chương trình', 'Tết', 'UpdateVoucherSeller.php', '/sellercreatevoucher'],
  ['/editpromotion?id=8501', 'Tên chương trình', 'Tết', 'UpdateProgrammeSeller.php', '/sellerpromotionlist'],
  [
    '/editvoucherservice?id=8022',
    'Tên chương trình',
    'Tết',
    'UpdateVoucherRepairworker.php',
    '/repairworkercreatevoucher',
  ],
  [
    '/editpromotionservice?id=8505',
    'Tên chương trình',
    'Tết',
    'UpdateProgrammeRepairworker.php',
    '/repairworkerpromotionlist',
  ],
];

for (const [what, changes] of Object.entries({ profiles, offers })) {
  test(`what is stored counts as saved, though its answer is lost: ${what}`, async ({ app, sandbox }) => {
    test.slow();
    await app.open('/tab5', everyRole);
    for (const [form, field, text, call, next] of changes) {
      await app.goTo(form, { type: 1 });
      await app.screen.getByRole('textbox', { name: field, exact: true }).fill(text);
      sandbox.trouble.set(call, { lost: true });
      await app.button(/^(Xác nhận|Lưu thay đổi)$/).click();
      await app.expectAt(next);
      expect(sandbox.calls.filter(({ name }) => name === call)).toHaveLength(1);
    }
  });
}
