import { AppLink } from '~/core/screen/AppLink';
import { Screen } from '~/core/screen/Screen';
import { LogoTitle } from '~/core/widgets/LogoTitle';
import { market } from './slogans';
import './signin.css';

/** Takes a code, of which nobody asks whether it is right. */
export const OtpEnterCodePage = () => (
  <Screen title={<LogoTitle lines={market} />} back="/otpstartedit3">
    <div className="card demo-form">
      <h1>Nhập mã OTP</h1>
      <div className="demo-code">
        {[1, 2, 3, 4].map((place) => (
          <input
            key={place}
            className="field"
            aria-label={`Chữ số thứ ${place} của mã OTP`}
            inputMode="numeric"
            autoComplete="off"
          />
        ))}
      </div>
      <AppLink to="/selectrole" className="plain demo-again">
        Gửi lại mã <span className="accent">00:30</span>
      </AppLink>
    </div>
  </Screen>
);
