/** Phones have everything at once. */
export const fetchRest = async () => {};
