import { useState } from 'react';

interface Choices {
  options: unknown[];
  onPressEmpty?: (() => void) | null;
}

/**
 * Whether the list of a field is open: const [isOpen, setOpen] = useOpen(props). One that could not be loaded is asked for
 * again, and opens once it is there.
 */
export function useOpen({ options, onPressEmpty }: Choices) {
  const [isWanted, setWanted] = useState(false);
  if (isWanted && !options.length && onPressEmpty) setWanted(false); // it has failed again
  const setOpen = (isOpen: boolean) => {
    setWanted(isOpen);
    if (isOpen && !options.length) onPressEmpty?.();
  };
  return [isWanted && options.length > 0, setOpen] as const;
}
