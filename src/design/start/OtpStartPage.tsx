/*
 * Draws two entry screens on the shared `PhoneFrame`, which supplies the phone form in the footer,
 * with the same motto as their content. The second adds a picture and passes `onCountry`, which is
 * what turns the dial code in the form into a button, here one that opens a sheet of country
 * codes.
 */
import { useState } from 'react';
import { Sheet, useSheet } from '~/core/screen/sheet';
import { OptionRadios } from '~/core/widgets/OptionSheet';
import { Picture } from '~/core/widgets/Picture';
import { pictures } from '../pictures';
import { DialCode } from './PhoneForm';
import { PhoneFrame } from './PhonePage';
import { atOnce, genuine } from './slogans';

const Motto = () => (
  <>
    <p>
      Velmora là Sàn TMĐT chuyên về mua bán phụ tùng chính hãng và cung cấp dịch vụ sửa chữa bảo dưỡng tận nơi nhanh
      nhất có thể cho tất cả các loại phương tiện giao thông hiện có trên thị trường với phương châm
    </p>
    <strong>{atOnce}</strong>
  </>
);

export const OtpStartPage = () => (
  <PhoneFrame className="start-clear on-plain">
    <div className="motto">
      <Motto />
    </div>
  </PhoneFrame>
);

/**
 * Wrapped as objects because `draw` and `onChoose` below take the `id` out of an option.
 */
const codes = ['+84', '+91', '+90'].map((id) => ({ id }));

/** `OtpStartPage` below a picture, with a choice of countries. */
export function OtpStartV2Page() {
  // Starts as the first of `codes`, so one radio is already marked when the sheet first opens.
  const [chosen, setChosen] = useState('+84');
  const chooseCountry = useSheet({ label: 'Chọn mã quốc gia' }, (close) => (
    <Sheet title="Chọn mã quốc gia" close={close}>
      <OptionRadios
        options={codes}
        draw={({ id }) => <DialCode code={id} />}
        chosen={chosen}
        onChoose={({ id }) => setChosen(id)}
      />
    </Sheet>
  ));
  return (
    <PhoneFrame slogans={[genuine, atOnce]} className="start-clear on-plain underlined" onCountry={chooseCountry}>
      <Picture className="motto-picture" src={pictures['login-otp-img']} />
      <div className="card motto">
        <Motto />
      </div>
    </PhoneFrame>
  );
}
