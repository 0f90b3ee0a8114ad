export type Json = null | boolean | number | string | Json[] | { [field: string]: Json };
type Row = Record<string, Json>;

export const isRow = (value: Json): value is Row => !!value && typeof value === 'object' && !Array.isArray(value);

/** The answer with nonsense in each list of records: an empty place, one with numbers for texts, one without any. */
export function spoil(answer: Json): Json {
  if (Array.isArray(answer)) {
    const rows = answer.map(spoil);
    if (!isRow(rows[0])) return rows;
    const [first, second, ...others] = rows as Row[];
    return [
      null,
      withTexts(first, (text) => text.length),
      ...(second ? [withTexts(second, () => null)] : []),
      ...others,
    ];
  }
  return isRow(answer) ? mapFields(answer, spoil) : answer;
}

const withTexts = (row: Row, change: (text: string) => Json) =>
  mapFields(row, (value) => (typeof value === 'string' ? change(value) : value));

export const mapFields = (row: Row, change: (value: Json) => Json) =>
  Object.fromEntries(Object.entries(row).map(([field, value]) => [field, change(value)]));
