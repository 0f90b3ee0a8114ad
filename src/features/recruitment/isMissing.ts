/** Whether a form still needs something: blanks are nothing, and neither is the "null" that the services write for it. */
export const isMissing = (value: unknown) => ['', 'null'].includes(String(value ?? '').trim());
