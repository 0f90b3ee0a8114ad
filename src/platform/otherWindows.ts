/* A phone has one window. */
export const setSignedOut = (_user: string, _isOut: boolean) => {};
export const isSignedOut = (_user: string) => false;
export const lastSignOut = (_user: string) => 0;
export const isSucceeded = (_user: string) => false;
export const onSignedOut = (_listener: () => unknown) => () => {};
export const onSucceeded = (_listener: () => unknown) => () => {};
