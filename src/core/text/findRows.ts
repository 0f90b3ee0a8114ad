/** The rows in which one of the fields contains the text, whatever the letter case, in their own order. */
export function findRows<Row>(rows: readonly Row[], fields: readonly (keyof Row)[], text: string) {
  const wanted = searched(text);
  return rows.filter((row) => fields.some((field) => contains(row[field], wanted)));
}

/** As the firm's records have it: iPhones type "D’Souza", and some keyboards send accents by themselves. */
export const straight = (text: string) => text.replace(/[‘’]/g, "'").normalize('NFC');

/** Letters that no accent can be taken from, as other keyboards write them. */
const otherwise: Record<string, string> = {
  đ: 'd',
  ð: 'd',
  ı: 'i',
  ł: 'l',
  ø: 'o',
  æ: 'ae',
  œ: 'oe',
  þ: 'th',
  ß: 'ss',
};

/** As texts are compared: "nguyen" finds "Nguyễn", and so does one whose accents a keyboard sends by themselves. */
export function plain(value: unknown) {
  const text = String(value ?? '').toLowerCase();
  if (/^[ -~]*$/.test(text)) return text; // phones take long for the rest
  return straight(text)
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[^ -~]/g, (letter) => otherwise[letter] ?? letter);
}

/** What is looked for, without the blank that keyboards add to a word. */
export const searched = (text: string) => plain(text).trim();

/** Whether a field that may hold a number or nothing contains what is `searched`. */
export const contains = (value: unknown, wanted: string) => plain(value).includes(wanted);
