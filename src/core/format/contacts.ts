/**
 * What a field takes of digits, given those that stood there before. A full field takes nothing in between: that would push
 * out its last digits. Another whole number, pasted in front or behind, takes the place of the one before.
 */
function atMost(most: number, digits: string, before: string): string {
  const [first, rest] = [digits.slice(0, most), digits.slice(most)];
  if (first === before && rest.length === most) return rest;
  if (!rest || rest === before) return first;
  const isStillThere = (_: string, at: number) => digits.slice(0, at) + digits.slice(at + rest.length) === before;
  return [...digits].some(isStillThere) ? before : first;
}

/**
 * What a field for phone numbers takes of what was typed, or copied from elsewhere: of "+84 905 111 222" the
 * 0905111222 that people here write. A number of another country stays whole, and so does a landline's, which has a digit
 * more: cut, they would be somebody else's.
 */
export function typedPhone(typed: string, dialCode = '+84', most = Number.POSITIVE_INFINITY, before = ''): string {
  const phone = typed.replace(/[^\d+]/g, '');
  const digits = dialCode === '+84' ? phone.replace(/\+840*/, '0') : phone.replace(dialCode, '');
  return /^(\+|02)/.test(digits) ? digits : atMost(most, digits, before);
}

/** What a field for codes by text message takes: a copied code may have blanks. */
export const typedCode = (typed: string, before: string): string => atMost(6, typed.replace(/\D/g, ''), before);

/** The 9 digits of a Vietnamese number without its leading 0, or nothing when what was typed is no such number. */
export const nationalDigits = (typed: string): string | undefined => /^0*([1-9]\d{8})$/.exec(typedPhone(typed))?.[1];

/** The same number with its 0, which many people leave out. */
export function fullPhone(typed: string): string | undefined {
  const digits = nationalDigits(typed);
  return digits && `0${digits}`;
}

/** Exactly ten digits, as "0901 234 567"; nothing for anything else. */
export function formatPhoneNumber(value: string | number | null | undefined): string | undefined {
  const parts = /^(\d{4})(\d{3})(\d{3})$/.exec(String(value ?? '').replace(/\D/g, ''));
  return parts ? parts.slice(1).join(' ') : undefined;
}

/** What dials a stored number from a link; nothing where there is no number to read. */
export function callLink(phone: string | number | null | undefined): string | undefined {
  const digits = Number.parseInt(String(phone ?? '').replace(/\s/g, ''), 10);
  return digits > 0 ? `tel:+84${digits}` : undefined;
}

const atom = '[^<>()[\\]\\\\.,;:\\s@"]+';
const email = new RegExp(
  `^(?:${atom}(?:\\.${atom})*|"[^\\n\\r]+")@(?:\\[\\d{1,3}(?:\\.\\d{1,3}){3}\\]|(?:[a-zA-Z\\d-]+\\.)+[a-zA-Z]{2,})$`,
);

export const validateEmail = (text: string): boolean => email.test(text);
