import { useState } from 'react';

import type { OneRecord } from '@/core/useRecord';

/**
 * Whether a record is from before the last change and cannot be loaded again: it would offer what is done, as if nothing
 * had come of it. The second thing loads it after a change: `const [isOutdated, reload] = useOutdated(travel)`.
 */
export function useOutdated<Row>({ record, failure, reloadAfterChange }: OneRecord<Row>) {
  const [before, setBefore] = useState<{ record?: Row }>();
  const reload = () => {
    setBefore({ record });
    reloadAfterChange();
  };
  return [!!failure && !!before && before.record === record, reload] as const;
}
