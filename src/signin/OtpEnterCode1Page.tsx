import { useEffect } from 'react';
import { beginAnew, useVisit } from '~/core/screen/frame';
import { finish, replace } from '~/core/screen/navigation';
import { Screen } from '~/core/screen/Screen';
import { useDialogs } from '~/core/screen/useDialogs';
import { useKeptState } from '~/core/screen/useKeptState';
import { useVisitState } from '~/core/screen/useVisitState';
import { useWork } from '~/core/screen/useWork';
import { CodeBoxes } from '~/core/widgets/CodeBoxes';
import { CodeCountdown } from './CodeCountdown';
import { MottoTitle } from './MottoTitle';
import { getPhoneInfo } from './phoneHandOff';
import { earlierBuyer } from './roles';
import type { SentCode } from './sendPhoneOtp';
import './signin.css';
import { useOtp } from './useOtp';
import { useSignIn } from './useSignIn';

const ROUTE = '/otpentercode1';
const START = earlierBuyer.route;
const noDigits = Array<string>(6).fill('');

/** Sends a code to the number that was taken before, and signs a buyer in with it. */
export function OtpEnterCode1Page() {
  const { entry, state } = useVisit(ROUTE);
  const dialogs = useDialogs();
  const work = useWork();
  const otp = useOtp();
  const signIn = useSignIn(earlierBuyer, finish);
  const [boxes, setBoxes] = useVisitState(entry, noDigits);
  const [sent, setSent] = useKeptState<SentCode | undefined>(ROUTE, undefined);
  const { phonecodeinfo, phoneNumberinfo } = getPhoneInfo();
  const digits = String(Number.parseInt(phoneNumberinfo, 10));
  const fullNumber = phonecodeinfo + digits;

  const send = async () => {
    const asked = getPhoneInfo();
    await work.run(async () => {
      const code = await otp.send(fullNumber);
      if (!code) return;
      setSent(code);
      // Typed over the old code, each digit of the new one would be checked with the rest of that.
      setBoxes(noDigits);
    });
    // Whoever has gone back and taken another number came here again while this one's code was still on its way.
    if (getPhoneInfo() !== asked) beginAnew(ROUTE);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: each entry sends one code
  useEffect(() => {
    if (!entry) return;
    if (phoneNumberinfo) void send();
    else void replace(START, state);
  }, [entry]);

  const check = async (code: string) => {
    // Who owns another number has shown nothing about this one.
    if (sent?.fullNumber !== fullNumber) return dialogs.message('Hệ thống lỗi. Vui lòng thử lại sau!');
    const uid = await otp.check(sent, code);
    if (uid === undefined) return;
    // Without the country, a foreign number would be somebody's in Vietnam.
    const phone = phonecodeinfo === '+84' ? `0${digits}` : `00${fullNumber.slice(1)}`;
    await signIn(phone, uid, state);
  };

  const type = (boxes: string[]) => {
    setBoxes(boxes);
    if (boxes.every(Boolean)) void work.run(() => check(boxes.join('')));
  };

  return (
    <Screen title={<MottoTitle />} back={START}>
      <div className="card sign-in">
        <h1>Mã OTP</h1>
        <CodeBoxes boxes={boxes} onChange={type} />
        <CodeCountdown sentAt={sent?.at} onSend={send} />
      </div>
      {otp.captcha}
    </Screen>
  );
}
