/** A page has none. */
export const hideSplash = () => {};
