import { confirm } from '@/core/messages';

/**
 * For `steps.do`, where the firm can't change any more what it has stored. Once that is there, the user says whether what
 * was edited since is another one.
 */
export const insertOnce =
  <Answer>(what: string, insert: () => Promise<Answer>) =>
  async (first?: Answer) => {
    const question = `\nThis ${what} is already saved, without your last changes. Do you want to save another one?`;
    return first && !(await confirm('Confirm?', question)) ? first : insert();
  };
