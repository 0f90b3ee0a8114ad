import type { Question } from './dialog';
import { createQueue } from './queue';

/** A browser has no alert with buttons of its own: `DialogHost` draws these, one after the other. */
export const questions = createQueue<Question & { key: number }>();

let asked = 0;
export const ask = (question: Question) => questions.add({ ...question, key: ++asked });
