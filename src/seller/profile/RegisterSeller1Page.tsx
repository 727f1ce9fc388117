import { IonButton } from '@ionic/react';
import {
  businessOutline,
  callOutline,
  cardOutline,
  documentTextOutline,
  homeOutline,
  idCardOutline,
  keypadOutline,
  personOutline,
  pricetagOutline,
  storefrontOutline,
} from 'ionicons/icons';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { messageOf } from '~/core/backend/reply';
import { nationalDigits, typedCode } from '~/core/format/contacts';
import { useVisit } from '~/core/screen/frame';
import { finish, reloadAt } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { startSession } from '~/core/screen/session';
import { useDialogs } from '~/core/screen/useDialogs';
import { useWork } from '~/core/screen/useWork';
import { NETWORK_CALM, SYSTEM_FAILED } from '~/core/texts';
import { Field } from '~/core/widgets/Field';
import { Form } from '~/core/widgets/Form';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { PhoneField } from '~/core/widgets/PhoneField';
import { BusinessTypeField, CountryField } from '~/marketplace/dossier/BusinessFields';
import '~/marketplace/dossier/dossier.css';
import { firstProblem } from '~/marketplace/dossier/firstProblem';
import { loadBusinessTypes, loadCountries } from '~/marketplace/dossier/options';
import { useTexts } from '~/marketplace/dossier/useTexts';
import { useOptionLists } from '~/marketplace/editor/useOptionLists';
import { HeldPhotos } from '~/marketplace/media/HeldPhotos';
import type { SentCode } from '~/signin/sendPhoneOtp';
import { useOtp } from '~/signin/useOtp';
import { checksOf, registerShop } from './dossier';
import { Line } from './RegisterLine';
import { usePickedSides } from './usePickedSides';

const HEADER = 'Thông Báo';
const HOME = '/homeseller';
const title = ['Sàn mua bán phụ tùng – linh kiện xe chính hãng', 'MUA – BÁN – GIAO HÀNG – SỬA CHỮA TẬN NƠI'];
const otpTexts = { sent: 'Mã xác nhận đã được gửi.', notSent: 'Không thể gửi mã xác nhận, vui lòng thử lại!' };

/** Registers a shop whose owner proves the phone number in the same form. Each visit begins with an empty one. */
export function RegisterSeller1Page() {
  const { entry } = useVisit('/registerseller1');
  return (
    <Screen title={<LogoTitle lines={title} />}>
      <Registration key={entry} />
    </Screen>
  );
}

function Registration() {
  const dialogs = useDialogs();
  const work = useWork();
  const otp = useOtp(HEADER, otpTexts);
  const tell = (problem: string) => void dialogs.message(problem, HEADER);
  const lists = useOptionLists({ kinds: loadBusinessTypes, countries: loadCountries }, () => tell(SYSTEM_FAILED), {
    goesOn: true,
  });
  const [kind, setKind] = useState('');
  const [country, setCountry] = useState('');
  const [{ phone, code }, owner] = useTexts('phone', 'code');
  const [texts, text] = useTexts(
    'shopName',
    'fullname',
    'identityNumber',
    'companyName',
    'address',
    'taxCode',
    'bankAccount',
  );
  const identity = usePickedSides('CMND / hộ chiếu', HEADER);
  const licence = usePickedSides('giấy phép kinh doanh', HEADER);
  const [sent, setSent] = useState<SentCode>();
  const digits = nationalDigits(phone);
  const shop = { ...texts, kind, country, identity: identity.held, licence: licence.held };

  const send = () => {
    if (!digits) return tell(phone ? 'Số điện thoại không đúng định dạng.' : 'Vui lòng nhập số điện thoại.');
    void work.run(async () => {
      const sent = await otp.send(`+84${digits}`);
      if (sent) setSent(sent);
    });
  };

  const register = async () => {
    if (sent?.fullNumber !== `+84${digits}`) {
      setSent(undefined);
      return tell('Vui lòng chọn gửi mã để nhận mã xác nhận!');
    }
    const problem = await firstProblem(checksOf({ ...shop, code: code.length === 6 }));
    if (problem) return tell(problem);
    await work.run(async (isHere) => {
      const uid = await otp.check(sent, code);
      if (uid === undefined) return;
      try {
        // Another account's screens must go.
        if (startSession('seller', await registerShop({ ...shop, phone: `0${digits}` }, uid))) reloadAt(HOME);
        else if (isHere()) await finish(HOME);
      } catch (error) {
        tell(messageOf(error, NETWORK_CALM));
      }
    });
  };

  return (
    <Form className="card register" onSend={() => void register()}>
      <h1>Đăng ký bán hàng</h1>
      <div className="register-pair">
        <BusinessTypeField placeholder="Loại hình kinh doanh" from={lists.kinds} value={kind} onPick={setKind} />
        <CountryField placeholder="Chọn quốc gia" from={lists.countries} value={country} onPick={setCountry} />
      </div>
      <Line icon={callOutline}>
        <PhoneField {...owner('phone')}>
          <span slot="start">+84</span>
        </PhoneField>
        <IonButton fill="outline" size="small" onClick={send}>
          Gửi mã
        </IonButton>
      </Line>
      <Row
        icon={keypadOutline}
        label="Mã xác nhận"
        number
        autocomplete="one-time-code"
        read={typedCode}
        {...owner('code')}
      />
      <Row icon={storefrontOutline} label="Tên gian hàng" {...text('shopName')} />
      <Row icon={personOutline} label="Họ tên chủ gian hàng" autocapitalize="words" {...text('fullname')} />
      <Paper icon={idCardOutline} label="Số CMND" paper={identity}>
        <Text label="Số CMND / hộ chiếu" {...text('identityNumber')} />
      </Paper>
      <Row icon={businessOutline} label="Tên công ty" {...text('companyName')} />
      <Row icon={homeOutline} label="Địa chỉ kinh doanh" {...text('address')} />
      <Paper icon={documentTextOutline} label="Giấy phép kinh doanh" paper={licence} />
      <Row icon={pricetagOutline} label="Mã số thuế" number {...text('taxCode')} />
      <Row icon={cardOutline} label="Tài khoản ngân hàng" {...text('bankAccount')} />
      <IonButton expand="block" onClick={() => void register()}>
        Đăng ký
      </IonButton>
      {otp.captcha}
    </Form>
  );
}

const Text = (props: ComponentProps<typeof Field>) => <Field placeholder={props.label} {...props} />;

const Row = ({ icon, ...field }: { icon: string } & ComponentProps<typeof Field>) => (
  <Line icon={icon}>
    <Text {...field} />
  </Line>
);

interface PaperProps {
  icon: string;
  label: string;
  paper: ReturnType<typeof usePickedSides>;
  children?: ReactNode;
}

/** Both sides of a paper, and the way to them. */
const Paper = ({ icon, label, paper: { held, pick }, children }: PaperProps) => (
  <Line icon={icon}>
    {children}
    <div className="row">
      <span className="grow">{label}</span>
      <IonButton fill="outline" size="small" aria-label={`Đính kèm file: ${label}`} onClick={pick}>
        Đính kèm file
      </IonButton>
    </div>
    {held.length > 0 && (
      <div className="documents">
        <HeldPhotos photos={{ held }} large />
      </div>
    )}
  </Line>
);
