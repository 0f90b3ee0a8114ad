/** Phones show their own alerts and notices: only the page has to draw them, see `DialogHost.web.tsx`. */
export const DialogHost = () => null;
