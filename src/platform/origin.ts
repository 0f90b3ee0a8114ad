/** The address of the server that the page came from; a phone has none. */
export const origin: string = '';
