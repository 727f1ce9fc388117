/*
 * Answers the calls with which buyers, shops, couriers and repair workers read and change their
 * own accounts. An Accounts value pairs the rows of one role with the request field that names the
 * account; rowIn turns the two into a row, and change, others, picture, remove and online build
 * handlers on top of it. Setters write straight into the rows of the market, so the next profile
 * call shows the new value. Deleting marks a row instead of taking it out, and rowIn stops finding
 * it from then on.
 */
import type { CustomerProfile } from '../../src/buyer/account/api';
import { Stage } from '../../src/marketplace/orders/records';
import type { ShopProfile } from '../../src/seller/profile/SellerInfoPage';
import type { ShipperRating } from '../../src/shipper/account/ShipperRatePage';
import type { RepairworkerProfile } from '../../src/worker/profile/profiles';
import type { Market } from '../market';
import { done, type Fields, type Handler, type Room, refused } from '../protocol';
import { giveJobsBack } from '../rules/orders';
import { personOf } from '../rules/people';
import { paymentNames } from '../rules/providerOrders';
import { keepFile } from '../rules/uploads';
import { contentPages, supportAddress } from '../tables/contentPages';
import type { Buyer, Provider, Shipper, Staff } from '../tables/people';

/**
 * Whoever can own an account. Handlers that are generic over Row may count only on what these four
 * share, such as id, gone, phone and about.
 */
type Owner = Buyer | Provider | Shipper | Staff;

/**
 * Ties a role to its rows. The list from `of` may be new on each call, but it has to hold the
 * market's own row objects, since setters change them in place and others compares them by
 * identity.
 */
interface Accounts<Row extends Owner> {
  of: (market: Market) => Row[];
  /** What its calls name the account by. */
  idField: string;
}

/**
 * Ids are numbers in the rows and text in the fields, hence String(id). A missing field is
 * undefined and matches nobody, and neither does a row that is gone, so callers have just one case
 * to refuse.
 */
const rowIn = <Row extends Owner>({ of, idField }: Accounts<Row>, fields: Fields, market: Market): Row | undefined =>
  of(market).find(({ id, gone }) => !gone && String(id) === fields[idField]);

/**
 * Providers are shops or repair companies and workers, told apart by is_product; a repair
 * company's id sent as sellerID therefore finds nothing.
 */
const shops: Accounts<Provider> = {
  of: ({ providers }) => providers.filter(({ is_product }) => is_product),
  idField: 'sellerID',
};
/**
 * Repair workers live in two tables: providers without is_product, and the staff whom companies
 * took on. Code that uses this list must cope with both shapes, as avatar does.
 */
const workers: Accounts<Provider | Staff> = {
  of: ({ providers, staff }) => [...providers.filter(({ is_product }) => !is_product), ...staff],
  idField: 'repairworkerID',
};
const buyers: Accounts<Buyer> = { of: ({ buyers }) => buyers, idField: 'nguoilienhe' };
const couriers: Accounts<Shipper> = { of: ({ shippers }) => shippers, idField: 'ShipID' };

/**
 * Calls for the same role don't agree on the field that names the account. This copies the
 * accounts under another field name and leaves the original as it was.
 */
const by = <Row extends Owner>(accounts: Accounts<Row>, idField: string): Accounts<Row> => ({ ...accounts, idField });

/** Changes something of an account; nobody has a blank name or address. */
const change =
  <Row extends Owner>(
    accounts: Accounts<Row>,
    field: string,
    set: (row: Row, value: string, fields: Fields) => unknown,
  ): Handler =>
  (fields, market) => {
    const row = rowIn(accounts, fields, market);
    const value = fields[field];
    // Trimming serves only the test for blank text; the setter gets the value as it was sent. The
    // text "0" is not blank and passes, which online needs to store a 0.
    if (!row || !value?.trim()) return refused();
    set(row, value, fields);
    return done();
  };

