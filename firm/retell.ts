import { isRow, mapFields, type Json } from './spoil';

let turn = 0;

/**
 * The same answer in another way each time, as from servers that list what belongs to a record in no order, write 1.5 as
 * "1.50" and nothing as an empty text, and note when they were asked.
 */
export const retell = (answer: Json) => told(answer, (turn = 1 - turn) === 1);

function told(part: Json, isOther: boolean, isInRecord = false): Json {
  if (Array.isArray(part)) {
    const rows = part.map((row) => told(row, isOther, isInRecord));
    return isOther && isInRecord && rows.every(isRow) ? rows.reverse() : rows;
  }
  if (isRow(part)) return { ...mapFields(part, (value) => told(value, isOther, true)), ToldAt: Date.now() };
  if (!isOther) return part;
  return typeof part === 'number' && !Number.isInteger(part) ? part.toFixed(2) : (part ?? '');
}
