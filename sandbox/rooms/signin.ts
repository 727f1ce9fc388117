import { shownDate } from '../clock';
import type { Market } from '../market';
import { done, type Fields, type Handler, type Room, refused } from '../protocol';
import { usualWeek } from '../tables/hours';
import type { Provider } from '../tables/people';
import { newBusiness, nothingTold } from '../tables/profiles';
import { keepShop } from './dossiers';

/** Numbers are stored with their leading 0; a caller may send them without it. */
const phoneOf = ({ phone = '' }: Fields) => (phone.startsWith('0') ? phone : `0${phone}`);

function byPhone<T extends { phone: string }>(people: T[], fields: Fields, signUp: (phone: string) => T): T {
  const phone = phoneOf(fields);
  const known = people.find((person) => person.phone === phone);
  if (known) return known;
  const person = signUp(phone);
  people.push(person);
  return person;
}

const shownToday = ({ clock }: Market) => shownDate(clock.day(0));

const newProvider =
  (market: Market, is_product: 0 | 1) =>
  (phone: string): Provider => {
    const id = market.nextId();
    return {
      id,
      is_product,
      role: 0,
      phone,
      name: '',
      files: '',
      address: '',
      lat: 0,
      lng: 0,
      timejoin: shownToday(market),
      device_identifier: '',
      status: 1,
      week: usualWeek(id, is_product),
      about: newBusiness(),
    };
  };

/**
 * An earlier form signs a shop up together with what it tells of itself, in other words than the dossier. It names no
 * bank, so the dossier is still to come.
 */
function shopIn({ phoneNumber: phone, ...fields }: Fields): Fields | undefined {
  if (phone === undefined) return undefined;
  const { ShopName: shopName = '', Fullname: fullname = '', CompanyName: companyName = '', ...others } = fields;
  const {
    AddressBusiness: addressBusiness = '',
    TaxCode: taxCode = '',
    BankAcount: bankAccount = '',
    ...same
  } = others;
  return { ...same, phone, shopName, fullname, companyName, addressBusiness, taxCode, bankAccount };
}

/** The role of a company's people: they work like those who are alone, and offer nothing of their own. */
const EMPLOYED = 2;

/** Keeps the push token of the device on which a person signed in. */
const keepToken =
  (tables: ('buyers' | 'providers' | 'shippers' | 'staff')[], idField: string): Handler =>
  (fields, market) => {
    const people = tables.flatMap<{ id: number; device_identifier: string }>((table) => market[table]);
    const person = people.find(({ id }) => String(id) === fields[idField]);
    if (!person) return refused('Tài khoản không tồn tại');
    person.device_identifier = fields.device_identifier ?? '';
    return done();
  };

export const signin: Room = {
  scripts: {
    'login_newbie.php': (fields, market) => {
      const info = byPhone(market.buyers, fields, (phone) => {
        const id = market.nextId();
        market.savedFilters.push({ buyer: id, entries: [] });
        return {
          id,
          phone,
          fullname: '',
          diachi: '',
          device_identifier: '',
          partnerToken: '',
          photo: '',
          joined: shownToday(market),
          about: nothingTold(),
        };
      });
      return done({ info });
    },
    'RegisterSeller.php': (fields, market) => {
      const shops = market.providers.filter(({ is_product }) => is_product === 1);
      const told = shopIn(fields);
      const shop = byPhone(shops, told ?? fields, newProvider(market, 1));
      if (told && !keepShop(market, shop, told)) return refused('Hồ sơ chưa đầy đủ');
      if (!market.providers.includes(shop)) market.providers.push(shop);
      return done(String(shop.id));
    },
    'Login-Shipper.php': (fields, market) => {
      const info = byPhone(market.shippers, fields, (phone) => ({
        id: market.nextId(),
        phone,
        fullname: '',
        lat: 0,
        lng: 0,
        device_identifier: '',
        avatar: '',
        online: true,
        stars: [],
        complete: false,
        about: nothingTold(),
      }));
      Object.assign(info, { lat: Number(fields.latCurrent), lng: Number(fields.lngCurrent) });
      return { status: 1, info };
    },
    // Someone new is a company.
    'RegisterRepairWorker.php': (fields, market) => {
      const employed = market.staff.find(({ phone }) => phone === phoneOf(fields));
      if (employed) return done(employed.id, { role: String(EMPLOYED) });
      const workers = market.providers.filter(({ is_product }) => is_product === 0);
      const worker = byPhone(workers, fields, newProvider(market, 0));
      if (!market.providers.includes(worker)) market.providers.push(worker);
      return done(worker.id, { role: String(worker.role) });
    },
  },
  get: {
    gRoleRepairworker: ({ repairworkerID }, { providers, staff }) => {
      if (staff.some(({ id, gone }) => !gone && String(id) === repairworkerID)) return done([{ role: EMPLOYED }]);
      const worker = providers.find((one) => !one.is_product && !one.gone && String(one.id) === repairworkerID);
      return worker ? done([{ role: worker.role }]) : refused('Tài khoản không tồn tại');
    },
  },
  post: {
    updevice_identifier: keepToken(['buyers'], 'nguoilienhe'),
    uTokenSeller: keepToken(['providers'], 'id'),
    uTokenRepairworker: keepToken(['providers', 'staff'], 'id'),
    uptokenShipper: keepToken(['shippers'], 'shipID'),
    uptokenAhamovebyphone: (fields, { buyers }) => {
      const buyer = buyers.find(({ phone }) => phone === fields.didong);
      if (buyer) buyer.partnerToken = fields.token ?? '';
      return done();
    },
  },
};