/** Who else of the same role has a value. */
const others =
  <Row extends Owner>(accounts: Accounts<Row>, field: string, has: (row: Row) => string): Handler =>
  (fields, market) => {
    // The asker must be known, because their own row has to be left out: keeping one's own email
    // or phone is no clash.
    const self = rowIn(accounts, fields, market);
    if (!self) return refused();
    // Values must be equal to the letter, and accounts that are gone hold nothing back. An empty
    // list in the answer means that nobody else has the value.
    const same = accounts.of(market).filter((row) => row !== self && !row.gone && has(row) === fields[field]);
    return done(same.map(({ id }) => ({ id })));
  };

/**
 * Handler for a new profile picture, sent in the field avatar; `set` decides under which field of
 * the row the path goes.
 */
const picture =
  <Row extends Owner>(accounts: Accounts<Row>, set: (row: Row, path: string) => unknown): Handler =>
  (fields, market) => {
    const row = rowIn(accounts, fields, market);
    // The file is kept only once the account is known. An unknown account and a file that keepFile
    // turns down both end as an undefined path, so one test refuses both.
    const path = row && keepFile(market, fields.avatar, 'image');
    if (!path) return refused();
    set(row, path);
    return done();
  };

/** Whoever deletes the account is gone, with all that was for sale. What is done goes on naming them. */
const remove =
  <Row extends Owner>(accounts: Accounts<Row>): Handler =>
  (fields, market) => {
    const row = rowIn(accounts, fields, market);
    if (!row) return refused();
    // The row stays, so its id still leads to a name. Emptying the phone frees the number: the
    // search for repair workers by phone doesn't look at gone, and it looks for numbers that start
    // with 0, which an empty text never equals.
    Object.assign(row, { gone: true, phone: '' });
    // Deleted goods can't be shown again, as the handlers that switch their state refuse them. The
    // loop runs for every role and matches by id alone, so it relies on ids not being shared
    // between roles.
    for (const good of [...market.products, ...market.services]) {
      if (good.nhacungcap_id === row.id) good.state = 'deleted';
    }
    giveJobsBack(market, row.id);
    return done();
  };

/** Stores it with the person, or with what the person tells. */
const kept = (key: string) => (row: Owner, value: string) => Object.assign(row, { [key]: value });
/**
 * Writes into row.about, where kept writes on the row itself. The key has to be the one that the
 * profile builders below read: told('login') comes back as username, told('hours') as giolamviec.
 */
const told = (key: string) => (row: Owner, value: string) => Object.assign(row.about, { [key]: value });

/**
 * Moves the address together with its coordinates, which arrive as text and are stored as numbers.
 * UpshopCompanyAddress goes through kept instead and changes the address alone.
 */
const place = (row: Provider | Staff, address: string, { lat, lng }: Fields) =>
  Object.assign(row, { address, lat: Number(lat), lng: Number(lng) });

/**
 * A provider keeps its picture in files, without the leading slash; staff and couriers keep the
 * whole path in avatar. The presence of files on the row tells which, so "/a.jpg" becomes "a.jpg"
 * for a provider and stays "/a.jpg" for the others.
 */
const avatar = (row: Provider | Staff | Shipper, path: string) =>
  Object.assign(row, 'files' in row ? { files: path.slice(1) } : { avatar: path });

/**
 * Builds the buyer's profile. The photo is stored as a path with its leading slash and gets the
 * origin and /upload only here; without a photo nothing is put in front. The uid is made from the
 * phone, so it changes when the phone does. A buyer without a payment method gets an empty id, but
 * the name that stands at 0.
 */
const customer = (market: Market, buyer: Buyer): CustomerProfile => ({
  fullname: buyer.fullname,
  didong: buyer.phone,
  timestart: buyer.joined,
  uid: `uid-${buyer.phone}`,
  photo_url: buyer.photo && `${market.origin}/upload${buyer.photo}`,
  email: buyer.about.email,
  gender: buyer.about.gender,
  ngaysinh: buyer.about.birthday || undefined,
  loaithanhtoan_id: buyer.paymentMethod ?? '',
  payment: paymentNames[buyer.paymentMethod ?? 0] ?? '',
});

