import { sameId } from '@/core/sameId';
import { contains, searched } from '@/core/text/findRows';

/**
 * The rows in which one of the fields contains the text, whatever the letter case. Those found by the first field come
 * first, then those found only by the second, and so on.
 */
export function searchRows<Row extends object>(rows: readonly Row[], fields: readonly (keyof Row)[], text: string) {
  const wanted = searched(text);
  const found = new Set<Row>();
  for (const field of fields) {
    for (const row of rows) {
      if (row[field] && contains(row[field], wanted)) found.add(row);
    }
  }
  return [...found];
}

/** Whether a list holds what another one held. Rows that were kept are not looked into, so this is quick. */
export const sameRows = (rows: readonly unknown[], others: readonly unknown[]) =>
  rows.length === others.length &&
  rows.every((row, i) => row === others[i] || JSON.stringify(row) === JSON.stringify(others[i]));

/** Where a row is among fresh ones: at its former place, if that holds it; -1 when it is gone. */
export function placeOf<Row extends object>(row: Row, former: number, rows: readonly Row[], keyword?: keyof Row) {
  const isIt = (other?: Row) =>
    !!other && (keyword ? sameId(other[keyword] as string, row[keyword] as string) : sameRows([other], [row]));
  return isIt(rows[former]) ? former : rows.findIndex(isIt);
}

/** What tells the rows apart on the screen. Without a key of its own, a row whose id has come twice would stay behind. */
export function keysOf<Row extends object>(rows: readonly Row[], keyword?: keyof Row) {
  const taken = new Set<string>();
  return rows.map((row, index) => {
    const key = String((keyword && row[keyword]) ?? index);
    if (taken.has(key)) return `${key} again at ${index}`;
    taken.add(key);
    return key;
  });
}
