import { isForeign, joinLines, knownBy, readable, type Known, type LiveLine } from './lines';
import type { ChatEntry } from './types';

const [me, tobias] = [1048, 305];

/** Written from "12 305 Hello": the minute of the hour is the id too. */
const entry = (text: string): ChatEntry => {
  const [id, by, ...words] = text.split(' ');
  return { MessageID: Number(id), SenderID: by, Message: words.join(' '), CreatedDate: `2026-03-16T09:${id}:00Z` };
};
const history = (...lines: string[]) => lines.map(entry).reverse();
const live = (id: string, by: number, text: string, known: Known): LiveLine => ({
  ...{ id, by: String(by), text, known },
  ...{ time: '2026-03-16T09:59:00Z', at: id.charCodeAt(0) },
});

const old = history('10 305 ok', '11 1048 ok');
const seen = knownBy(old, 0);
const unseen = knownBy(undefined, Date.parse('2026-03-16T09:11:00Z'));

test.each<[what: string, history: ChatEntry[], live: LiveLine[], shown: string[], found: string[]]>([
  [
    'lines that the history lacks are newer than it, in the order in which they came',
    old,
    [live('b', tobias, 'two', seen), live('a', me, 'one', seen)],
    ['10 ok', '11 ok', 'a one', 'b two'],
    [],
  ],
  [
    'the same text again is another line',
    old,
    [live('a', me, 'ok', seen), live('b', me, 'ok', seen)],
    ['10 ok', '11 ok', 'a ok', 'b ok'],
    [],
  ],
  ['so it is before there was a history', old, [live('a', me, 'ok', unseen)], ['10 ok', '11 ok', 'a ok'], []],
  [
    'of two lines alike the history has one',
    [...history('12 1048 ok'), ...old],
    [live('a', me, 'ok', seen), live('b', me, 'ok', unseen)],
    ['10 ok', '11 ok', '12 ok', 'b ok'],
    ['a'],
  ],
  [
    'the firm trims texts and writes signs as entities',
    history('12 1048 A &amp; B', '13 1048 &amp;lt;', '14 1048 one two'),
    [live('a', me, 'A & B ', seen), live('b', me, '&lt;', seen), live('c', me, ' one\n two', seen)],
    ['12 A & B', '13 &lt;', '14 one two'],
    ['a', 'b', 'c'],
  ],
  [
    'the same text of the other one is another line',
    [...history('12 305 yes'), ...old],
    [live('a', me, 'yes', seen)],
    ['10 ok', '11 ok', '12 yes', 'a yes'],
    [],
  ],
  [
    'a line is known by its id, whatever time the device had',
    old,
    [live('11', me, 'ok', seen)],
    ['10 ok', '11 ok'],
    ['11'],
  ],
  [
    'a lost line stays where it was written, above the answers that come later',
    old,
    [
      { ...live('b', me, 'one', seen), state: 'lost', at: Date.parse('2026-03-16T09:10:30Z') },
      live('a', me, 'two', seen),
    ],
    ['10 ok', 'b one', '11 ok', 'a two'],
    [],
  ],
  ['after an empty history everything is new', old, [live('a', me, 'ok', knownBy([], 0))], ['10 ok', '11 ok'], ['a']],
])('%s', (_, told, lines, shown, found) => {
  const joined = joinLines(told, lines);
  expect(joined.lines.map(({ id, text }) => `${id} ${text}`).reverse()).toEqual(shown);
  expect(joined.found).toEqual(found);
});

test('a text of signs without end is compared, too', () => {
  const text = `&${'amp;'.repeat(15_000)}`;
  expect(joinLines(history(`12 305 ${text}`), [live('a', tobias, text, unseen)]).found).toEqual(['a']);
});

test.each([
  ['A &amp; B', 'A & B'],
  ['&lt;b&gt;Friday&lt;/b&gt;', '<b>Friday</b>'],
  ['<b>A &amp; B</b>', '<b>A &amp; B</b>'],
  ['A & B &amp; C', 'A & B &amp; C'],
  [null, ''],
])('%s reads %s', (stored, text) => expect(readable(stored)).toBe(text));

test.each([
  [['10 412 Hi', '11 1048 Hi'], true],
  [['10 305 Hi', '11 1048 Hi'], false],
  [['11 1048 Hi'], false],
  [[], false],
])('a history of %j belongs to another conversation: %s', (lines, isOther) =>
  expect(isForeign(history(...lines), String(tobias), String(me))).toBe(isOther),
);