/**
 * Renames the fields of a shop to those its profile page reads. is_online carries about.offline as
 * it is, and online stores it the same way, so what was sent is what comes back.
 */
const shop = ({ name, files, phone, address, lat, lng, about }: Provider): ShopProfile => ({
  files,
  shop_name: name,
  username: about.login,
  sdt: phone,
  email: about.email,
  diachi: address,
  lat,
  lng,
  loaihinh_id: String(about.kind),
  company: about.company,
  masothue: about.taxCode,
  tennhacungcap: about.representative,
  giolamviec: about.hours,
  is_online: about.offline,
  country_name: 'Việt Nam',
});

/**
 * Serves both providers and staff. The picture is looked up through personOf by id, since the two
 * keep it in different fields.
 */
const worker = (market: Market, row: Provider | Staff): RepairworkerProfile => ({
  image: personOf(market, row.id)?.avatar,
  hoten: row.name,
  sdt: row.phone,
  email: row.about.email,
  loaihinh_id: String(row.about.kind),
  shop_name: row.about.company,
  masothue: row.about.taxCode,
  diachi: row.address,
  lat: row.lat,
  lng: row.lng,
  is_online: row.about.offline,
});

/** Whoever gives deliveries back collects points; ten of them cost a day of work. */
function rating({ orders }: Market, { id, stars }: Shipper): ShipperRating {
  // Only orders of kind 1 that are assigned to the courier count. Stages after Stage.done are the
  // lost ones, so this depends on the order of the values in Stage.
  const own = orders.filter(({ kind, assigned }) => kind === 1 && assigned === id);
  const lost = own.filter(({ stage }) => stage > Stage.done).length;
  // Without stars this is 0 / 0, NaN; the grade below then takes the text instead, so it never
  // shows. Stars of 5, 4 and 4 average 4.33 and read "4,3", with a decimal comma.
  const average = stars.reduce((sum, star) => sum + star, 0) / stars.length;
  const grade = stars.length ? average.toFixed(1).replace('.', ',') : 'Chưa có';
  // With 25 lost deliveries mucphat is 2, as only full tens count. With 3 lost out of 8, huydon is
  // 37.5 rounded to "38%"; a courier without orders divides by 1 and gets "0%".
  return {
    danhgia: stars.length ? `${grade}/5` : grade,
    labeldanhgia: 'Trung bình số sao mà khách hàng đã cho.',
    diemphat: lost,
    diemphattuantruoc: 0,
    mucphat: Math.floor(lost / 10),
    huydon: `${Math.round((lost / Math.max(own.length, 1)) * 100)}%`,
    labelhuydon: 'Tỷ lệ đơn bị hủy hoặc hoàn trả trong các đơn đã nhận.',
    diemdanhgia: grade,
    labeldiemdanhgia: 'Trung bình số sao mà khách hàng đã cho.',
  };
}

/**
 * The same shops for the calls that name them by id instead of sellerID.
 */
const shopById = by(shops, 'id');

/**
 * Both kinds of accounts have an about, which is all the setter touches; the cast only lets one
 * handler serve them both.
 */
const online = (accounts: Accounts<Provider | Staff> | Accounts<Provider>): Handler =>
  change(accounts as Accounts<Provider>, 'is_online', ({ about }, value) =>
    Object.assign(about, { offline: Number(value) }),
  );

