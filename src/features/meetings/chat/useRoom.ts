import { useEffect, useEffectEvent, useRef, useState } from 'react';

import AppConstants from '@/core/AppConstants';
import { isWaiting, settleLines, useOwnLines, writeLine, type OwnLine } from '@/core/chat/chatOutbox';
import { createChatQuestion } from '@/core/chat/chatQuestion';
import { chatConnection, onChatReady, toColleague } from '@/core/chat/chatSocket';
import { readDate } from '@/core/dates';
import { emitEvent, onEvent } from '@/core/events';
import { log } from '@/core/log';
import { sameId } from '@/core/sameId';
import { failure } from '@/core/sending/result';
import { useRecord } from '@/core/useRecord';
import { getUserInfo } from '@/core/user';
import { say } from '@/platform/reader';

import { isForeign, joinLines, knownBy, readable, type Known, type LiveLine } from './lines';
import { ReadConversation } from './services';
import type { ChatEntry, MessageReceived } from './types';

const { FetchChatCountBroadcaster, MessageRecievedBroadcaster } = AppConstants.EVENT_EMITTER_KEYS;

const myId = () => String(getUserInfo()?.EmployeeID);

const histories = createChatQuestion<ChatEntry>('getAllMessages', 'AllMessages', {
  details: toColleague,
  isForeign: (history, colleague) => isForeign(history, colleague, myId()),
});

interface History {
  entries: ChatEntry[];
  /** Over which it came. */
  connection: number;
}

const liveOf = (line: OwnLine<Known>, by: string): LiveLine => ({
  ...line,
  by,
  at: Date.parse(line.time),
  state: isWaiting(line) ? 'waiting' : line.isLost ? 'lost' : undefined,
});

/** The conversation with a colleague; `lastTime` is when its last line was written, as far as that is known. */
export function useRoom(colleague: string, lastTime?: string) {
  const [me] = useState(myId);
  const [incoming, setIncoming] = useState<LiveLine[]>([]);
  const own = useOwnLines()
    .filter(({ to }) => to === colleague)
    .map((line) => liveOf(line, me));
  const unasked = useRef<ChatEntry[]>(undefined);
  /** The last history with lines: when something goes wrong at the firm, an empty one comes. */
  const full = useRef<Record<string, History | undefined>>({});
  const { record: history, ...loading } = useRecord<History>(
    async () => {
      const given = unasked.current;
      unasked.current = undefined;
      const entries = given ?? (await histories.ask(colleague));
      const told = { entries, connection: chatConnection() };
      if (entries.length) full.current = { [colleague]: told };
      const last = full.current[colleague];
      if (!last && lastTime) throw failure(0); // the list of conversations knows of a line
      return last ?? told;
    },
    {
      of: colleague,
      isQuiet: true,
      follow: (load) => {
        const stops = [
          onChatReady(load),
          histories.onUnasked(({ about, rows }) => {
            if (about !== colleague) return;
            unasked.current = rows;
            load();
          }),
        ];
        return () => stops.forEach((stop) => stop());
      },
    },
  );

  const known = () => {
    const last = readDate(lastTime, 'UTC').valueOf();
    return knownBy(history?.entries, Number.isNaN(last) ? Date.now() - clockError : last);
  };

  const settle = useEffectEvent(({ entries, connection }: History) => {
    const { found } = joinLines(entries, own);
    const missing = own.filter(({ id }) => !found.includes(id)).map(({ id }) => id);
    void settleLines(connection, found, missing, knownBy(entries, 0));
  });
  useEffect(() => {
    if (!history) return;
    settle(history);
    void tellRead(colleague);
  }, [history, colleague]);

  const receive = useEffectEvent(({ response }: MessageReceived) => {
    if (!response?.data || !sameId(response.from, colleague)) return;
    void tellRead(colleague);
    const { _id, text, createdAt } = response.data;
    const about = { by: colleague, time: createdAt, known: known(), at: Date.now() };
    const line: LiveLine = { id: String(_id), text: readable(text), ...about };
    const isIn = (lines: LiveLine[]) => lines.some(({ id }) => id === line.id);
    if (!isIn(incoming)) say(line.text, 'default');
    setIncoming((lines) => (isIn(lines) ? lines : [...lines, line]));
  });
  useEffect(() => onEvent<{ data: MessageReceived }>(MessageRecievedBroadcaster, ({ data }) => receive(data)), []);

  return {
    me,
    lines: joinLines(history?.entries ?? [], [...incoming, ...own]).lines,
    loading,
    write: (text: string) => writeLine(colleague, text, known()),
  };
}

/** How far a device's clock may be ahead of the firm's. */
const clockError = 10 * 60_000;

async function tellRead(colleague: string) {
  try {
    const { payload } = await ReadConversation(colleague);
    if (payload) emitEvent(FetchChatCountBroadcaster);
  } catch (error) {
    log('A conversation could not be marked as read', error);
  }
}
