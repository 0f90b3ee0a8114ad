/** The app has one window on a phone. */
export const isFirstWindowTo = (_: string) => true;
