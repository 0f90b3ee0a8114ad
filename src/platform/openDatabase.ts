/** Opens a database and makes the tables that it lacks; `log` is told how that goes. */
export async function openDatabase(name: string, schema: string, log: (...words: unknown[]) => void) {
  const { openDatabaseAsync } = await import('expo-sqlite');
  const database = await openDatabaseAsync(name);
  log('[db] Database open!');
  log('Beginning database updates...');
  await database.execAsync(schema).catch((error) => {
    log('err_sql_create_table', error);
    throw error;
  });
  return database;
}
