/*
 * Takes in the dossiers of repair companies and workers. Files come first: each upload is stored
 * and answered with its path, and a later save names those paths next to the written details. A
 * save goes through only when every text is there and each paper has its exact number of files
 * among the market's uploads. Filing as a company gives the provider role 0, which it needs before
 * it can take on staff; staff get rows of their own.
 */
import { nationalDigits } from '../../src/core/format/contacts';
import type { Market } from '../market';
import { done, type Fields, type Handler, listOf, type Room, refused } from '../protocol';
import { keepFile } from '../rules/uploads';
import { banks } from '../tables/banks';
import { countries, provinces } from '../tables/places';
import { businessTypes, newBusiness } from '../tables/profiles';
import { has, keepAccount, keepPhotos } from './dossiers';

/**
 * Finds only repair companies and workers with an account of their own. Staff aren't among them,
 * so they can neither upload nor file.
 */
const providerOf = ({ providers }: Market, { repairworkerID }: Fields) =>
  providers.find(({ id, is_product, gone }) => !is_product && !gone && String(id) === repairworkerID);

/** What is uploaded: by kind, the field that holds it, and the key that tells how it was stored. */
const papers: Record<string, [field: string, stored: string]> = {
  uIdentityCardRepairworker: ['ImgCMND', 'CMNDRepairworker'],
  uBusinessRepairworker: ['ImgBusiness', 'ImageBusiness'],
  uAvatarRepairworker: ['imgAvatar', 'ImageAvatar'],
  uDegreeRepairworker: ['imageDegree', 'ImageDegree'],
  uCVRepairworker: ['CVFile', 'CVFile'],
  uInsuranceRepairworker: ['imageInsurance', 'InsuranceRepairworker'],
};

/**
 * The papers arrive in three forms: the CV as one PDF, the avatar as one JSON value, the rest as
 * photos for keepPhotos. The brackets turn the avatar's value into a list of one, so that listOf
 * can read it.
 */
const keepPaper = (market: Market, field: string, sent = '') => {
  if (field === 'CVFile') return keepFile(market, sent, 'application/pdf');
  if (field === 'imgAvatar') return keepFile(market, listOf(`[${sent}]`)[0], 'image');
  return keepPhotos(market, sent);
};

const upload: Handler = (fields, market) => {
  // The field method picks the paper. An unknown one gives no pair, and both names stay undefined.
  const [field, key] = papers[fields.method ?? ''] ?? [];
  if (!field || !key || !providerOf(market, fields)) return refused();
  const stored = keepPaper(market, field, fields[field]);
  // Works for a single path as well as for a list, since both have a length; undefined, an empty
  // text and an empty list all count as no file.
  return stored?.length ? done(null, { [key]: stored }) : refused('Không có tệp nào');
};

/** The stored files that a save names: one as it is or as JSON, several as JSON. */
const pathsOf = (text = '') => (text.startsWith('/') ? [text] : listOf<string | string[]>(`[${text}]`).flat());

/** What has to be told, and of how many files a paper consists. */
interface Needs {
  texts: string[];
  files: Record<string, number>;
}

const isWhole = ({ uploads }: Market, fields: Fields, { texts, files }: Needs) =>
  texts.every((name) => fields[name]) &&
  Object.entries(files).every(([name, count]) => {
    // For ImgCMND, '["/a.jpg","/b.jpg"]' is wrapped, parsed and flattened to two paths and fits
    // the count of 2, while "/a.jpg" alone gives one and fails. A missing field gives none.
    const paths = pathsOf(fields[name]);
    // The count has to match exactly, so a file too many fails as well. Paths that the market
    // didn't store itself are turned down.
    return paths.length === count && paths.every((path) => uploads.has(path));
  });

/**
 * What companies and independent workers both have to tell. Employed workers have a list of their
 * own, without a bank account.
 */
const always = ['fullname', 'addressBusiness', 'bankAccount', 'nameAccount'];
const company: Needs = {
  texts: [...always, 'shopName', 'companyName', 'taxCode'],
  files: { ImgCMND: 2, ImgBusiness: 2 },
};
const workerFiles = { ImgCMND: 2, ImageAvatar: 1, ImageDegree: 2, CVFile: 1 };
const person: Needs = { texts: [...always, 'emailRepairworker'], files: workerFiles };
const employed: Needs = {
  texts: ['fullname', 'addressBusiness', 'emailRepairworker', 'infomationEmergency'],
  files: workerFiles,
};

