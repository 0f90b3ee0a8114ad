import type { ReactNode } from 'react';

import type { OneRecord } from '@/core/useRecord';

import { EmptyList } from './EmptyList';

interface RecordViewProps<Row> {
  /** What `useRecord` gave. */
  of: OneRecord<Row>;
  /** When there is no such record. */
  emptyText?: string;
  children: (record: Row) => ReactNode;
}

/** Shows a record once it is there; until then that it is on its way, or why not, with "Try again". */
export const RecordView = <Row,>({ of, emptyText, children }: RecordViewProps<Row>) =>
  of.record === undefined ? <EmptyList text={emptyText} list={of} /> : children(of.record);
