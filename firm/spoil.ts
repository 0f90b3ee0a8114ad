type Json = null | boolean | number | string | Json[] | { [field: string]: Json };
type Row = Record<string, Json>;

const isRow = (value: Json): value is Row => !!value && typeof value === 'object' && !Array.isArray(value);

/** The answer with nonsense in each list of records: an empty place, an empty record, and numbers instead of texts. */
export function spoil(answer: Json): Json {
  if (Array.isArray(answer)) {
    const rows = answer.map(spoil);
    return isRow(rows[0]) ? [null, {}, withNumbers(rows[0]), ...rows.slice(1)] : rows;
  }
  return isRow(answer) ? mapFields(answer, spoil) : answer;
}

const withNumbers = (row: Row) => mapFields(row, (value) => (typeof value === 'string' ? value.length : value));

const mapFields = (row: Row, change: (value: Json) => Json) =>
  Object.fromEntries(Object.entries(row).map(([field, value]) => [field, change(value)]));
