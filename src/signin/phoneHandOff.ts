interface PhoneInfo {
  /** "+84" */
  phonecodeinfo: string;
  /** As typed. */
  phoneNumberinfo: string;
}

/** The number that one screen takes and the next one sends a code to. It lasts until the app starts anew. */
export const PhoneHandOff: { current: PhoneInfo } = { current: { phonecodeinfo: '', phoneNumberinfo: '' } };

export const getPhoneInfo = (): PhoneInfo => PhoneHandOff.current;
