/** A page cannot turn the device that it is shown on. */
export function lockOrientation(_orientation?: string) {}

export function unlockAllOrientation() {}
