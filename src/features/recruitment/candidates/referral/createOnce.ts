/**
 * Does a thing once, however often and however soon it is asked for; what has failed is done again the next time:
 * `await once('root', () => getDocumentPath('Candidate Referral'))`.
 */
export function createOnce() {
  const done = new Map<string, Promise<unknown>>();
  return <Answer>(what: string, run: () => Promise<Answer>) => {
    const last = done.get(what) as Promise<Answer> | undefined;
    if (last) return last;
    const answer = run();
    done.set(what, answer);
    answer.catch(() => done.delete(what));
    return answer;
  };
}
