/** So many milliseconds. */
export const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
