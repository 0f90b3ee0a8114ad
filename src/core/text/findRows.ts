/** The rows in which one of the fields contains the text, whatever the letter case, in their own order. */
export function findRows<Row>(rows: readonly Row[], fields: readonly (keyof Row)[], text: string) {
  const wanted = text.trim().toLowerCase();
  return rows.filter((row) => fields.some((field) => contains(row[field], wanted)));
}

/** Whether a field that may hold a number or nothing contains the text, which is given in small letters. */
export const contains = (value: unknown, wanted: string) =>
  String(value ?? '')
    .toLowerCase()
    .includes(wanted);
