/** The header in which a cookie is sent. */
export const cookieHeader: string = 'cookie';
