import type { SQLiteDatabase } from 'expo-sqlite';

import { oneByOne } from './oneByOne';
import { openDatabase } from './openDatabase';

export type Value = string | number | null;

/** A database on the device, opened when it is first used. Its statements run one after the other. */
export interface Database {
  /** For who will need it soon: opening takes a while. */
  open(): Promise<unknown>;
  run(statement: string, values?: Value[]): Promise<{ lastInsertRowId: number }>;
  all<Row>(statement: string, values?: Value[]): Promise<Row[]>;
}

/** `tables` are given with their columns. One that a later version adds comes to those that a device has already. */
export function createDatabase(...given: Parameters<typeof openDatabase>): Database {
  const inTurn = oneByOne();
  let opened: Promise<SQLiteDatabase> | undefined;
  const open = () =>
    (opened ??= openDatabase(...given).catch((error) => {
      opened = undefined; // the next statement tries again
      throw error;
    }));

  return {
    open,
    run: (statement, values = []) => inTurn(async () => (await open()).runAsync(statement, values)),
    all: <Row>(statement: string, values: Value[] = []) =>
      inTurn(async () => (await open()).getAllAsync<Row>(statement, values)),
  };
}
