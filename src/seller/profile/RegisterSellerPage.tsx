import { IonButton, IonCheckbox } from '@ionic/react';
import { useState } from 'react';
import { equals, Refused } from '~/core/backend/reply';
import { goBack } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { signedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { SYSTEM_FAILED } from '~/core/texts';
import { Form } from '~/core/widgets/Form';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import type { ChosenBank } from '~/marketplace/bank/BankField';
import { loadBanks } from '~/marketplace/bank/banks';
import { AddressPart } from '~/marketplace/dossier/AddressSheet';
import { BankSection } from '~/marketplace/dossier/BankSection';
import { BusinessFields } from '~/marketplace/dossier/BusinessFields';
import { SIDES, useIdentity, useLicence } from '~/marketplace/dossier/bothSides';
import { COMPANY, loadBusinessTypes, loadCountries } from '~/marketplace/dossier/options';
import { PhotoPart } from '~/marketplace/dossier/PhotoPart';
import { useDossierVisit } from '~/marketplace/dossier/useDossierVisit';
import { useFiling } from '~/marketplace/dossier/useFiling';
import { useTexts } from '~/marketplace/dossier/useTexts';
import { FormSection } from '~/marketplace/editor/FormSection';
import { TextPart } from '~/marketplace/editor/TextPart';
import { useOptionLists } from '~/marketplace/editor/useOptionLists';
import { checksOf, fileDossier, hasDossier, loadShopAccount } from './dossier';

/** What a shop hands in before it may sell. */
export function RegisterSellerPage() {
  const { entry, search } = useDossierVisit('/registerseller', true);
  const dialogs = useDialogs();
  const file = useFiling('seller');
  const lists = useOptionLists(
    {
      kinds: loadBusinessTypes,
      countries: loadCountries,
      banks: loadBanks,
      account: () => loadShopAccount(signedInId('seller')),
    },
    (_, error) => {
      if (error instanceof Refused) void dialogs.message(SYSTEM_FAILED);
    },
    { key: entry || null, goesOn: true },
  );
  const [chosenKind, chooseKind] = useState<string>();
  const kind = chosenKind ?? (lists.kinds.loaded ? COMPANY : '');
  const isCompany = equals(kind, COMPANY);
  const [country, setCountry] = useState('');
  const [bank, setBank] = useState<ChosenBank>();
  const [texts, text] = useTexts('shopName', 'fullname', 'companyName', 'taxCode', 'bankAccount', 'nameAccount');
  const identity = useIdentity();
  const licence = useLicence();

  const send = (genuine: 0 | 1) =>
    file({
      checks: checksOf({
        ...texts,
        kind,
        country,
        identity: identity.held,
        address: search.place.address.trim(),
        ...(isCompany ? { licence: licence.held } : { companyName: true, taxCode: true }),
        // A negative one stands for none.
        bank: bank && Number(bank.id) >= 0,
      }),
      search,
      form() {
        const { address, lat, lng } = search.place;
        const papers = { identity: identity.held, licence: licence.held };
        return { ...texts, ...papers, kind, country, bank: bank?.id ?? '', genuine, address, lat, lng };
      },
      send: fileDossier,
      isComplete: hasDossier,
      failed: 'Đã xảy ra lỗi, vui lòng thử lại!',
      home: '/homeseller',
    });

  return (
    <Screen title={<LogoTitle />} back={goBack}>
      <h1 className="dossier-title">Hồ sơ người bán</h1>
      <Form>
        <FormSection>
          <BusinessFields
            kinds={lists.kinds}
            kind={kind}
            onKind={chooseKind}
            countries={lists.countries}
            country={country}
            onCountry={setCountry}
            phone={lists.account.options[0]?.sdt}
          />
        </FormSection>

        <FormSection title="Thông tin kinh doanh">
          <TextPart label="Tên cửa hàng" placeholder="Nhập tên cửa hàng" {...text('shopName')} />
          <TextPart
            label="Họ tên chủ cửa hàng"
            placeholder="Nhập họ tên"
            autocapitalize="words"
            {...text('fullname')}
          />
          <PhotoPart label="Số CMND/Căn cước/Hộ chiếu" photos={identity} most={SIDES} />
          {isCompany && <TextPart label="Tên công ty" placeholder="Nhập tên công ty" {...text('companyName')} />}
          <AddressPart label="Địa chỉ kinh doanh" search={search} staysOpen />
          {isCompany && (
            <>
              <PhotoPart label="Giấy phép kinh doanh" photos={licence} most={SIDES} />
              <TextPart label="Mã số thuế" placeholder="Nhập mã số thuế" number {...text('taxCode')} />
            </>
          )}
        </FormSection>

        <BankSection
          banks={lists.banks.options}
          value={bank}
          onPick={setBank}
          number={text('bankAccount')}
          holder={text('nameAccount')}
        />

        <div className="dossier-end">
          {/* It only says what the shop would like: nothing asks for it. */}
          <IonCheckbox labelPlacement="end" justify="start">
            Đăng ký làm nhà cung cấp dịch vụ
          </IonCheckbox>
          <IonButton expand="block" onClick={() => void send(1)}>
            Đăng ký cửa hàng chính hãng
          </IonButton>
          <IonButton expand="block" fill="outline" onClick={() => void send(0)}>
            Lưu hồ sơ
          </IonButton>
        </div>
      </Form>
    </Screen>
  );
}
