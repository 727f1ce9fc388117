import type { Market } from '../market';
import { done, type Fields, type Handler, listOf, type Room, refused } from '../protocol';
import { keepFile } from '../rules/uploads';
import { banks } from '../tables/banks';
import { countries, provinces } from '../tables/places';
import { businessTypes } from '../tables/profiles';

/** Whether a table has a row of that id. */
export const has = (table: { id: number | string }[], id: string | undefined) =>
  table.some((row) => String(row.id) === id);

/** The paths under which pictures are kept; nothing when one of them is none. */
export function keepPhotos(market: Market, json: string | undefined): string[] | undefined {
  const paths = listOf<string>(json).map((photo) => keepFile(market, photo, 'image') ?? '');
  return paths.every(Boolean) ? paths : undefined;
}

/** The account to which a provider wants its money is the first of those that it keeps. */
export function keepAccount(market: Market, owner: number, fields: Fields): void {
  const { nameAccount: holder = '', bankAccount: number = '', selectBankId } = fields;
  const bank = Number(selectBankId);
  const isKept = market.bankAccounts.some((one) => one.owner === owner && one.bank === bank && one.number === number);
  if (!isKept) market.bankAccounts.push({ id: market.nextId(), owner, holder, number, bank });
}

const SIDES = 2;
const COMPANY = '2';

const fileSeller: Handler = (fields, market) => {
  const { sellerID, businessType, countrySelect, selectBankId } = fields;
  const shop = market.providers.find(({ id, is_product, gone }) => is_product && !gone && String(id) === sellerID);
  const isKnown = has(businessTypes, businessType) && has(countries, countrySelect) && has(banks, selectBankId);
  if (!shop || !isKnown) return refused();

  const isCompany = businessType === COMPANY;
  const identity = keepPhotos(market, fields.ImgCMND);
  const licence = keepPhotos(market, fields.ImgBusiness);
  const needed = ['shopName', 'fullname', 'addressBusiness', 'bankAccount', 'nameAccount'];
  const isWhole =
    [...needed, ...(isCompany ? ['companyName', 'taxCode'] : [])].every((name) => fields[name]) &&
    identity?.length === SIDES &&
    (!isCompany || licence?.length === SIDES);
  if (!isWhole) return refused('Hồ sơ chưa đầy đủ');

  const { shopName = '', addressBusiness: address = '', lat, lng } = fields;
  Object.assign(shop, { name: shopName, address, lat: Number(lat), lng: Number(lng), status: 2 });
  Object.assign(shop.about, { kind: Number(businessType), company: fields.companyName, taxCode: fields.taxCode });
  shop.about.representative = fields.fullname ?? '';
  keepAccount(market, shop.id, fields);
  shop.dossier = { ...fields, ImgCMND: identity, ImgBusiness: licence };
  return done();
};

const courierOf = ({ shippers }: Market, { shipperID }: Fields) =>
  shippers.find(({ id, gone }) => !gone && String(id) === shipperID);

/** What couriers upload, by kind: the field that holds it, and that names it in the answer. */
const courierFiles: Record<string, string> = {
  ...{ UpAvatarFile: 'AvatarFile', UpCMNDFile: 'listCMNDFile', UpLicenseFile: 'listLicenseFile', UpCVFile: 'CVFile' },
  ...{ UplistCarFile: 'listCarFile', UplistVehicleRegistration: 'listVehicleRegistration' },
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
