import { AppDatabase } from '../AppDatabase';
import type { RecordedPoint } from './types';

const { insertQuery, selectQuery, changeQuery } = AppDatabase;

interface Row {
  Id: number;
  Point: string;
}

const select = async (rest: string, values: string[] = []) =>
  (await selectQuery<Row>(`SELECT Id, Point FROM trackedPoints ${rest}`, values)).map(({ Id, Point }) => ({
    id: Id,
    point: JSON.parse(Point) as RecordedPoint,
  }));

/** `owner` is the store's `lastUser`: two firms may number their people alike. */
export const keepPoint = (owner: string, point: RecordedPoint) =>
  insertQuery('INSERT INTO trackedPoints (EmployeeId, Point)', [owner, JSON.stringify(point)]);

/** The newest one, whether the firm has it or not: the next one goes on from there. */
export const getLastPoint = async () => (await select('ORDER BY Id DESC LIMIT 1'))[0]?.point;

/** The oldest one that the firm does not have. */
export const getUnsentPoint = async (owner: string) =>
  (await select('WHERE EmployeeId = ? AND IsSent = 0 ORDER BY Id LIMIT 1', [owner]))[0];

/** Of those that the firm has, only the newest stays. */
export async function markPointAsSent(id: number) {
  await changeQuery('UPDATE trackedPoints SET IsSent = 1 WHERE Id = ?', [id]);
  await changeQuery('DELETE FROM trackedPoints WHERE IsSent = 1 AND Id < (SELECT MAX(Id) FROM trackedPoints)');
}
