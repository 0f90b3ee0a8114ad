import { useState } from 'react';

import type { Fault } from './useForm';
import { useLater } from './useLater';

/** How long a section takes to unfold, and a little more. */
const unfolding = 450;

/**
 * Marks a field within one of several sections, which has to be opened beside it: only once that has unfolded, the field
 * stands where one can be led to it.
 */
export function useMarked<Field>() {
  const [marked, setMarked] = useState<{ section: string; field: Field; fault: Fault }>();
  const unfolded = useLater(marked, unfolding);
  const isMarked = (section: unknown, field: Field) => marked?.section === String(section) && marked.field === field;
  return {
    mark: (section: unknown, field: Field) => setMarked({ section: String(section), field, fault: {} }),
    faultOf: (section: unknown, field: Field) =>
      marked === unfolded && isMarked(section, field) ? marked?.fault : undefined,
    /** For what was changed since. */
    release: (section: unknown, fields: Field[]) => {
      if (fields.some((field) => isMarked(section, field))) setMarked(undefined);
    },
  };
}
