import { type UploadStep, uploadInTurn } from '~/marketplace/dossier/upload';

/** What a repair worker or company shows of itself. Pictures are data URLs. */
export interface Papers {
  identity: string[];
  /** None for someone whom a company enrols: nobody asks for it. */
  licence?: string[];
  portrait: string[];
  degree: string[];
  criminalRecord: File | undefined;
  insurance: string[];
}

type Stored = 'CMNDRepairworker' | 'ImageBusiness' | 'ImageAvatar' | 'ImageDegree' | 'CVFile' | 'InsuranceRepairworker';

const photos = (method: string, field: string, held: string[], stored: Stored): UploadStep<Stored> => ({
  method,
  field,
  stored,
  content: JSON.stringify(held),
});

/** Uploads the papers, also those of a company's new worker, under the account that sends them. */
export function uploadPapers(papers: Papers, repairworkerID: string): Promise<Partial<Record<Stored, unknown>>> {
  const { identity, licence, portrait, degree, criminalRecord, insurance } = papers;
  const [face] = portrait;
  return uploadInTurn<Stored>(
    { script: 'UploadFileRepairworker.php', owner: { repairworkerID }, maySpareEmpty: true },
    [
      photos('uIdentityCardRepairworker', 'ImgCMND', identity, 'CMNDRepairworker'),
      ...(licence ? [photos('uBusinessRepairworker', 'ImgBusiness', licence, 'ImageBusiness')] : []),
      {
        method: 'uAvatarRepairworker',
        field: 'imgAvatar',
        stored: 'ImageAvatar',
        content: face ? JSON.stringify(face) : '',
      },
      photos('uDegreeRepairworker', 'imageDegree', degree, 'ImageDegree'),
      { method: 'uCVRepairworker', field: 'CVFile', content: criminalRecord, stored: 'CVFile' },
      photos('uInsuranceRepairworker', 'imageInsurance', insurance, 'InsuranceRepairworker'),
    ],
  );
}
