const isRecord = (value: unknown) => !!value && typeof value === 'object' && !Array.isArray(value);

/** Takes the empty places out of the lists of records in an answer: one would keep a screen from showing the others. */
export function dropGaps(answer: unknown) {
  if (!answer || typeof answer !== 'object') return;
  if (Array.isArray(answer) && answer.includes(null) && answer.some(isRecord)) {
    answer.splice(0, answer.length, ...answer.filter((one) => one !== null));
  }
  for (const part of Object.values(answer)) dropGaps(part);
}
