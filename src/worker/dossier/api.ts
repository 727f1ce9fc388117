import { get, requestUrl } from '~/core/backend/client';
import { accepted, equals, type Id, rowsOf, succeeded } from '~/core/backend/reply';
import { fullPhone } from '~/core/format/contacts';
import { storedText } from '~/marketplace/dossier/upload';
import type { PlacedAddress } from '~/marketplace/places/geocoding';
import { loadOwnStaff } from '../staff/api';
import { type Papers, uploadPapers } from './papers';

/** What of an account its dossier needs. */
export interface ProviderAccount {
  sdt?: string;
  /** 1 while the dossier is incomplete, 2 once it is. */
  status?: Id;
}

export const loadAccount = async (repairworkerID: string | null) =>
  rowsOf(await get<ProviderAccount[]>({ func: 'gInfoRepairworkerbyid', repairworkerID }));

export const isComplete = async (repairworkerID: string): Promise<boolean> =>
  equals((await loadAccount(repairworkerID))[0]?.status, 2);

type ProviderText =
  ('shopName' | 'fullname' | 'companyName' | 'taxCode') | ('email' | 'emergency' | 'bankAccount' | 'nameAccount');

/** What a company and someone who works alone tell: each leaves empty what only the other is asked for. */
export interface ProviderDossier extends Record<ProviderText, string> {
  kind: Id;
  country: Id;
  province: Id;
  bank: Id;
  place: PlacedAddress;
  papers: Papers;
  /** 1 asks to be listed as a genuine shop. */
  genuine: 0 | 1;
}

export async function fileDossier(dossier: ProviderDossier, repairworkerID: string): Promise<void> {
  const stored = await uploadPapers(dossier.papers, repairworkerID);
  accepted(
    await requestUrl('UpdateRecordRepairworker.php', 'post', {
      businessType: dossier.kind,
      countrySelect: dossier.country,
      shopName: dossier.shopName,
      fullname: dossier.fullname,
      companyName: dossier.companyName,
      addressBusiness: dossier.place.address,
      taxCode: dossier.taxCode,
      bankAccount: dossier.bankAccount,
      selectBankId: dossier.bank,
      ImgCMND: storedText(stored.CMNDRepairworker),
      ImgBusiness: storedText(stored.ImageBusiness),
      ImageAvatar: storedText(stored.ImageAvatar),
      ImageDegree: storedText(stored.ImageDegree),
      CVFile: storedText(stored.CVFile),
      Insurance: storedText(stored.InsuranceRepairworker),
      infomationEmergency: dossier.emergency,
      selectProvinceValue: dossier.province,
      emailRepairworker: dossier.email,
      nameAccount: dossier.nameAccount,
      lat: dossier.place.lat,
      lng: dossier.place.lng,
      dangki_chinhhang: dossier.genuine,
      repairworkerID,
    }),
  );
}

/** Someone whom a company takes on. */
export interface NewWorker {
  province: Id;
  name: string;
  phone: string;
  email: string;
  emergency: string;
  place: PlacedAddress;
  papers: Papers;
}

export async function enrol(worker: NewWorker, repairworkerID: string): Promise<void> {
  const stored = await uploadPapers(worker.papers, repairworkerID);
  accepted(
    await requestUrl('AddRepairworker.php', 'post', {
      selectProvinceValue: worker.province,
      fullname: worker.name,
      phoneRepairworker: worker.phone,
      addressBusiness: worker.place.address,
      ImgCMND: storedText(stored.CMNDRepairworker),
      ImageAvatar: String(stored.ImageAvatar ?? ''),
      ImageDegree: storedText(stored.ImageDegree),
      CVFile: String(stored.CVFile ?? ''),
      Insurance: storedText(stored.InsuranceRepairworker),
      infomationEmergency: worker.emergency,
      emailRepairworker: worker.email,
      lat: worker.place.lat,
      lng: worker.place.lng,
      repairworkerID,
    }),
  );
}

/** Whether a repair worker has the number already. Without an answer nobody is turned away: the save tells. */
export async function isTaken(phone: string): Promise<boolean> {
  try {
    const reply = await get<unknown[]>({ func: 'gCheckexistRepairWorker', phone });
    return succeeded(reply) && !!reply.data?.length;
  } catch {
    return false;
  }
}

/** Whether the number is that of one of the company's own people. */
export const isEmployed = async (phone: string, repairworkerID: string): Promise<boolean> =>
  (await loadOwnStaff(repairworkerID)).some(({ sdt }) => fullPhone(String(sdt)) === phone);
