import { useState } from 'react';

import { matching } from './dropdown';

/** A search among the options of a popup. A text that fits nothing leaves the last matches in view. */
export function useSearch<T>(options: T[], searchKey: keyof T) {
  const [search, setSearch] = useState({ text: '', found: '' });
  const matches = matching(options, searchKey, search.found);
  return {
    text: search.text,
    listed: matches.length ? matches : options,
    find: (text: string) => setSearch({ text, found: matching(options, searchKey, text).length ? text : search.found }),
    /** What stands in the field, and what is in view, whatever was searched before. */
    show: (text: string, found = text) => setSearch({ text, found }),
  };
}
