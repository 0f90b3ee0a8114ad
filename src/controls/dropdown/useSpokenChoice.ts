import { useEffect, useRef, useState } from 'react';

import type { SearchableDropdownHandle } from './SearchableDropdown';

/**
 * Chooses in a `SearchableDropdown` by voice: const [spoken, say] = useSpokenChoice(); the dropdown takes {...spoken},
 * and say('earned') picks what fits, or shows the several that do.
 */
export function useSpokenChoice() {
  const ref = useRef<SearchableDropdownHandle>(null);
  const [spoken, setSpoken] = useState({ text: '' });

  useEffect(() => {
    if (spoken.text) ref.current?.filterOptions();
  }, [spoken]);

  const field = { ref, searchValue: spoken.text, isVoiceCommand: spoken.text !== '' };
  return [field, (text = '') => setSpoken({ text })] as const;
}
