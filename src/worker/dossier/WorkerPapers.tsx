import { type ReactNode, useState } from 'react';
import { AddressPart } from '~/marketplace/dossier/AddressSheet';
import { SIDES, useBothSides } from '~/marketplace/dossier/bothSides';
import type { ProvinceOption } from '~/marketplace/dossier/options';
import { PdfField } from '~/marketplace/dossier/PdfField';
import { PhotoPart } from '~/marketplace/dossier/PhotoPart';
import { ProvincePart } from '~/marketplace/dossier/ProvincePart';
import { type Typed, useTexts } from '~/marketplace/dossier/useTexts';
import { FormSection } from '~/marketplace/editor/FormSection';
import { TextPart } from '~/marketplace/editor/TextPart';
import { type Photos, usePhotos } from '~/marketplace/media/usePhotos';
import type { PlaceSearch } from '~/marketplace/places/placeSearch';

/** What repair workers hand in, alone or through their company, beside their name and identity. */
export function useWorkerPapers() {
  const [province, setProvince] = useState<ProvinceOption>();
  const [criminalRecord, setCriminalRecord] = useState<File>();
  const [texts, text] = useTexts('email', 'emergency');
  const portrait = usePhotos({ source: 'camera', most: 1, removal: 'Bạn muốn xóa ảnh chân dung này ?' });
  const degree = useBothSides('Bạn muốn xóa ảnh bằng cấp này ?');
  const insurance = useBothSides('Bạn muốn xóa ảnh bảo hiểm tai nạn này ?');
  return { province, setProvince, criminalRecord, setCriminalRecord, texts, text, portrait, degree, insurance };
}

interface Props {
  title?: string;
  papers: ReturnType<typeof useWorkerPapers>;
  provinces: ProvinceOption[];
  name: Typed;
  phone: ReactNode;
  identity: Photos;
  search: PlaceSearch;
  addressLabel: string;
  emergencyHint: string;
}

export const WorkerPapers = ({ papers, provinces, identity, search, ...props }: Props) => (
  <>
    <FormSection title={props.title}>
      <ProvincePart provinces={provinces} value={papers.province} onPick={papers.setProvince} />
      <TextPart label="Họ tên thợ" placeholder="Nhập họ tên thợ" autocapitalize="words" {...props.name} />
      {props.phone}
    </FormSection>
    <FormSection title="Thông tin cá nhân">
      <PhotoPart label="Ảnh chân dung" photos={papers.portrait} most={1} />
      <AddressPart label={props.addressLabel} search={search} />
      <TextPart label="Email" placeholder="Nhập email" type="email" {...papers.text('email')} />
      <PhotoPart label="Số CMND/Căn cước/Hộ chiếu" photos={identity} most={SIDES} />
      <PhotoPart label="Bằng cấp" photos={papers.degree} most={SIDES} />
      <PdfField file={papers.criminalRecord} onPick={papers.setCriminalRecord} />
      <TextPart
        label="Thông tin liên hệ khẩn cấp"
        placeholder={props.emergencyHint}
        autocapitalize="words"
        {...papers.text('emergency')}
      />
      <PhotoPart label="Bảo hiểm tai nạn lao động (nếu có)" photos={papers.insurance} most={SIDES} />
    </FormSection>
  </>
);
