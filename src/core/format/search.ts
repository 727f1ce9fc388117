/** What a search compares: "Lốp xe" is found by "lop", as people type on a phone, whose keyboard may end it with ". ". */
export const plain = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .replaceAll('đ', 'd')
    .replaceAll('Đ', 'd')
    .toLowerCase()
    .replace(/\.\s*$/, '')
    .trim();

/** Keywords as searches know them. Macs write a letter and its mark apart. */
export const findable = (keywords: string): string => keywords.normalize();