/**
 * A missing address becomes an empty text; isWhole has already refused that case wherever this is
 * used.
 */
const placeOf = ({ addressBusiness = '', lat, lng }: Fields) => ({
  address: addressBusiness,
  lat: Number(lat),
  lng: Number(lng),
});

/**
 * Files the dossier of a provider who works alone or as a company. All checks stand before the
 * first change, so a refused dossier leaves the provider as it was.
 */
const fileProvider: Handler = (fields, market) => {
  const { businessType, fullname = '', shopName = '', selectProvinceValue, countrySelect } = fields;
  const provider = providerOf(market, fields);
  // Type 1 is a person; every other known type files as a company.
  const isPerson = businessType === '1';
  const isKnown =
    has(businessTypes, businessType) &&
    has(banks, fields.selectBankId) &&
    (isPerson ? has(provinces, selectProvinceValue) : has(countries, countrySelect));
  if (!provider || !isKnown) return refused();
  if (!isWhole(market, fields, isPerson ? person : company)) return refused('Hồ sơ chưa đầy đủ');
  // The role decides about later calls: enrol accepts only an employer with role 0. The request is
  // kept whole as the dossier.
  Object.assign(provider, placeOf(fields), { status: 2, role: isPerson ? 1 : 0, dossier: fields });
  provider.name = isPerson ? fullname : shopName;
  keepAccount(market, provider.id, fields);
  provider.about.kind = isPerson ? 1 : 2;
  provider.about.representative = fullname;
  if (isPerson) {
    // Providers keep their picture without the leading slash, in the same form in which a later
    // change of avatar stores it.
    provider.files = pathsOf(fields.ImageAvatar)[0]?.slice(1) ?? '';
    provider.about.email = fields.emailRepairworker ?? '';
  } else {
    Object.assign(provider.about, { company: fields.companyName, taxCode: fields.taxCode });
  }
  return done();
};

/** Numbers are stored with their leading 0, however they were typed. */
const phoneOf = (typed = '') => `0${nationalDigits(typed)}`;

/** The repair workers who have a number. */
const withPhone = ({ providers, staff }: Market, typed: string | undefined) =>
  [...providers.filter(({ is_product }) => !is_product), ...staff].filter(({ phone }) => phone === phoneOf(typed));

/**
 * Takes on a worker for a company. The new row goes to staff and points back to its employer
 * through company.
 */
const enrol: Handler = (fields, market) => {
  const { fullname = '', phoneRepairworker = '', emailRepairworker: email = '' } = fields;
  const employer = providerOf(market, fields);
  // A provider without a role, or with that of a person, can't employ anyone. An unknown one fails
  // the same test, as undefined is not 0.
  if (employer?.role !== 0 || !has(provinces, fields.selectProvinceValue)) return refused();
  // The digits have to be tested on their own: phoneOf would turn an empty number into a plain
  // "0", which looks like a value.
  if (!nationalDigits(phoneRepairworker) || !isWhole(market, fields, employed)) return refused('Hồ sơ chưa đầy đủ');
  // A number may belong to one repair worker only, whether provider or staff. Both sides are
  // compared in stored form, so another way of typing it doesn't get around this.
  if (withPhone(market, phoneRepairworker).length) return refused('Số điện thoại đã tồn tại');
  market.staff.push({
    id: market.nextId(),
    company: employer.id,
    name: fullname,
    phone: phoneOf(phoneRepairworker),
    avatar: pathsOf(fields.ImageAvatar)[0] ?? '',
    device_identifier: '',
    ...placeOf(fields),
    about: { ...newBusiness(), email },
    dossier: fields,
  });
  return done();
};

/** What repair companies and workers hand in, and whom companies take on. */
export const repairDossiers: Room = {
  scripts: {
    'UploadFileRepairworker.php': upload,
    'UpdateRecordRepairworker.php': fileProvider,
    'AddRepairworker.php': enrol,
  },
  get: {
    // An empty list tells that the number is still free; enrol runs the same search again when it
    // saves.
    gCheckexistRepairWorker: ({ phone }, market) => done(withPhone(market, phone).map(({ id }) => ({ id }))),
  },
};
