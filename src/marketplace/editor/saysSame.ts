import { formatDate } from '~/core/format/dates';

/** Lists of ids may come back in another order, and keywords without the blanks and the spare commas between them. */
const inOrder = (text: string) =>
  text
    .split(',')
    .map((part) => part.trim())
    .filter(Boolean)
    .sort()
    .join();

/** Numbers may travel as text, and with more or fewer decimals. What begins with a spare 0 is a code. */
const plainNumber = (text: string) => (Number(text) && !/^0\d/.test(text) ? Number(text).toFixed(4) : text);

/** A day that was just picked has a time, too, and the backend may write the day first. */
const plainDay = (text: string) =>
  /^(\d{4}-\d\d-\d\d|\d\d\/\d\d\/\d{4})([T ]|$)/.test(text) ? formatDate(text) : text;

const plainOf = (facts: object) =>
  Object.entries(facts).map(([name, value]) => {
    // Lines end in another way in a form.
    const text = String(value).replace(/["\r]/g, '');
    const isList = name === 'hashtag' || Array.isArray(value) || text.startsWith('[');
    return isList ? inOrder(text.replace(/[[\]]/g, '')) : plainDay(plainNumber(text));
  });

/** Whether two forms, as they travel, say the same. */
export const saysSame = (one: object, other: object): boolean => plainOf(one).join('\n') === plainOf(other).join('\n');