/** What everyone tells of themselves, and the market of itself. */
export const profiles: Room = {
  scripts: {
    'profile_customer.php': (fields, market) => {
      const buyer = rowIn(buyers, fields, market);
      return buyer ? done(customer(market, buyer)) : refused();
    },
    'update-payment-default.php': change(buyers, 'payment_id', (buyer, id) =>
      Object.assign(buyer, { paymentMethod: Number(id) }),
    ),
    'upAvatarCustomer.php': picture(buyers, kept('photo')),
    'upAvatarShipper.php': picture(couriers, avatar),

    'SellerInfo.php': (fields, market) => {
      const row = rowIn(shops, fields, market);
      return row ? done(shop(row)) : refused();
    },
    'ChangeAvatarShop.php': picture(shops, avatar),

    'RepairworkerInfo.php': (fields, market) => {
      const row = rowIn(workers, fields, market);
      return row ? done(worker(market, row)) : refused();
    },
    'ChangeAvatarRepairworker.php': picture(workers, avatar),
    'GetInfoCompany.php': () => done({ email: supportAddress }),
    'InsertShipperSupport.php': ({ message, ShipperID }, market) => {
      const courier = rowIn(by(couriers, 'ShipperID'), { ShipperID: ShipperID ?? '' }, market);
      // An unknown courier and a blank message get the same refusal.
      return courier && message?.trim() ? done() : refused('Vui lòng nhập nội dung cần hỗ trợ');
    },
    'shipperrate.php': (fields, market) => {
      const courier = rowIn(by(couriers, 'shipper_id'), fields, market);
      return courier ? done(rating(market, courier)) : refused();
    },
  },
  get: {
    general: ({ flag }) => {
      // Flags count from 1, so "1" gives the first page. A missing flag, 0 or one past the end
      // finds no page and is refused.
      const content = contentPages[Number(flag) - 1];
      return content ? done([{ content }]) : refused();
    },
    uAccountUser: remove(buyers),
    uAccountShipper: remove(couriers),
    uAccountSeller: remove(shops),
    uAccountRepairworker: remove(workers),
    uOnlineSeller: online(shops),
    uOnlineRepairworker: online(workers),
    uAddressCompanyRepairworker: change(workers, 'diachi', place),
    uAddressCompanySeller: change(shops, 'diachi', place),
    checkexistemail: others(buyers, 'email', ({ about }) => about.email),
    checkexistphone: others(buyers, 'phone', ({ phone }) => phone),
    checkexistemailship: others(by(couriers, 'shipID'), 'email', ({ about }) => about.email),
    checkExistshopEmail: others(shopById, 'email', ({ about }) => about.email),
    checkExistshopPhoneNumber: others(shopById, 'phone', ({ phone }) => phone),
  },
  post: {
    changeNamecustomer: change(buyers, 'fullname', kept('fullname')),
    changePhonecustomer: change(buyers, 'phone', kept('phone')),
    changeEmailcustomer: change(buyers, 'email', told('email')),
    changegendercustomer: change(buyers, 'gender', told('gender')),
    changeNgaysinhcustomer: change(buyers, 'ngaysinh', told('birthday')),

    uphotenshipper: change(couriers, 'hoten', kept('fullname')),
    changeEmailshipper: change(by(couriers, 'shipID'), 'email', told('email')),
    upgendershipper: change(couriers, 'gioitinh', told('gender')),
    upngaysinhshipper: change(couriers, 'ngaysinh', told('birthday')),

    UpshopName: change(shopById, 'shop_name', kept('name')),
    UpshopUserName: change(shopById, 'username', told('login')),
    UpshopPhoneNumber: change(shopById, 'phone', kept('phone')),
    UpshopEmail: change(shopById, 'email', told('email')),
    UpshopCompanyName: change(shopById, 'company', told('company')),
    UpshopCompanyCode: change(shopById, 'masothue', told('taxCode')),
    UpshopCompanyPerson: change(shopById, 'tennhacungcap', told('representative')),
    UpshopCompanyAddress: change(shopById, 'diachi', kept('address')),
    UpshopWorkinghour: change(shopById, 'giolamviec', told('hours')),

    uNameRepairworker: change(workers, 'nameRepairworker', kept('name')),
    uEmailRepairworker: change(workers, 'emailRepairworker', told('email')),
    uNameCompanyRepairworker: change(workers, 'shop_name', told('company')),
    uCodeRepairworker: change(workers, 'codeRepairworker', told('taxCode')),
  },
};
