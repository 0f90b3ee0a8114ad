import { oneByOne } from '@/platform/oneByOne';

import { emitEvent, onEvent } from '../events';
import { failure } from '../sending/result';
import { recordsIn } from '../useList';
import { chatConnection, hearChat, onChatLost, onChatReady, reconnect, tellChat } from './chatSocket';

interface Options<Row> {
  /** What goes with the question. */
  details?: (about: string) => object;
  /** Whether an answer cannot be about this. */
  isForeign?: (rows: Row[], about: string) => boolean;
}

interface Question<Row> {
  about: string;
  rows: Promise<Row[]>;
  /** It went out over the connection that is open. */
  isOut?: boolean;
  giveUp?: () => void;
}

interface Answer<Row> {
  about: string;
  rows: Row[];
}

const patience = 10_000;

/**
 * A question that the firm answers over the chat's connection, by an event of another name. The answer does not say which
 * question it belongs to: there is one at a time, and something else is only asked about when nothing more can come about
 * the last one.
 */
export function createChatQuestion<Row>(event: string, answer: string, { details, isForeign }: Options<Row> = {}) {
  const inTurn = oneByOne();
  let newest: Question<Row> | undefined;
  let last = '';
  let unanswered = 0;
  let take: ((rows: Row[]) => void) | undefined;

  onChatLost(() => {
    unanswered = 0;
  });

  hearChat<{ response?: { data?: Row[] | null } } | null>(answer, (payload) => {
    const rows = recordsIn(payload?.response?.data);
    if (isForeign?.(rows, last)) return;
    unanswered = Math.max(unanswered - 1, 0);
    if (take) take(rows);
    else emitEvent(`unasked ${answer}`, { about: last, rows });
  });

  const start = (question: Question<Row>) =>
    new Promise<Row[]>((resolve, reject) => {
      const { about } = question;
      const send = () => {
        question.isOut = tellChat(event, details?.(about));
        if (question.isOut) unanswered += 1;
      };
      const stops = [onChatReady(send), onChatLost(() => void (question.isOut = false))];
      const end = () => {
        clearTimeout(timer);
        stops.forEach((stop) => stop());
        take = undefined;
        question.isOut = true;
      };
      question.giveUp = () => {
        end();
        reject(failure(0));
      };
      const timer = setTimeout(question.giveUp, patience);
      take = (rows) => {
        end();
        resolve(rows);
      };
      const mayComeLate = unanswered > 0 && about !== last;
      last = about;
      if (mayComeLate) reconnect();
      else if (chatConnection()) send();
    });

  return {
    /**
     * Resolves with the answer, as soon as there is a connection to ask over; rejects after 10 s. `about` is what is asked
     * for, where that differs, such as a colleague's id.
     */
    ask(about = ''): Promise<Row[]> {
      if (newest && !newest.isOut) {
        if (newest.about === about) return newest.rows;
        newest.giveUp?.(); // without a connection, the next one would wait for its turn as well
      }
      const question = { about } as Question<Row>;
      question.rows = inTurn(() => start(question));
      newest = question;
      return question.rows;
    },
    /** Listens to answers that come without a question; they count for what was last asked about. */
    onUnasked: (listener: (answer: Answer<Row>) => void) => onEvent(`unasked ${answer}`, listener),
  };
}
