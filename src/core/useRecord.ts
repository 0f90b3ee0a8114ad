import type { ServiceResult } from './types';
import { told, useList, type Checked, type ListOptions, type Load, type Loading } from './useList';

/** Firms send a single record as a list of one, too. */
type RecordIn<Given> = Given extends readonly (infer Row)[] ? Row : NonNullable<Given>;

export interface OneRecord<Row> extends Loading {
  /** Nothing until it has come, and when there is none. */
  record: Row | undefined;
}

export type CheckedRecord<Row> = Checked<Row, Row | undefined>;

/** Loads what a screen shows of one thing, by the same rules as a list: `<RecordView of={useRecord(…)}>`. */
export function useRecord<Given>(
  load: Load<Given>,
  options?: ListOptions,
): OneRecord<RecordIn<Given>> & CheckedRecord<RecordIn<Given>> {
  const { rows, ...loading } = useList<RecordIn<Given>>(
    load && (async (turn) => [recordIn(told(await load(turn)))]),
    options,
  );
  return { record: rows[0], ...loading, peek: async () => (await loading.peek())[0] };
}

function recordIn<Given>(given: ServiceResult<Given> | Given) {
  const isAnswer = !!given && typeof given === 'object' && 'payload' in given && 'type' in given;
  const payload = isAnswer ? given.payload : given;
  return (Array.isArray(payload) ? payload.find(Boolean) : payload) as RecordIn<Given>;
}
