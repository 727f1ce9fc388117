import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { useVisit } from '~/core/screen/frame';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useStart } from '~/core/screen/useStart';
import { useWork } from '~/core/screen/useWork';
import { NETWORK_CALM } from '~/core/texts';
import { Field } from '~/core/widgets/Field';
import { Form } from '~/core/widgets/Form';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { Picture } from '~/core/widgets/Picture';
import { BankField, type ChosenBank } from '~/marketplace/bank/BankField';
import { tightBankTitle } from '~/marketplace/bank/banks';
import type { ProvinceOption } from '~/marketplace/dossier/options';
import { PdfField } from '~/marketplace/dossier/PdfField';
import { CameraPart, PhotoPart } from '~/marketplace/dossier/PhotoPart';
import { ProvincePart } from '~/marketplace/dossier/ProvincePart';
import { TextPart } from '~/marketplace/dossier/TextPart';
import { useFiling } from '~/marketplace/dossier/useFiling';
import { useTexts } from '~/marketplace/dossier/useTexts';
import { FormPart, FormSection } from '~/marketplace/editor/FormSection';
import { choosePhotos } from '~/marketplace/media/choosePhotos';
import { type HeldPhotoSettings, usePhotos } from '~/marketplace/media/usePhotos';
import { fileDossier, isComplete, loadChoices, textNames } from './dossier';

const ROUTE = '/shipperprofileregister';
const HOME = '/shipperhome';

export function ShipperProfileRegisterPage() {
  const visit = useVisit(ROUTE);
  // Who goes back to a dossier goes on with it.
  const { entry } = useStart(visit, ({ step }) => step === visit.step);
  return (
    <Screen title={<LogoTitle />} back={HOME}>
      <h1 className="dossier-title">Hồ sơ người giao hàng</h1>
      {entry > 0 && <DossierForm key={entry} />}
    </Screen>
  );
}

const SIDES = 2;
const bothSides: HeldPhotoSettings = { source: 'camera', most: SIDES };
const allAround: HeldPhotoSettings = {
  ...{ ...bothSides, most: 5 },
  tooMany: 'Bạn chỉ có thể tải lên tối đa 5 ảnh.',
};

/** What couriers hand in before orders are offered to them. */
function DossierForm() {
  const dialogs = useDialogs();
  const work = useWork();
  const file = useFiling('shipper');
  const { data: choices } = useRecord({ key: 'choices', load: loadChoices, covered: true });
  const [province, setProvince] = useState<ProvinceOption>();
  const [bank, setBank] = useState<ChosenBank>();
  const [texts, text] = useTexts(...textNames);
  const [portrait, setPortrait] = useState('');
  const [criminalRecord, setCriminalRecord] = useState<File>();
  const identity = usePhotos(bothSides);
  const licence = usePhotos(bothSides);
  const vehicle = usePhotos(allAround);
  const registration = usePhotos(bothSides);
  const insurance = usePhotos(bothSides);

  const takePortrait = async () => {
    const [photo] = await choosePhotos({ source: 'camera' }, work, dialogs);
    if (photo) setPortrait(photo);
  };

  const send = () =>
    file({
      checks: [
        [!province, 'Vui lòng chọn thành phố!'],
        [!criminalRecord, 'Vui lòng chọn file lý lịch tư pháp!'],
      ],
      form: () => ({
        ...{ ...texts, province: province?.id ?? '', bank, portrait, criminalRecord },
        ...{ identity: identity.held, licence: licence.held, vehicle: vehicle.held },
        ...{ registration: registration.held, insurance: insurance.held },
      }),
      send: fileDossier,
      isComplete,
      failed: NETWORK_CALM,
      home: HOME,
    });

  return (
    <Form onSend={() => void send()}>
      <FormSection>
        <ProvincePart
          provinces={choices?.provices}
          load={async () => (await loadChoices()).provices}
          value={province}
          onPick={setProvince}
        />
        <TextPart label="Họ tên" placeholder="Nhập họ tên" {...text('fullname')} />
      </FormSection>

      <FormSection title="Thông tin cá nhân">
        <CameraPart label="Ảnh chân dung" onTake={() => void takePortrait()}>
          {portrait && <Picture className="portrait" src={portrait} alt="Ảnh chân dung" />}
        </CameraPart>
        <TextPart label="Địa chỉ cư trú" placeholder="Nhập địa chỉ" {...text('address')} />
        <TextPart label="Email" placeholder="Nhập email" type="email" {...text('email')} />
        <PhotoPart label="Số CMND/Căn cước/Hộ chiếu" photos={identity} most={SIDES}>
          <Field
            label="Số CMND/Căn cước/Hộ chiếu"
            placeholder="Nhập Số CMND/Căn cước/Hộ chiếu"
            number
            {...text('identityNumber')}
          />
        </PhotoPart>
        <PhotoPart label="Bằng lái xe" photos={licence} most={SIDES}>
          <Field label="Bằng lái xe" placeholder="Nhập số bằng lái" number {...text('licenceNumber')} />
        </PhotoPart>
        <PdfField file={criminalRecord} onPick={setCriminalRecord} />
        <TextPart label="Thông tin liên hệ khẩn cấp" placeholder="Tên + Số điện thoại" {...text('emergency')} />
      </FormSection>

      <FormSection title="Thông tin tài khoản ngân hàng">
        <FormPart label="Tên ngân hàng">
          <BankField
            banks={choices?.banks}
            load={async () => (await loadChoices()).banks}
            titleOf={tightBankTitle}
            value={bank}
            onPick={setBank}
          />
        </FormPart>
        <TextPart label="Tài khoản ngân hàng" placeholder="Nhập tài khoản" number {...text('bankAccount')} />
        <TextPart label="Tên người thụ hưởng" placeholder="Nhập tên người thụ hưởng" {...text('beneficiary')} />
      </FormSection>

      <FormSection title="Thông tin phương tiện">
        <PhotoPart label="Hình xe" photos={vehicle} />
        <PhotoPart label="Giấy đăng ký xe" photos={registration} most={SIDES}>
          <Field label="Giấy đăng ký xe" placeholder="Nhập số đăng ký xe" number {...text('registrationNumber')} />
        </PhotoPart>
        <PhotoPart label="Bảo hiểm xe" photos={insurance} most={SIDES}>
          <Field label="Bảo hiểm xe" placeholder="Nhập số bảo hiểm xe" number {...text('insuranceNumber')} />
        </PhotoPart>
      </FormSection>

      <div className="dossier-end">
        <IonButton expand="block" onClick={() => void send()}>
          Tiếp tục
        </IonButton>
      </div>
    </Form>
  );
}
