import { formatDate } from '~/core/format/dates';

/** The backend may return lists of ids in another order, and keywords without blanks and empty entries. */
const inOrder = (text: string) =>
  text
    .split(',')
    .map((part) => part.trim())
    .filter(Boolean)
    .sort()
    .join();

/** Numbers but 0 may be texts with any number of decimals. Digits with a leading 0 are a code or a phone, not a number. */
const plainNumber = (text: string) => (Number(text) && !/^0\d/.test(text) ? Number(text).toFixed(4) : text);

/** The date picker adds a time to a day, and the backend may write the day first. */
const plainDay = (text: string) =>
  /^(\d{4}-\d\d-\d\d|\d\d\/\d\d\/\d{4})([T ]|$)/.test(text) ? formatDate(text) : text;

const plainOf = (facts: object) =>
  Object.entries(facts).map(([name, value]) => {
    // Forms send "\r\n" at the end of a line.
    const text = String(value).replace(/["\r]/g, '');
    const isList = name === 'hashtag' || Array.isArray(value) || text.startsWith('[');
    return isList ? inOrder(text.replace(/[[\]]/g, '')) : plainDay(plainNumber(text));
  });

/** Whether two sets of form values mean the same, in spite of the backend's other ways to write them. */
export const saysSame = (one: object, other: object): boolean => plainOf(one).join('\n') === plainOf(other).join('\n');
