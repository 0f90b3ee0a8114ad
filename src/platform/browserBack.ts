/** Phones have no browser around the app; Android's back button is the navigator's. */
export const onBrowserBack = (_goBack: () => boolean) => {};
