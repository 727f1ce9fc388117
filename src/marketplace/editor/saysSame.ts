/** Lists of ids may come back in another order, and keywords without the blanks between them. */
const inOrder = (text: string) =>
  text
    .split(',')
    .map((part) => part.trim())
    .sort()
    .join();

const plainOf = (facts: object) =>
  Object.entries(facts).map(([name, value]) => {
    // Numbers may travel as text, and lines end in another way then.
    const text = String(value).replace(/["\r]/g, '');
    return name === 'hashtag' || text.startsWith('[') ? inOrder(text.replace(/[[\]]/g, '')) : text;
  });

/** Whether two forms, as they travel, say the same. */
export const saysSame = (one: object, other: object): boolean => plainOf(one).join('\n') === plainOf(other).join('\n');
