type Id = string | number | null | undefined;

/** Ids come as numbers from some services and as texts from others. A missing id is nobody's. */
export const sameId = (a: Id, b: Id) => a != null && b != null && String(a) === String(b);
