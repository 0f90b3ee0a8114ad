import { log } from '@/core/log';
import { createDatabase, type Value } from '@/platform/database';

export const tables = {
  workLocations: [
    'LocationId INTEGER PRIMARY KEY',
    'EmployeeId TEXT',
    'LocationName TEXT',
    'Latitude TEXT',
    'Longitude TEXT',
    'Radius TEXT',
    'address TEXT',
    'IsActive TEXT',
    'Notes TEXT',
    'EmployerId TEXT',
    'CreatedBy TEXT',
    'CreatedDate TEXT',
    'UpdatedBy TEXT',
    'UpdatedDate TEXT',
    'IsLocationTrackingOn BOOLEAN',
    'IsFaceAuthEnabled BOOLEAN',
  ],
  attendanceHistory: [
    'AccessMachineId TEXT',
    'AttendanceDate TEXT',
    'AttendanceMode TEXT',
    'Description TEXT',
    'Employeeid TEXT',
    'latitude TEXT',
    'Longitude TEXT',
    'MachineIPName TEXT',
    'TransDescription TEXT',
    'Transid INTEGER PRIMARY KEY',
    'AttendanceSubmitted BOOLEAN',
    'CreatedAt TEXT',
    'KnownBefore INTEGER',
  ],
  geoLocationAddress: [
    'id INTEGER PRIMARY KEY',
    'IsAddressValid BOOLEAN',
    'Date TEXT',
    'Latitude TEXT',
    'Longitude TEXT',
    'Address TEXT',
  ],
  trackedPoints: ['Id INTEGER PRIMARY KEY', 'EmployeeId TEXT', 'Point TEXT', 'IsSent BOOLEAN DEFAULT 0'],
};

export type Table = keyof typeof tables;

const database = createDatabase('Quorvane.db', tables, log);

async function logged<T>(statement: string, values: Value[], result: Promise<T>) {
  try {
    return await result;
  } catch (error) {
    log('err_sql_query', `SQL QUERY - ${statement}\n\nPARAMETER - ${JSON.stringify(values)}\n\nError - ${error}`);
    throw error;
  }
}

const run = (statement: string, values: Value[] = []) => logged(statement, values, database.run(statement, values));

/** What the device knows of the working day without asking the firm. */
export const AppDatabase = {
  getDatabase: () => database,

  /** Takes an insert statement that ends with the list of its columns. */
  async insertQuery(statement: string, values: Value[]) {
    const result = await run(`${statement} VALUES (${values.map(() => '?')})`, values);
    log('[db] InsertId:', result.lastInsertRowId);
    return result;
  },

  selectQuery: <Row>(statement: string, values: Value[] = []) =>
    logged(statement, values, database.all<Row>(statement, values)),

  changeQuery: run,

  /** Empties a table and gives its room back. */
  async truncateQuery(table: Table) {
    await run(`DELETE FROM ${table}`);
    await run('VACUUM');
  },
};
