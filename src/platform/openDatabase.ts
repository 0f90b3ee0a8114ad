/** Opens a database and makes the tables and the columns that it lacks; `log` is told how that goes. */
export async function openDatabase(name: string, tables: Record<string, string[]>, log: (...words: unknown[]) => void) {
  const { openDatabaseAsync } = await import('expo-sqlite');
  const database = await openDatabaseAsync(name);
  log('[db] Database open!');
  log('Beginning database updates...');
  try {
    for (const [table, columns] of Object.entries(tables)) {
      await database.execAsync(`CREATE TABLE IF NOT EXISTS ${table} (${columns})`);
      const there = await database.getAllAsync<{ name: string }>(`PRAGMA table_info(${table})`);
      const isMissing = (column: string) => !there.some((one) => column.startsWith(`${one.name} `));
      for (const column of columns.filter(isMissing)) {
        await database.execAsync(`ALTER TABLE ${table} ADD COLUMN ${column}`);
      }
    }
  } catch (error) {
    log('err_sql_create_table', error);
    throw error;
  }
  return database;
}
