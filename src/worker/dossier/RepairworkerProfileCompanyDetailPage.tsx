import { IonButton } from '@ionic/react';
import { useRef, useState } from 'react';
import { unlessRefused } from '~/core/backend/reply';
import { fullPhone } from '~/core/format/contacts';
import { beginAnew } from '~/core/screen/frame';
import { goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useSignedInId } from '~/core/screen/session';
import { NETWORK_CALM } from '~/core/texts';
import { ConsentRow } from '~/core/widgets/ConsentRow';
import { Form } from '~/core/widgets/Form';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { PhoneField } from '~/core/widgets/PhoneField';
import { SIDES, useIdentity } from '~/marketplace/dossier/bothSides';
import { loadProvinces, type ProvinceOption } from '~/marketplace/dossier/options';
import { NotUploaded } from '~/marketplace/dossier/upload';
import { useDossierVisit } from '~/marketplace/dossier/useDossierVisit';
import { useFiling } from '~/marketplace/dossier/useFiling';
import { useTexts } from '~/marketplace/dossier/useTexts';
import { FormPart } from '~/marketplace/editor/FormSection';
import { useOptionLists } from '~/marketplace/editor/useOptionLists';
import type { PlaceSearch } from '~/marketplace/places/placeSearch';
import { isWorkerEmail, WRONG_EMAIL } from '../email';
import { enrol, isEmployed, isTaken } from './api';
import { useWorkerPapers, WorkerPapers } from './WorkerPapers';

/** Where a company enrols its workers, one after the other. */
export function RepairworkerProfileCompanyDetailPage() {
  const { entry, search } = useDossierVisit('/repairworkerprofilecompanydetail');
  const { provinces } = useOptionLists({ provinces: loadProvinces }, undefined, { key: entry || null });
  const [enrolled, setEnrolled] = useState(0);
  const top = useRef<HTMLHeadingElement>(null);
  const beginNext = () => {
    setEnrolled(enrolled + 1);
    top.current?.scrollIntoView();
  };
  return (
    <Screen title={<LogoTitle />} back={goBack}>
      <h1 ref={top} className="dossier-title">
        Hồ sơ nhà Cung cấp dịch vụ/ thợ sửa chữa
      </h1>
      {entry > 0 && (
        <WorkerForm key={`${entry} ${enrolled}`} provinces={provinces.options} search={search} onNext={beginNext} />
      )}
    </Screen>
  );
}

interface Props {
  provinces: ProvinceOption[];
  /** Goes on from one worker to the next, who often lives nearby. */
  search: PlaceSearch;
  onNext: () => void;
}

function WorkerForm({ provinces, search, onNext }: Props) {
  const account = useSignedInId('worker');
  const file = useFiling('worker');
  const [texts, text] = useTexts('name', 'phone');
  const identity = useIdentity();
  const papers = useWorkerPapers();
  const [agreed, setAgreed] = useState(false);
  /** The number under which the worker was sent: once it is taken, it may be by this one. */
  const sent = useRef('');
  const phone = fullPhone(texts.phone) ?? '';
  const { province, portrait, degree, insurance, criminalRecord } = papers;
  const { email, emergency } = papers.texts;

  /** Where it can't be told whether the worker who was sent has the number, the save looks again. */
  const isOthers = async () => {
    if (!(await isTaken(phone))) return false;
    return !account || sent.current !== phone || !(await isEmployed(phone, account).catch(() => true));
  };

  const send = async (home?: string) => {
    const isSaved = await file({
      checks: [
        [!province, 'Vui lòng chọn thành phố hoạt động!'],
        [!texts.name, 'Vui lòng nhập họ và tên thợ sửa chữa!'],
        [!texts.phone, 'Vui lòng nhập số điện thoại thợ sửa chữa!'],
        [!phone, 'Số điện thoại không đúng định dạng !'],
        [isOthers, 'Số điện thoại đã tồn tại, vùi lòng nhập số điện thoại khác !'],
        [!portrait.held.length, 'Vui lòng chọn ảnh chân dung!'],
        [!search.place.address.trim(), 'Vui lòng nhập địa chỉ kinh doanh !'],
        [!email, 'Vui lòng nhập email !'],
        [!isWorkerEmail(email), WRONG_EMAIL],
        [identity.held.length !== SIDES, 'Vui lòng đính kèm 2 file gồm mặt trước và mặt sau CMND/hộ chiếu !'],
        [degree.held.length !== SIDES, 'Vui lòng đính kèm 2 file gồm mặt trước và mặt sau bằng cấp!'],
        [!criminalRecord, 'Vui lòng chọn file lý lịch tư pháp!'],
        [!emergency, 'Vui lòng nhập thông tin liên hệ khẩn cấp!'],
        [!agreed, 'Vui lòng đồng ý với điều khoản sử dụng và chính sách bảo mật của ứng dụng!'],
      ],
      search,
      form: () => ({
        name: texts.name,
        phone,
        email,
        emergency,
        province: province?.id ?? '',
        place: search.place,
        papers: {
          identity: identity.held,
          portrait: portrait.held,
          degree: degree.held,
          insurance: insurance.held,
          criminalRecord,
        },
      }),
      async send(worker, account) {
        sent.current = phone;
        await enrol(worker, account);
      },
      // Some refuse the list of a company that has nobody yet.
      isComplete: (account, { phone }) => unlessRefused(isEmployed(phone, account), false),
      failed: (error) => (error instanceof NotUploaded ? NETWORK_CALM : 'Đã xảy ra lỗi, vui lòng thử lại!'),
      saved: 'Thêm thợ sửa chữa thành công',
      home,
    });
    if (isSaved) onNext();
    // Whoever has gone there meanwhile sees the new one, too.
    else beginAnew('/manageworker');
  };

  return (
    <Form onSend={() => void send()}>
      <WorkerPapers
        papers={papers}
        provinces={provinces}
        name={text('name')}
        phone={
          <FormPart label="Số di động">
            <PhoneField label="Số di động" placeholder="Nhập số di động" {...text('phone')} />
          </FormPart>
        }
        identity={identity}
        search={search}
        addressLabel="Địa chỉ cư trú"
        emergencyHint="Nhập thông tin"
      />
      <div className="dossier-end">
        <ConsentRow agreed={agreed} onChange={setAgreed} />
        <IonButton expand="block" onClick={() => void send()}>
          Lưu hồ sơ và thêm thợ
        </IonButton>
        <IonButton expand="block" fill="outline" onClick={() => void send('/homerepairworker')}>
          Lưu hồ sơ và đóng
        </IonButton>
      </div>
    </Form>
  );
}
