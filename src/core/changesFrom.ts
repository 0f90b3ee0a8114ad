/** What somebody has changed of what was given; a field that is as before counts as untouched. */
export const changesFrom = <Given extends object>(given: Given, now: Partial<Given>) =>
  Object.fromEntries(
    Object.entries(now).filter(([field, value]) => value !== given[field as keyof Given]),
  ) as Partial<Given>;
