import { IonButton, IonCheckbox } from '@ionic/react';
import { useEffect, useState } from 'react';
import { equals, messageOf, Refused } from '~/core/backend/reply';
import { useIsHere, useVisit } from '~/core/screen/frame';
import { goBack, replace } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { signedInId } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { SYSTEM_FAILED } from '~/core/texts';
import { Form } from '~/core/widgets/Form';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { BankField, type ChosenBank } from '~/marketplace/bank/BankField';
import { loadBanks, tightBankTitle } from '~/marketplace/bank/banks';
import { BusinessFields } from '~/marketplace/dossier/BusinessFields';
import '~/marketplace/dossier/dossier.css';
import { SIDES, useIdentity } from '~/marketplace/dossier/bothSides';
import { COMPANY, loadBusinessTypes, loadCountries } from '~/marketplace/dossier/options';
import { useFiling } from '~/marketplace/dossier/useFiling';
import { useTexts } from '~/marketplace/dossier/useTexts';
import { FormPart, FormSection } from '~/marketplace/editor/FormSection';
import { TextPart } from '~/marketplace/editor/TextPart';
import { useOptionLists } from '~/marketplace/editor/useOptionLists';
import { checksOf, fileDossier, hasDossier, loadShopAccount, type SellerDossier, type ShopAccount } from './dossier';
import { usePickedSides } from './usePickedSides';

const ROUTE = '/registerseller2';
const HOME = '/homeseller';

const lacksDossier = (shop: ShopAccount | undefined) => equals(shop?.status, 1);

/**
 * It says less than a whole dossier, so it never takes the place of one that has come from another phone meanwhile, and
 * may have been approved since.
 */
async function fileFirst(dossier: SellerDossier, seller: string) {
  const [shop] = await loadShopAccount(seller);
  if (!lacksDossier(shop)) throw new Refused({ message: 'Hồ sơ của cửa hàng đã được lưu trước đó!' });
  await fileDossier(dossier, seller);
}

/** The shorter dossier of a shop that has none yet. */
export function RegisterSeller2Page() {
  const { entry } = useVisit(ROUTE);
  const isHere = useIsHere();
  const dialogs = useDialogs();
  const file = useFiling('seller');
  const { kinds, countries, banks, account } = useOptionLists(
    {
      kinds: loadBusinessTypes,
      countries: loadCountries,
      banks: loadBanks,
      account: () => loadShopAccount(signedInId('seller')),
    },
    (_, error) => {
      if (error instanceof Refused) void dialogs.message(SYSTEM_FAILED);
    },
    { goesOn: true },
  );
  const [chosenKind, chooseKind] = useState<string>();
  const kind = chosenKind ?? (kinds.loaded ? COMPANY : '');
  const isCompany = equals(kind, COMPANY);
  const [country, setCountry] = useState('');
  const [bank, setBank] = useState<ChosenBank>();
  const [texts, text] = useTexts('shopName', 'fullname', 'companyName', 'address', 'taxCode', 'bankAccount');
  const [holder, setHolder] = useState('');
  const identity = useIdentity();
  const licence = usePickedSides('giấy phép kinh doanh');

  const [shop] = account.options;
  const isForOthers = account.loaded ? !lacksDossier(shop) : account.onRetry !== undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever comes back is led on, too
  useEffect(() => {
    if (isForOthers && isHere()) void replace(HOME);
  }, [isForOthers, entry]);

  const save = () =>
    file({
      checks: checksOf({
        ...texts,
        kind,
        country,
        identity: identity.held,
        bank: bank && Number(bank.id) >= 0,
        ...(isCompany ? { licence: licence.held } : { companyName: true, taxCode: true }),
      }),
      form: () => ({
        ...texts,
        kind,
        country,
        bank: bank?.id ?? '',
        identity: identity.held,
        licence: licence.held,
      }),
      send: fileFirst,
      isComplete: hasDossier,
      failed: (error) => messageOf(error, 'Đã xảy ra lỗi, vui lòng thử lại!'),
      home: HOME,
    });

  return (
    <Screen title={<LogoTitle />} back={goBack}>
      <h1 className="dossier-title">Hồ sơ người bán</h1>
      <Form onSend={() => void save()}>
        <FormSection>
          <BusinessFields
            kinds={kinds}
            kind={kind}
            onKind={chooseKind}
            countries={countries}
            country={country}
            onCountry={setCountry}
            phone={shop?.sdt}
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
          <Paper
            label="Số CMND/Căn cước/Hộ chiếu"
            placeholder="Hình CMND/Căn cước/Hộ chiếu"
            held={identity.held}
            button="Chụp hình"
            onAdd={identity.held.length !== SIDES && identity.add}
          />
          {isCompany && <TextPart label="Tên công ty" placeholder="Nhập tên công ty" {...text('companyName')} />}
          <TextPart label="Địa chỉ kinh doanh" placeholder="Nhập địa chỉ" {...text('address')} />
          {isCompany && (
            <>
              <Paper
                label="Giấy phép kinh doanh"
                placeholder="Giấy phép"
                held={licence.held}
                button="Đính kèm tài liệu"
                onAdd={licence.pick}
              />
              <TextPart label="Mã số thuế" placeholder="Nhập mã số thuế" {...text('taxCode')} />
            </>
          )}
        </FormSection>

        <FormSection title="Thông tin tài khoản ngân hàng">
          <FormPart label="Tên ngân hàng">
            <BankField banks={banks.options} titleOf={tightBankTitle} filters={false} value={bank} onPick={setBank} />
          </FormPart>
          <TextPart label="Tài khoản ngân hàng" placeholder="Nhập tài khoản" {...text('bankAccount')} />
          {/* It isn't sent: the account counts as the owner's. */}
          <TextPart
            label="Tên người thụ hưởng"
            placeholder="Nhập tên người thụ hưởng"
            autocapitalize="words"
            value={holder}
            onType={setHolder}
          />
        </FormSection>

        <div className="dossier-end">
          <IonCheckbox labelPlacement="end" justify="start">
            Đăng ký làm nhà cung cấp dịch vụ
          </IonCheckbox>
          <IonButton expand="block" disabled>
            Đăng ký cửa hàng chính hãng
          </IonButton>
          <IonButton expand="block" fill="outline" onClick={() => void save()}>
            Lưu hồ sơ
          </IonButton>
        </div>
      </Form>
    </Screen>
  );
}

interface PaperProps {
  label: string;
  placeholder: string;
  held: string[];
  button: string;
  onAdd: (() => void) | false;
}

/** A paper of which only the number of its pictures is shown. */
const Paper = ({ label, placeholder, held, button, onAdd }: PaperProps) => (
  <FormPart
    label={label}
    end={
      onAdd && (
        <IonButton size="small" fill="outline" aria-label={`${button}: ${label}`} onClick={onAdd}>
          {button}
        </IonButton>
      )
    }
  >
    <p className={held.length ? undefined : 'muted'}>{held.length ? `Đã có ${held.length} hình` : placeholder}</p>
  </FormPart>
);
