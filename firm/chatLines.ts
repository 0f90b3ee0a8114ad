/*
 * Turns a few conversations, noted as pairs of writer and text, into one flat list of chat lines
 * with ids, times and read marks. A conversation gives only the time of its last line; firstLines
 * counts back from it, seven minutes for each earlier line, and then sorts the lines of all
 * conversations by time. The conversations are built anew at each call, so their times follow the
 * clock, while the long filler talk is made once on loading.
 */
import { day } from './kit';
import { people } from './people';

/** A line that one person has written to another. */
export interface Line {
  /**
   * Counted from 40001 after the sorting by time, so among these lines a higher id is never an
   * older line.
   */
  id: number;
  from: number;
  to: number;
  text: string;
  /** As "2026-03-16T09:00:00.000Z". */
  time: string;
  /**
   * False for the last lines of a conversation, as many as its unread says: of two lines with
   * unread 1, the first has 2 > 1 and is read, the second has 1 > 1 and is not.
   */
  isRead: boolean;
}

/**
 * Ties the writers to the keys of people, so that a misspelt name does not compile.
 */
type Name = keyof typeof people;

interface Conversation {
  /**
   * The order of the two has no meaning, since the receiver is whichever of them did not write the
   * line. A writer outside the pair would compile, but the line would go to the first of the two.
   */
  between: [Name, Name];
  /** When its last line was written. */
  last: number;
  /** Who wrote, and what; the newest line stands last. */
  lines: [Name, string][];
  /** How many of the last lines wait to be read. */
  unread?: number;
}

const minutesAgo = (count: number) => Date.now() - count * 60_000;

/** Today at that hour, or yesterday when it has not come yet. */
function at(hour: number) {
  const today = day().add(hour, 'hour').valueOf();
  // At half past midnight, at(1) gives one o'clock of yesterday, so no conversation ends in the
  // future.
  return today < Date.now() ? today : day(-1).add(hour, 'hour').valueOf();
}

const questions = ['Are the pallets there?', 'Who signs the contract?', 'Lunch at noon?', 'Did the carrier call?'];
const answers = ['Yes, since this morning', 'I will ask', 'Gladly', 'Not yet', 'Let me look that up'];
/**
 * With the four lines that follow it in its conversation this makes 300, so the oldest lies 299 ×
 * 7 = 2093 minutes, nearly 35 hours, before the last.
 */
const talk = Array.from({ length: 296 }, (_, i): [Name, string] =>
  i % 2 ? ['noor', answers[i % answers.length]] : ['ilse', questions[i % questions.length]],
);

const conversations = (): Conversation[] => [
  {
    between: ['noor', 'tobias'],
    last: minutesAgo(20),
    lines: [
      ['noor', 'The list is nearly done'],
      ['tobias', 'Could you send me the carrier list before three?'],
    ],
    unread: 1,
  },
  {
    between: ['noor', 'maximiliane'],
    last: minutesAgo(60),
    lines: [
      ['noor', 'Where are the samples?'],
      ['maximiliane', 'The samples are in the Quay Room'],
    ],
    unread: 1,
  },
  {
    between: ['noor', 'ilse'],
    last: minutesAgo(200),
    lines: [
      ...talk,
      ['ilse', 'The two carriers from Lisbon have answered. Both can start in April.'],
      ['noor', 'Which one is cheaper?'],
      ['ilse', 'The first, by nine per cent. But the second one has its own customs office, and that saves us a day.'],
      ['noor', 'I am in the lift, sorry'],
    ],
  },
  {
    between: ['noor', 'kwame'],
    last: at(1),
    lines: [
      ['noor', 'Is the gate still closed?'],
      ['kwame', 'Gate 3 is open again'],
    ],
  },
  {
    between: ['noor', 'priya'],
    last: at(10) - 2 * 24 * 3_600_000,
    lines: [
      ['noor', 'Until when can I hand in the form?'],
      ['priya', '<b>Until Friday</b> & not later'],
      ['noor', '👍🏽'],
      [
        'priya',
        'It lies at https://marenholt.example/forms/human-resources/declaration-of-secondary-employment-and-interests-in-other-companies.html',
      ],
      ['priya', 'You can hand it in until Friday'],
    ],
  },
  {
    between: ['noor', 'mateusz'],
    last: at(10) - 5 * 24 * 3_600_000,
    lines: [
      ['mateusz', 'Your claim is paid'],
      ['noor', 'Thank you!'],
    ],
  },
  {
    between: ['noor', 'jonas'],
    last: at(10) - 12 * 24 * 3_600_000,
    lines: [['jonas', 'Well done, all of you']],
  },
  {
    between: ['maximiliane', 'priya'],
    last: minutesAgo(50),
    lines: [
      ['priya', 'Your new contract is ready'],
      ['priya', 'Come by when you like'],
    ],
    unread: 2,
  },
  {
    between: ['idris', 'rosalind'],
    last: minutesAgo(120),
    lines: [['rosalind', 'The new version is out']],
  },
];

/** What the people of all firms have written before today's work begins, the oldest line first. */
export const firstLines = (): Line[] =>
  conversations()
    .flatMap(({ between, last, lines, unread = 0 }) =>
      lines.map(([writer, text], i) => ({
        from: people[writer].id,
        to: people[between[0] === writer ? between[1] : between[0]].id,
        text,
        time: new Date(last - (lines.length - 1 - i) * 7 * 60_000).toISOString(),
        isRead: lines.length - i > unread,
      })),
    )
    .sort((a, b) => a.time.localeCompare(b.time))
    .map((line, i) => ({ id: 40_001 + i, ...line }));
