import { IonButton } from '@ionic/react';
import { arrowForward, chevronDown } from 'ionicons/icons';
import { FLAGURL } from '~/core/backend/settings';
import { nationalDigits, typedPhone } from '~/core/format/contacts';
import { useVisit } from '~/core/screen/frame';
import { open } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useVisitState } from '~/core/screen/useVisitState';
import { chooseOption } from '~/core/widgets/chooseOption';
import { Form } from '~/core/widgets/Form';
import { Icon } from '~/core/widgets/Icon';
import { PhoneField } from '~/core/widgets/PhoneField';
import { Picture } from '~/core/widgets/Picture';
import { type CountryCallingCode, countryCallingCodes } from './countryCallingCodes';
import { MOTTO, MottoTitle } from './MottoTitle';
import { PhoneHandOff } from './phoneHandOff';
import './signin.css';

const ROUTE = '/otpstart1';
const LENGTH = 10;
const countries = countryCallingCodes.map((country) => ({ ...country, id: country.isoCode }));

const CallingCode = ({ country: { name, dialCode, flag } }: { country: CountryCallingCode }) => (
  <span className="calling-code">
    <Picture className="flag" src={FLAGURL + flag} alt={name} />
    {dialCode}
  </span>
);

/** Takes the number for a sign-in with a code, from whichever country it is. */
export function OtpStart1Page() {
  const { entry, state } = useVisit(ROUTE);
  const dialogs = useDialogs();
  const [isoCode, setIsoCode] = useVisitState(entry, 'VN');
  const [typed, setTyped] = useVisitState(entry, '');
  const country = countries.find(({ id }) => id === isoCode) as CountryCallingCode;
  // The country may be chosen after the number.
  const phone = typedPhone(typed, country.dialCode, LENGTH);

  const chooseCountry = async () => {
    const chosen = await chooseOption({
      title: 'Chọn mã quốc gia',
      search: 'VN or +84',
      options: countries,
      // Each on a line of its own: nobody can search for what runs across both.
      nameOf: ({ dialCode, isoCode }) => `${dialCode}\n${isoCode}`,
      draw: (country) => <CallingCode country={country} />,
      chosen: isoCode,
    });
    if (chosen) setIsoCode(chosen.id);
  };

  const goOn = () => {
    const { dialCode } = country;
    if (!phone) return void dialogs.message('Vui lòng nhập số điện thoại!');
    const isWrong = dialCode === '+84' ? !nationalDigits(phone) : phone.startsWith('+');
    if (isWrong) return void dialogs.message('Số điện thoại không đúng định dạng');
    PhoneHandOff.current = { phonecodeinfo: dialCode, phoneNumberinfo: phone };
    void open('/otpentercode1', state);
  };

  return (
    <Screen
      title={<MottoTitle />}
      heading="Đăng nhập"
      footer={
        <Form className="phone-start" onSend={goOn}>
          <button type="button" className="plain field row" aria-haspopup="dialog" onClick={chooseCountry}>
            <CallingCode country={country} />
            <Icon icon={chevronDown} />
          </button>
          <PhoneField dialCode={country.dialCode} maxlength={LENGTH} value={phone} onType={setTyped} />
          <IonButton aria-label="Gửi mã OTP" onClick={goOn}>
            <Icon slot="icon-only" icon={arrowForward} />
          </IonButton>
        </Form>
      }
    >
      <section className="card about">
        <p>
          Velmora là Sàn TMĐT chuyên về mua bán phụ tùng chính hãng và cung cấp dịch vụ sửa chữa bảo dưỡng tận nơi nhanh
          nhất có thể cho tất cả các loại phương tiện giao thông hiện có trên thị trường với phương châm
        </p>
        <p className="accent">{MOTTO}</p>
      </section>
    </Screen>
  );
}
