/** Browsers drop a "cookie" header that a script sets; the server turns this one back. */
export const cookieHeader: string = 'x-app-cookie';
