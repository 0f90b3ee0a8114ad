import type { SQLiteDatabase } from 'expo-sqlite';

import type { Database, Value } from './database';
import { oneByOne } from './oneByOne';
import { openDatabase } from './openDatabase';

/** How long a tab waits for another one that has the database. */
const patience = 3000;

/**
 * One tab at a time has the database; the others get it when that one is closed, and until then their statements fail.
 * A change that was begun is made, even if the page is closed before it is done: it is noted down first.
 */
export function createDatabase(...given: Parameters<typeof openDatabase>): Database {
  const [name] = given;
  const noteName = `${name} `;
  const left = Object.keys(localStorage).filter((key) => key.startsWith(noteName));
  const inTurn = oneByOne();
  let opened: Promise<SQLiteDatabase> | undefined;
  let noted = 0;

  const openFully = async () => {
    const database = await openDatabase(...given);
    for (const note of left.splice(0).sort()) {
      const text = localStorage.getItem(note); // another tab may have finished it
      if (text) await database.runAsync(...(JSON.parse(text) as [string, Value[]])).catch(console.warn);
      localStorage.removeItem(note);
    }
    return database;
  };

  const open = () =>
    (opened ??= new Promise<SQLiteDatabase>((resolve, reject) => {
      const limit = setTimeout(() => reject(new Error('The database is open in another tab')), patience);
      const hold = async () => {
        clearTimeout(limit);
        const database = await openFully();
        opened = Promise.resolve(database);
        resolve(database);
        await new Promise(() => {}); // as long as the page lives
      };
      navigator.locks.request(name, hold).catch((error) => {
        opened = undefined; // the next statement tries again
        reject(error);
      });
    }));

  return {
    open,
    run: async (statement, values = []) => {
      const note = `${noteName}${Date.now()} ${noted++}`;
      localStorage.setItem(note, JSON.stringify([statement, values]));
      try {
        return await inTurn(async () => (await open()).runAsync(statement, values));
      } finally {
        localStorage.removeItem(note);
      }
    },
    all: <Row>(statement: string, values: Value[] = []) =>
      inTurn(async () => (await open()).getAllAsync<Row>(statement, values)),
  };
}
