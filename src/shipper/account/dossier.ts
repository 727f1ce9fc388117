/*
 * Files a courier's registration and tells whether a courier already counts as registered. The ids
 * that loadChoices offers for provinces and banks are what a dossier carries. Filing takes two
 * stages: the documents are uploaded first, and then one request saves the text fields together
 * with what the uploads returned. The check for completeness is independent of this and reads the
 * courier's profile.
 */
import { requestUrl } from '~/core/backend/client';
import { accepted, isSet, listOf } from '~/core/backend/reply';
import type { BankOption } from '~/marketplace/bank/banks';
import type { ProvinceOption } from '~/marketplace/dossier/options';
import { storedText, type UploadStep, uploadInTurn } from '~/marketplace/dossier/upload';
import { loadShipperProfile } from '../profile';

interface Choices {
  provices: ProvinceOption[];
  banks: BankOption[];
}

/** The cities and banks that couriers choose from. */
export async function loadChoices(): Promise<Choices> {
  // The two lists are read from the accepted reply itself and not from a data field inside it.
  const { provices, banks } = accepted(await requestUrl<null, Choices>('get-combo-shipperregister.php', 'post'));
  return { provices: listOf(provices), banks: listOf(banks) };
}

/**
 * The literal names feed the type below, so adding one here makes it a required text field of
 * every dossier. It reaches the backend only if fileDossier sends it too.
 */
export const textNames = [
  ...(['fullname', 'address', 'email', 'identityNumber', 'licenceNumber', 'emergency'] as const),
  ...(['bankAccount', 'beneficiary', 'registrationNumber', 'insuranceNumber'] as const),
];

/** What a courier tells before the first order. Photos are data URLs. */
export interface CourierDossier extends Record<(typeof textNames)[number], string> {
  province: ProvinceOption['id'];
  /**
   * Undefined stands for no chosen bank; fileDossier then sends empty text for both the id and the
   * title.
   */
  bank: { id: BankOption['id']; title: string } | undefined;
  portrait: string;
  identity: string[];
  licence: string[];
  criminalRecord: File | undefined;
  vehicle: string[];
  registration: string[];
  insurance: string[];
}

/** The kinds of documents in the order in which they are uploaded. Each is stored under the name of its field. */
const documentsOf = (dossier: CourierDossier) => {
  // Key keeps the literal field name in the type of the step, where a plain string would lose it.
  const step = <Key extends string>(method: string, field: Key, content: UploadStep<Key>['content']) => ({
    method,
    field,
    content,
    stored: field,
  });
  // Each list of photos becomes one JSON text, so two photos travel as an array of two strings in
  // a single step, and an empty list as "[]". The portrait is already text, and the criminal
  // record goes as a File, or as undefined if there is none.
  return [
    step('UpAvatarFile', 'AvatarFile', dossier.portrait),
    step('UpCMNDFile', 'listCMNDFile', JSON.stringify(dossier.identity)),
    step('UpLicenseFile', 'listLicenseFile', JSON.stringify(dossier.licence)),
    step('UpCVFile', 'CVFile', dossier.criminalRecord),
    step('UplistCarFile', 'listCarFile', JSON.stringify(dossier.vehicle)),
    step('UplistVehicleRegistration', 'listVehicleRegistration', JSON.stringify(dossier.registration)),
    step('UpCarInsurance', 'CarInsurance', JSON.stringify(dossier.insurance)),
  ];
};

export async function fileDossier(dossier: CourierDossier, shipperID: string): Promise<void> {
  // The request below needs these results, so it waits for the uploads. If they throw, nothing is
  // saved.
  const stored = await uploadInTurn(
    { script: 'upload-file-register-shipper.php', owner: { shipperID } },
    documentsOf(dossier),
  );
  // For the portrait and the criminal record a missing result is replaced by empty text before
  // String sees it, which would otherwise send the word "undefined".
  accepted(
    await requestUrl('Save-info-Shipper.php', 'post', {
      provinceID: dossier.province,
      Fullname: dossier.fullname,
      AvatarFile: String(stored.AvatarFile ?? ''),
      Address: dossier.address,
      Email: dossier.email,
      listCMNDFile: storedText(stored.listCMNDFile),
      CMNDNum: dossier.identityNumber,
      listLicenseFile: storedText(stored.listLicenseFile),
      LicenseNum: dossier.licenceNumber,
      UrgentInformation: dossier.emergency,
      bankID: dossier.bank?.id ?? '',
      SelectBankName: dossier.bank?.title ?? '',
      BankAccountNum: dossier.bankAccount,
      BeneficiaryName: dossier.beneficiary,
      listCarFile: storedText(stored.listCarFile),
      listVehicleRegistration: storedText(stored.listVehicleRegistration),
      VehicleRegistrationNum: dossier.registrationNumber,
      CarInsurance: storedText(stored.CarInsurance),
      CarInsuranceNum: dossier.insuranceNumber,
      CVFile: String(stored.CVFile ?? ''),
      shipperID,
    }),
  );
}

/**
 * A role that is set is the sign of completeness. If the profile is absent, isSet receives
 * undefined; if loading rejects, the rejection reaches the caller instead of an answer.
 */
export const isComplete = async (shipperID: string): Promise<boolean> =>
  isSet((await loadShipperProfile(shipperID))?.role);
