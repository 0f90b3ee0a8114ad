import { useState } from 'react';

/** The rows that are picked for one action together. Loaded again, the rows are others, and none of them is selected. */
export function useSelection<Row>(rows: readonly Row[]) {
  const [picked, setPicked] = useState<readonly Row[]>([]);
  const selected = picked.length ? rows.filter((row) => picked.includes(row)) : picked;
  const toggle = (row: Row) =>
    setPicked(selected.includes(row) ? selected.filter((one) => one !== row) : [...selected, row]);
  return [selected, toggle] as const;
}
