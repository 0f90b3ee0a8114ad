const isRecord = (value: unknown) => !!value && typeof value === 'object' && !Array.isArray(value);

/** The names of what is answered by yes or no, as "IsTrainer", "CanAddComment" or "PreAssesmentRequired". */
const flagName = /^([Ii]s|Can|Has|Show|Enable)[A-Z]|(Required|Completed)$/;

/**
 * Takes the empty places out of the lists of records in an answer: one would keep a screen from showing the others. And
 * where services write their numbers as texts, it makes a no of "0", which would count as yes.
 */
export function mendAnswer(answer: unknown) {
  if (!answer || typeof answer !== 'object') return;
  if (Array.isArray(answer) && answer.includes(null) && answer.some(isRecord)) {
    answer.splice(0, answer.length, ...answer.filter((one) => one !== null));
  }
  for (const [name, part] of Object.entries(answer)) {
    if (part === '0' && flagName.test(name)) Object.assign(answer, { [name]: 0 });
    else mendAnswer(part);
  }
}
