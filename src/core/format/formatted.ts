/** Whether a text is HTML. Some forms take no formatting, and store their texts as typed. */
export const isFormatted = (text: string): boolean => /<[a-z]/i.test(text);
