import { IonButton } from '@ionic/react';
import { useState } from 'react';
import { equals } from '~/core/backend/reply';
import { formatPhoneNumber } from '~/core/format/contacts';
import { beginAnew } from '~/core/screen/frame';
import { NETWORK_CALM } from '~/core/texts';
import { Form } from '~/core/widgets/Form';
import type { ChosenBank } from '~/marketplace/bank/BankField';
import type { BankOption } from '~/marketplace/bank/banks';
import { AddressPart } from '~/marketplace/dossier/AddressSheet';
import { BankSection } from '~/marketplace/dossier/BankSection';
import { SIDES, useIdentity, useLicence } from '~/marketplace/dossier/bothSides';
import { COMPANY, type ProvinceOption } from '~/marketplace/dossier/options';
import { PhotoPart } from '~/marketplace/dossier/PhotoPart';
import { NotUploaded } from '~/marketplace/dossier/upload';
import { useFiling } from '~/marketplace/dossier/useFiling';
import { useTexts } from '~/marketplace/dossier/useTexts';
import { FormPart, FormSection } from '~/marketplace/editor/FormSection';
import { TextPart } from '~/marketplace/editor/TextPart';
import type { PlaceSearch } from '~/marketplace/places/placeSearch';
import { fileDossier, isComplete } from './api';
import { useWorkerPapers, WorkerPapers } from './WorkerPapers';

const PERSON = 1;
const HOME = '/homerepairworker';

/** What stays when another kind is chosen. */
export function useCommon() {
  const [country, setCountry] = useState('');
  const [bank, setBank] = useState<ChosenBank>();
  const [texts, text] = useTexts('fullname', 'companyName', 'bankAccount', 'nameAccount');
  return { country, setCountry, bank, setBank, texts, text, identity: useIdentity() };
}

interface Props {
  kind: string;
  common: ReturnType<typeof useCommon>;
  search: PlaceSearch;
  phone: string | undefined;
  provinces: ProvinceOption[];
  banks: BankOption[];
}

/** The part of the dossier that begins anew with the kind of business, and the whole of it once it is handed in. */
export function KindForm({ kind, common, search, phone, provinces, banks }: Props) {
  const file = useFiling('worker');
  const [own, ownText] = useTexts('shopName', 'taxCode');
  const licence = useLicence();
  const papers = useWorkerPapers();
  const { texts, text, identity, bank, country } = common;
  const { province, portrait, degree, insurance, criminalRecord } = papers;
  const isCompany = equals(kind, COMPANY);
  const isPerson = equals(kind, PERSON);

  const send = async (genuine: 0 | 1) => {
    await file({
      checks: [
        [!kind, 'Vui lòng chọn loại hình kinh doanh!'],
        [isCompany && !country, 'Vui lòng chọn quốc gia!'],
        [isCompany && !own.shopName, 'Vui lòng nhập tên cửa hàng!'],
        [isPerson && !province, 'Vui lòng chọn thành phố hoạt động!'],
        [!texts.fullname, 'Vui lòng nhập họ và tên!'],
        [identity.held.length !== SIDES, 'Vui lòng đính kèm 2 file gồm mặt trước và mặt sau CMND/hộ chiếu !'],
        [isCompany && !texts.companyName, 'Vui lòng nhập tên công ty!'],
        [!search.place.address.trim(), 'Vui lòng nhập địa chỉ kinh doanh !'],
        [
          isCompany && licence.held.length !== SIDES,
          'Vui lòng đính kèm 2 file gồm mặt trước và mặt sau giấy phép kinh doanh !',
        ],
        [isCompany && !own.taxCode, 'Vui lòng nhập mã số thuế !'],
        [isPerson && !portrait.held.length, 'Vui lòng chọn ảnh chân dung!'],
        [isPerson && !papers.texts.email, 'Vui lòng nhập email !'],
        [isPerson && degree.held.length !== SIDES, 'Vui lòng đính kèm 2 file gồm mặt trước và mặt sau bằng cấp!'],
        [isPerson && !criminalRecord, 'Vui lòng chọn file lý lịch tư pháp!'],
        [!bank, 'Vui lòng chọn ngân hàng!'],
        [!texts.bankAccount, 'Vui lòng nhập số tài khoản ngân hàng!'],
        [!texts.nameAccount, 'Vui lòng nhập tên người thụ hưởng!'],
      ],
      search,
      form: () => ({
        ...texts,
        ...own,
        ...papers.texts,
        kind,
        country,
        genuine,
        place: search.place,
        province: province?.id ?? '',
        bank: bank?.id ?? '',
        papers: {
          identity: identity.held,
          licence: licence.held,
          portrait: portrait.held,
          degree: degree.held,
          insurance: insurance.held,
          criminalRecord,
        },
      }),
      send: fileDossier,
      isComplete,
      failed: (error) => (error instanceof NotUploaded ? NETWORK_CALM : 'Đã xảy ra lỗi, vui lòng thử lại!'),
      // Only the backend knows by now which home is theirs: this one leads on whoever has another.
      home: isCompany ? '/repairworkerprofilecompanydetail' : HOME,
    });
    // A company that has gone home meanwhile is no longer asked for a dossier either.
    if (isCompany) beginAnew(HOME);
  };

  return (
    // A company has two buttons.
    <Form onSend={isCompany ? undefined : () => void send(0)}>
      {isCompany && (
        <>
          <FormSection>
            <TextPart label="Tên cửa hàng" placeholder="Nhập tên cửa hàng" {...ownText('shopName')} />
          </FormSection>
          <FormSection title="Thông tin kinh doanh">
            <TextPart
              label="Họ tên chủ cửa hàng"
              placeholder="Nhập họ tên"
              autocapitalize="words"
              {...text('fullname')}
            />
            <PhotoPart label="Số CMND/Căn cước/Hộ chiếu" photos={identity} most={SIDES} />
            <TextPart label="Tên công ty" placeholder="Nhập tên công ty" {...text('companyName')} />
            <AddressPart label="Địa chỉ kinh doanh" search={search} />
            <PhotoPart label="Giấy phép kinh doanh" photos={licence} most={SIDES} />
            <TextPart label="Mã số thuế" placeholder="Nhập mã số thuế" number {...ownText('taxCode')} />
          </FormSection>
        </>
      )}
      {isPerson && (
        <WorkerPapers
          title="Thông tin thợ sửa chữa"
          papers={papers}
          provinces={provinces}
          name={text('fullname')}
          phone={
            <FormPart label="Số di động">
              <p>{formatPhoneNumber(phone)}</p>
            </FormPart>
          }
          identity={identity}
          search={search}
          addressLabel="Địa chỉ kinh doanh"
          emergencyHint="Tên - Số điện thoại"
        />
      )}
      <BankSection
        banks={banks}
        value={bank}
        onPick={common.setBank}
        number={text('bankAccount')}
        holder={text('nameAccount')}
      />
      <div className="dossier-end">
        {isCompany && (
          <IonButton expand="block" onClick={() => void send(1)}>
            Đăng ký cửa hàng chính hãng
          </IonButton>
        )}
        <IonButton expand="block" fill={isCompany ? 'outline' : 'solid'} onClick={() => void send(0)}>
          {isCompany ? 'Lưu hồ sơ và thêm thợ sửa chữa' : 'Lưu hồ sơ'}
        </IonButton>
      </div>
    </Form>
  );
}
