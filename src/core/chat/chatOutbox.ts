import { useEffect, useSyncExternalStore } from 'react';

import { isFirstWindowTo } from '@/platform/firstWindow';
import { oneByOne } from '@/platform/oneByOne';
import { sharedStorage } from '@/platform/storage';

import { chatConnection, tellChat, toColleague } from './chatSocket';
import { formatDate, now } from '../dates';
import { readDevice, writeDevice } from '../deviceStore';
import { getRandomId } from '../text/format';
import { onSignOut } from '../signOut';
import { store, useStore } from '../store';
import { getUserInfo } from '../user';

/** A line of the user's own that no history has told yet. It waits under its owner, also after a sign-out. */
export interface OwnLine<Known = unknown> {
  /** Another one for each time that it is to be sent. */
  id: string;
  /** The first of them, by which other windows know the line. */
  firstId?: string;
  /** The colleague's id. */
  to: string;
  text: string;
  time: string;
  /** What was known of the conversation when it was written. */
  known: Known;
  /** The connection over which it went out, 0 for one of an earlier run of the app; nothing while it waits. */
  sentOver?: number;
  /** A history of a later connection has not got it. */
  isLost?: boolean;
}

interface Outbox {
  owner: string;
  lines: OwnLine<any>[];
  /** What is typed and not sent, by the colleague's id. */
  drafts: Record<string, string | undefined>;
}

const empty: Outbox = { owner: '', lines: [], drafts: {} };
let outbox = empty;
const listeners = new Set<() => void>();
const inTurn = oneByOne();

const placeOf = (owner: string) => `UnsentLines/${owner}`;
/** Apart from the lines, which become many: what is typed is stored with every key. */
const draftsOf = (owner: string) => `UnsentDrafts/${owner}`;

/** What the device keeps of the user who is signed in. */
async function open() {
  const owner = store.getState().lastUser;
  if (outbox.owner === owner) return outbox;
  const [kept, typed] = await Promise.all(
    [placeOf(owner), draftsOf(owner)].map((place) => readDevice<Partial<Outbox>>(place)),
  );
  if (outbox.owner === owner || store.getState().lastUser !== owner) return outbox;
  const lines = (kept?.lines ?? []).map((line) => (line.sentOver === undefined ? line : { ...line, sentOver: 0 }));
  show({ owner, lines, drafts: typed?.drafts ?? kept?.drafts ?? {} });
  // Earlier versions of the app kept them with the lines. There, they go with the next change of these.
  if (kept?.drafts) void change(({ drafts }) => ({ drafts }));
  return outbox;
}

const firstIdOf = ({ id, firstId = id }: OwnLine) => firstId;
/** All lines that this window has had, by their first ids. What else is stored waits in another one. */
const own = new Set<string>();

function show(next: Outbox) {
  outbox = next;
  next.lines.forEach((line) => own.add(firstIdOf(line)));
  listeners.forEach((listener) => listener());
}

/**
 * Changes what is kept, at once if it has been read: the cursor would leave its place in a text that follows later. Whoever
 * has signed in meanwhile is not concerned.
 */
async function change(part: (kept: Outbox) => Partial<Outbox>) {
  const owner = store.getState().lastUser;
  if (outbox.owner !== owner) await open();
  if (!owner || outbox.owner !== owner) return;
  const { lines, drafts } = part(outbox);
  show({ owner, lines: lines ?? outbox.lines, drafts: drafts ?? outbox.drafts });
  // In this order: whatever happens between them, a line that is sent is still there.
  await Promise.all([lines && writeLines(placeOf(owner), lines), drafts && writeDevice(draftsOf(owner), { drafts })]);
}

async function writeLines(place: string, lines: OwnLine[]) {
  const stored = sharedStorage && (await readDevice<Partial<Outbox>>(place, sharedStorage));
  const others = stored?.lines?.filter((line) => !own.has(firstIdOf(line))) ?? [];
  await writeDevice(place, { lines: [...others, ...lines] });
}

const changeLine = (id: string, part: Partial<OwnLine>) =>
  change(({ lines }) => ({ lines: lines.map((line) => (line.id === id ? { firstId: id, ...line, ...part } : line)) }));

/** Sends what waits, in its order. */
export const sendWaitingLines = () =>
  inTurn(async () => {
    const { owner, lines } = await open();
    for (const { id, to, text } of lines.filter(isWaiting)) {
      const connection = chatConnection();
      if (!connection) return;
      const isOurs = await isFirstWindowTo(`send ${id}`);
      // Noted first: what was sent and then forgotten would go out twice.
      await changeLine(id, { sentOver: connection, time: now().toISOString() });
      if (!isOurs) continue;
      const isSent =
        outbox.owner === owner && chatConnection() === connection && tellChat('sendMessage', messageTo(to, text));
      if (!isSent) return void (await changeLine(id, { id: getRandomId(10), sentOver: undefined }));
    }
  });

export const isWaiting = ({ sentOver }: OwnLine) => sentOver === undefined;

const messageTo = (to: string, Message: string) => ({
  ...toColleague(to),
  Message,
  MessageType: 's',
  IsRead: 0,
  ReadDatetime: formatDate(now(), 'MM-DD-YYYY HH:mm:ss:ss', 'device'),
  LoginUserID: getUserInfo()?.EmployeeID,
});

/** Sends a line, now or as soon as there is a connection. */
export async function writeLine(to: string, text: string, known: unknown) {
  const line = { id: getRandomId(10), to, text, time: now().toISOString(), known };
  await change(({ lines, drafts }) => ({ lines: [...lines, line], drafts: { ...drafts, [to]: '' } }));
  void sendWaitingLines();
}

/** Sends a lost line once more, after all others. */
export async function sendLineAgain(id: string) {
  await change(({ lines }) => {
    const again = lines.filter((line) => line.id === id && line.isLost);
    const renewal = { id: getRandomId(10), isLost: false, sentOver: undefined, time: now().toISOString() };
    const renewed = again.map((line) => ({ firstId: id, ...line, ...renewal }));
    return { lines: [...lines.filter((line) => !again.includes(line)), ...renewed] };
  });
  void sendWaitingLines();
}

/**
 * After a history that came over this connection: it has some lines; others should have been in it, and can only come
 * after what is `known` by now. An equal line that was found would count for them too, once it is gone from here.
 */
export const settleLines = (connection: number, found: string[], missing: string[], known: unknown) =>
  change(({ lines }) => ({
    lines: lines
      .filter(({ id }) => !found.includes(id))
      .map((line) => {
        if (!missing.includes(line.id)) return line;
        const isLost = line.isLost || (!isWaiting(line) && line.sentOver! < connection);
        return { ...line, known, isLost };
      }),
  }));

/** What is typed and not sent is for nobody else, and not for later. */
onSignOut(() => change(() => ({ drafts: {} })));

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
};

function useOutbox<T>(choose: (kept: Outbox) => T): T {
  const owner = useStore((state) => state.lastUser);
  useEffect(() => void open(), []);
  return useSyncExternalStore(subscribe, () => choose(outbox.owner === owner ? outbox : empty));
}

/** The lines of the user who is signed in, to all colleagues. */
export const useOwnLines = () => useOutbox(({ lines }) => lines);

/** What is typed to a colleague, and how to change it; it is there again when one comes back. */
export function useDraft(to: string) {
  const text = useOutbox(({ drafts }) => drafts[to] ?? '');
  return [
    text,
    (next: string) => void change(({ drafts }) => ({ drafts: { ...drafts, [to]: next || undefined } })),
  ] as const;
}
