/*
 * Answers the JavaScript of expo-sqlite with a real SQLite that lives in memory. Databases stay in
 * phone.memory under their path, so opening a path again finds the same data. A statement is
 * prepared, then run, and only then asked for names and rows.
 */
import type { Database, Statement } from 'node-sqlite3-wasm';

import { phone } from './phone';

class NativeDatabase {
  readonly database: Database;
  constructor(path: string) {
    if (!phone.memory.has(path)) {
      const sqlite = jest.requireActual('node-sqlite3-wasm'); // most tests need none
      phone.memory.set(path, new sqlite.Database(':memory:'));
    }
    this.database = phone.memory.get(path);
  }
  async initAsync() {}
  async execAsync(text: string) {
    this.database.exec(text);
  }
  async prepareAsync(statement: NativeStatement, text: string) {
    statement.prepared = this.database.prepare(text);
  }
}

class NativeStatement {
  prepared!: Statement;
  private rows: object[] = [];
  async runAsync({ database }: NativeDatabase, values: object) {
    this.rows = this.prepared.all(Object.values(values));
    // Asked right after the statement, before another one changes these numbers.
    const done = database.get('SELECT last_insert_rowid() AS lastInsertRowId, changes() AS changes');
    return { ...done, firstRowValues: Object.values(this.rows[0] ?? {}) };
  }
  getColumnNamesAsync = async () => Object.keys(this.rows[0] ?? {});
  /**
   * The first row already went out with runAsync: of three rows, two are left here.
   */
  getAllAsync = async () => this.rows.slice(1).map((row) => Object.values(row));
  finalizeAsync = async () => this.prepared.finalize();
}

export const ExpoSQLite = {
  defaultDatabaseDirectory: '/',
  async ensureDatabasePathExistsAsync() {},
  NativeDatabase,
  NativeStatement,
};
