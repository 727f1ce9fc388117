import type { Market } from '../market';
import { done, type Fields, type Handler, listOf, type Room, refused } from '../protocol';
import { keepFile } from '../rules/uploads';
import { banks } from '../tables/banks';
import type { Provider } from '../tables/people';
import { countries, provinces } from '../tables/places';
import { businessTypes } from '../tables/profiles';
import { positionOf } from '../tables/streets';

/** Whether a table has a row of that id. */
export const has = (table: { id: number | string }[], id: string | undefined) =>
  table.some((row) => String(row.id) === id);

/** The paths under which pictures are kept; nothing when one of them is none. */
export function keepPhotos(market: Market, json: string | undefined): string[] | undefined {
  const paths = listOf<string>(json).map((photo) => keepFile(market, photo, 'image') ?? '');
  return paths.every(Boolean) ? paths : undefined;
}

/**
 * The account to which a provider wants its money is the first of those that it keeps. It is the owner's unless another
 * holder is told.
 */
export function keepAccount(market: Market, owner: number, fields: Fields): void {
  const { fullname = '', nameAccount: holder = fullname, bankAccount: number = '', selectBankId } = fields;
  const bank = Number(selectBankId);
  const isKept = market.bankAccounts.some((one) => one.owner === owner && one.bank === bank && one.number === number);
  if (!isKept) market.bankAccounts.push({ id: market.nextId(), owner, holder, number, bank });
}

const SIDES = 2;
const COMPANY = '2';

/** What a shop tells of itself. One of the forms sends no position, and no holder of the bank account. */
const needed = ['shopName', 'fullname', 'addressBusiness', 'bankAccount'];

/** Stores what a shop tells of itself; false when something is missing. */
export function keepShop(market: Market, shop: Provider, fields: Fields): boolean {
  const { businessType, shopName = '', fullname = '', addressBusiness: address = '', lat, lng } = fields;
  const isCompany = businessType === COMPANY;
  const identity = keepPhotos(market, fields.ImgCMND);
  const licence = keepPhotos(market, fields.ImgBusiness);
  const isWhole =
    has(businessTypes, businessType) &&
    has(countries, fields.countrySelect) &&
    [...needed, ...(isCompany ? ['companyName', 'taxCode'] : [])].every((name) => fields[name]) &&
    identity?.length === SIDES &&
    (!isCompany || licence?.length === SIDES);
  if (!isWhole) return false;
  const position = lat === undefined ? positionOf(address) : { lat: Number(lat), lng: Number(lng) };
  Object.assign(shop, { name: shopName, address, ...position });
  Object.assign(shop.about, { kind: Number(businessType), company: fields.companyName, taxCode: fields.taxCode });
  shop.about.representative = fullname;
  shop.dossier = { ...fields, ImgCMND: identity, ImgBusiness: licence };
  return true;
}

const fileSeller: Handler = (fields, market) => {
  const shop = market.providers.find(
    ({ id, is_product, gone }) => is_product && !gone && String(id) === fields.sellerID,
  );
  if (!shop || !has(banks, fields.selectBankId)) return refused();
  if (fields.nameAccount === '' || !keepShop(market, shop, fields)) return refused('Hồ sơ chưa đầy đủ');
  shop.status = 2;
  keepAccount(market, shop.id, fields);
  return done();
};

const courierOf = ({ shippers }: Market, { shipperID }: Fields) =>
  shippers.find(({ id, gone }) => !gone && String(id) === shipperID);

/** What couriers upload, by kind: the field that holds it, and that names it in the answer. */
const courierFiles: Record<string, string> = {
  UpAvatarFile: 'AvatarFile',
  UpCMNDFile: 'listCMNDFile',
  UpLicenseFile: 'listLicenseFile',
  UpCVFile: 'CVFile',
  UplistCarFile: 'listCarFile',
  UplistVehicleRegistration: 'listVehicleRegistration',
  UpCarInsurance: 'CarInsurance',
};

const uploadOfCourier: Handler = (fields, market) => {
  const name = courierFiles[fields.method ?? ''];
  if (!name || !courierOf(market, fields)) return refused();
  const sent = fields[name] ?? '';
  const stored =
    name === 'CVFile'
      ? keepFile(market, sent, 'application/pdf')
      : name === 'AvatarFile'
        ? sent && keepFile(market, sent, 'image')
        : keepPhotos(market, sent);
  return stored === undefined ? refused() : done(null, { [name]: stored });
};

const fileCourier: Handler = (fields, market) => {
  const courier = courierOf(market, fields);
  const { provinceID, bankID, AvatarFile: avatar = '', CVFile = '' } = fields;
  if (!courier || !has(provinces, provinceID) || (bankID && !has(banks, bankID))) return refused();
  const lists = ['listCMNDFile', 'listLicenseFile', 'listCarFile', 'listVehicleRegistration', 'CarInsurance'];
  const papers = [CVFile, ...lists.flatMap((name) => listOf<string>(fields[name])), ...(avatar ? [avatar] : [])];
  if (!papers.every((path) => market.uploads.has(path))) return refused('Hồ sơ chưa đầy đủ');
  Object.assign(courier, { fullname: fields.Fullname, avatar, complete: true, dossier: fields });
  courier.about.email = fields.Email ?? '';
  return done();
};

/** What people hand in before they may sell, deliver or repair. */
export const dossiers: Room = {
  scripts: {
    'UpdateRecordSeller.php': fileSeller,
    'get-combo-shipperregister.php': () => done(null, { provices: provinces, banks }),
    'upload-file-register-shipper.php': uploadOfCourier,
    'Save-info-Shipper.php': fileCourier,
  },
  get: {
    gcombobusiness: () => done(businessTypes),
    gcombocountry: () => done(countries),
    gComboProvince: () => done(provinces),
  },
};
