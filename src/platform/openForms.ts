interface OpenForm {
  /** The key of its screen or popup. */
  place: string;
  /** Whether something in it would be lost. */
  isTyped: boolean;
}

/** The forms that hold whoever leaves them: with something typed in them, or with a step to go back to. */
export const openForms = new Map<string, OpenForm>();

/** Whether something would be lost if the app or its page went. */
export const isAnythingTyped = () => [...openForms.values()].some(({ isTyped }) => isTyped);
