interface OpenForm {
  /** The key of its screen or popup. */
  place: string;
  /** Whether something in it would be lost. */
  isTyped: boolean;
}

/** The forms that hold whoever leaves them: with something typed in them, or with a step to go back to. */
export const openForms = new Map<string, OpenForm>();

/** Whether something would be lost with the screen or popup that has this key or, without one, with the whole page. */
export const isAnythingTyped = (key?: string) =>
  [...openForms.values()].some(({ place, isTyped }) => isTyped && (!key || place === key));
