import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useRecord } from '~/core/screen/useRecord';
import { useWork } from '~/core/screen/useWork';
import { NETWORK_CALM } from '~/core/texts';
import { Field } from '~/core/widgets/Field';
import { Form } from '~/core/widgets/Form';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { Picture } from '~/core/widgets/Picture';
import type { ChosenBank } from '~/marketplace/bank/BankField';
import { tightBankTitle } from '~/marketplace/bank/banks';
import { BankSection } from '~/marketplace/dossier/BankSection';
import { SIDES, useBothSides } from '~/marketplace/dossier/bothSides';
import type { ProvinceOption } from '~/marketplace/dossier/options';
import { PdfField } from '~/marketplace/dossier/PdfField';
import { CameraPart, PhotoPart } from '~/marketplace/dossier/PhotoPart';
import { ProvincePart } from '~/marketplace/dossier/ProvincePart';
import { useDossierEntry } from '~/marketplace/dossier/useDossierVisit';
import { useFiling } from '~/marketplace/dossier/useFiling';
import { useTexts } from '~/marketplace/dossier/useTexts';
import { FormSection } from '~/marketplace/editor/FormSection';
import { TextPart } from '~/marketplace/editor/TextPart';
import { choosePhotos } from '~/marketplace/media/choosePhotos';
import { type HeldPhotoSettings, usePhotos } from '~/marketplace/media/usePhotos';
import { fileDossier, isComplete, loadChoices, textNames } from './dossier';

const HOME = '/shipperhome';

export function ShipperProfileRegisterPage() {
  const entry = useDossierEntry('/shipperprofileregister');
  return (
    <Screen title={<LogoTitle />} back={HOME}>
      <h1 className="dossier-title">Hồ sơ người giao hàng</h1>
      {entry > 0 && <DossierForm key={entry} />}
    </Screen>
  );
}

const allAround: HeldPhotoSettings = {
  source: 'camera',
  most: 5,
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
  const identity = useBothSides();
  const licence = useBothSides();
  const vehicle = usePhotos(allAround);
  const registration = useBothSides();
  const insurance = useBothSides();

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
        ...texts,
        province: province?.id ?? '',
        bank,
        portrait,
        criminalRecord,
        identity: identity.held,
        licence: licence.held,
        vehicle: vehicle.held,
        registration: registration.held,
        insurance: insurance.held,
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
        <TextPart label="Họ tên" placeholder="Nhập họ tên" autocapitalize="words" {...text('fullname')} />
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
            {...text('identityNumber')}
          />
        </PhotoPart>
        <PhotoPart label="Bằng lái xe" photos={licence} most={SIDES}>
          <Field label="Bằng lái xe" placeholder="Nhập số bằng lái" number {...text('licenceNumber')} />
        </PhotoPart>
        <PdfField file={criminalRecord} onPick={setCriminalRecord} />
        <TextPart
          label="Thông tin liên hệ khẩn cấp"
          placeholder="Tên + Số điện thoại"
          autocapitalize="words"
          {...text('emergency')}
        />
      </FormSection>

      <BankSection
        banks={choices?.banks}
        load={async () => (await loadChoices()).banks}
        titleOf={tightBankTitle}
        value={bank}
        onPick={setBank}
        number={text('bankAccount')}
        holder={text('beneficiary')}
      />

      <FormSection title="Thông tin phương tiện">
        <PhotoPart label="Hình xe" photos={vehicle} />
        <PhotoPart label="Giấy đăng ký xe" photos={registration} most={SIDES}>
          <Field label="Giấy đăng ký xe" placeholder="Nhập số đăng ký xe" {...text('registrationNumber')} />
        </PhotoPart>
        <PhotoPart label="Bảo hiểm xe" photos={insurance} most={SIDES}>
          <Field label="Bảo hiểm xe" placeholder="Nhập số bảo hiểm xe" {...text('insuranceNumber')} />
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
