/*
 * What colleagues write to each other. Lists, histories and counts of what is new all come from the same lines. Whoever
 * talks over the socket is known by the credential that "authenticate" has brought, whatever ids an event names.
 */
import { setTimeout } from 'node:timers/promises';

import { Server, type Socket } from 'socket.io';

import type { Id } from '@/core/types';
import type { ChatContact, ChatConversation } from '@/features/meetings/chat/types';

import { afterDecision } from './approvals';
import { firstLines, type Line } from './chatLines';
import { colleagues } from './colleagues';
import { day, newId, node, onServer, perFirm, refuse } from './kit';
import { awayOn } from './leave';
import { takenOn } from './optionalHolidays';
import type { Person } from './people';
import type { Firm, State } from './state';

/** What the chat is like, and what goes wrong with it: `firm.setFaults({ chat: { connections: 'cut' } })`. */
export interface ChatFaults {
  /**
   * Plain: as firms have it that know of no credential. It believes the ids that it is told, is busy for a while with who
   * connects and does not say when it is done, writes texts with their signs as entities, and has one connection for each
   * person.
   */
  kind?: 'plain' | 'own';
  /** Cut: all end now. Off: and no new one comes about. Refused: and who connects is sent away with a reason. */
  connections?: 'cut' | 'off' | 'refused' | 'on';
  /** Holds back the next answer of this name, such as "AllMessages", until `release`. */
  hold?: string;
  /** The connection breaks on the next line that is sent, before or after it is stored. */
  lose?: 'before' | 'after';
}

interface Chat extends Omit<ChatFaults, 'hold'> {
  io: Server;
  holds: string[];
  held: (() => void)[];
}

const chats = new WeakMap<State, Chat>();
const linesOf = perFirm((firm) =>
  firstLines().filter(({ from, to }) => [from, to].every((id) => firm.people.some((person) => person.id === id))),
);

export function setChatFaults(state: State, { hold, ...faults }: ChatFaults) {
  const chat = Object.assign(chats.get(state)!, faults);
  if (hold) chat.holds.push(hold);
  if (faults.connections && faults.connections !== 'on') chat.io.disconnectSockets(true);
}

export const releaseChat = (state: State) =>
  chats
    .get(state)!
    .held.splice(0)
    .forEach((release) => release());

/** How many windows are connected to the chat. */
export const connected = (state: State) => chats.get(state)!.io.sockets.sockets.size;

// Who is there

/** In the second house, which only some may write to. */
const secondHouse = { id: 32, names: ['Aurelio Bancroft', 'Hedda Nyström', 'Tarek Olufsen', 'Wilma Zandvliet'] };

type Colleague = Omit<ChatContact, 'Presence'>;

function colleaguesOf(firm: Firm, employer: Id = firm.id): Colleague[] {
  const isMarenholt = firm.customerNumber === '2480';
  if (isMarenholt && String(employer) === String(secondHouse.id)) {
    return secondHouse.names.map((name, i) => ({
      EmployeeId: 3201 + i,
      EmployeeName: `${name} (ML-${3201 + i})`,
      EmployeeDesignation: i % 2 ? 'Crane Operator' : 'Fleet Planner',
      BusinessUnitName: i % 2 ? 'Yard' : 'Fleet',
    }));
  }
  if (String(employer) !== String(firm.id)) return [];
  return [
    ...firm.people.map((person) => ({
      EmployeeId: person.id,
      EmployeeName: `${person.name} (${person.number})`,
      EmployeeDesignation: person.designation,
      BusinessUnitName: person.unit,
    })),
    ...(isMarenholt ? colleagues : []).map((one) => ({
      EmployeeId: Number(one.Employeeid),
      EmployeeName: `${one.EmpName} (${one.employmentnumber})`,
      EmployeeDesignation: String(one.EmployeeDesignation),
      BusinessUnitName: String(one.OrganizationUnit),
    })),
  ];
}

const everybody = (firm: Firm) => [...colleaguesOf(firm), ...colleaguesOf(firm, secondHouse.id)];

const roomOf = (firm: Firm, id: Id) => `${firm.id}/${id}`;

const hasDayOff = (firm: Firm, person: Person) => awayOn(firm, person, day()) === 1 || !!takenOn(firm, person, day());

/** Who has the day off is not there, whether or not the app is open. */
function presenceOf(state: State, firm: Firm, id: Id) {
  const person = firm.people.find((one) => String(one.id) === String(id));
  const isConnected = chats.get(state)!.io.sockets.adapter.rooms.has(roomOf(firm, id));
  return isConnected && !(person && hasDayOff(firm, person)) ? 'In' : 'Out';
}

function tellPresence(state: State, firm: Firm, { id }: Person) {
  const response = { status: presenceOf(state, firm, id) };
  chats.get(state)!.io.to(String(firm.id)).emit(`StatusUpdated_${id}`, { response });
}

afterDecision.push(({ state, firm }) => firm.people.forEach((person) => tellPresence(state, firm, person)));

const withPresence = (state: State, firm: Firm, people: Colleague[]): ChatContact[] =>
  people.map((one) => ({ ...one, Presence: presenceOf(state, firm, one.EmployeeId) }));

// What was written

const isBetween = (one: Id, other: Id) => (line: Line) =>
  [`${one}/${other}`, `${other}/${one}`].includes(`${line.from}/${line.to}`);

/** What two people have written to each other, the newest line first. */
export const history = (firm: Firm, me: Person, other: Id) => linesOf(firm).filter(isBetween(me.id, other)).reverse();

const isPlain = (state: State) => chats.get(state)!.kind === 'plain';

const asStored = (state: State, text: string) =>
  isPlain(state) ? text.trim().replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;') : text;

/** The conversation with the newest line first. */
function conversationsOf(state: State, firm: Firm, me: Person): ChatConversation[] {
  const last = new Map<number, Line>();
  for (const line of linesOf(firm)) {
    if (![line.from, line.to].includes(me.id)) continue;
    const other = line.from === me.id ? line.to : line.from;
    last.delete(other);
    last.set(other, line);
  }
  return [...last].reverse().flatMap(([id, line]) => {
    const other = everybody(firm).find(({ EmployeeId }) => EmployeeId === id);
    if (!other) return [];
    return {
      Employeeid: id,
      EmployeeName: other.EmployeeName,
      BusinessUnitName: other.BusinessUnitName,
      SenderID: line.from,
      ReceiverID: line.to,
      Message: line.text,
      IsRead: line.isRead,
      Time: isPlain(state) ? line.time.replace('Z', '') : line.time,
      Presence: presenceOf(state, firm, id),
      CommunicatonID: id,
    };
  });
}

/** Stores a line and brings it to whoever it is for. */
export function write(state: State, firm: Firm, from: Person, to: Id, text: string) {
  const other = everybody(firm).find(({ EmployeeId }) => String(EmployeeId) === String(to));
  if (!other || !text.trim()) return;
  const time = new Date().toISOString();
  const line = {
    id: newId(),
    from: from.id,
    to: Number(other.EmployeeId),
    text: asStored(state, text),
    time,
    isRead: false,
  };
  linesOf(firm).push(line);
  const _id = isPlain(state) ? `m${newId()}` : line.id;
  const data = { _id, text: line.text, createdAt: time, user: { _id: String(from.id) } };
  chats
    .get(state)!
    .io.to(roomOf(firm, to))
    .emit('MessageReceived', { response: { from: from.id, data } });
}

// The socket

interface Given {
  EmployerID: Id;
  EmployeeID: Id;
  SupportContactID: Id;
  Message: string;
}

onServer((server, state) => {
  const io = new Server(server, {
    allowEIO3: true,
    cors: { origin: '*' },
    allowRequest: (_, answer) => answer(null, chat.connections !== 'off'),
  });
  const chat: Chat = { io, kind: 'own', connections: 'on', holds: [], held: [] };
  chats.set(state, chat);
  io.use((_, next) => next(chat.connections === 'refused' ? new Error('The chat is closed.') : undefined));
  io.on('connection', (socket) => serve(state, chat, socket));
  return () => void io.close();
});

function serve(state: State, chat: Chat, socket: Socket) {
  let credential: unknown;
  let isIn = false;

  const found = ({ EmployerID, EmployeeID }: Given) => {
    if (chat.kind !== 'plain') return state.sessions.find((session) => session.node === credential);
    const firm = state.firms.find(({ id }) => String(id) === String(EmployerID));
    const person = firm?.people.find(({ id }) => String(id) === String(EmployeeID));
    return firm && person && { firm, person };
  };

  /** Does nothing for strangers, nor for those whose "connectChat" is still worked on. */
  const on = (event: string, act: (firm: Firm, me: Person, given: Given) => void) =>
    socket.on(event, (given: Given) => {
      const who = isIn && found(given ?? {});
      if (who) act(who.firm, who.person, given);
    });

  const answer = async (name: string, data: unknown) => {
    const held = chat.holds.indexOf(name);
    if (held >= 0) {
      chat.holds.splice(held, 1);
      await new Promise<void>((release) => chat.held.push(release));
    }
    socket.emit(name, { response: { data } });
  };

  socket.on('authenticate', (given) => {
    credential = given?.Authorization;
  });

  socket.on('connectChat', async (given: Given) => {
    if (chat.kind === 'plain') await setTimeout(200);
    const who = found(given ?? {});
    if (!who || socket.disconnected) return;
    const { firm, person } = who;
    const room = roomOf(firm, person.id);
    if (chat.kind === 'plain') chat.io.in(room).disconnectSockets(true);
    const tellAll = () => tellPresence(state, firm, person);
    await socket.join([room, String(firm.id)]);
    isIn = true;
    tellAll();
    socket.on('disconnect', tellAll);
    if (chat.kind !== 'plain') socket.emit('ChatConnected', { status: 'success' });
  });

  on('getConversationList', (firm, me) => void answer('ConversationList', conversationsOf(state, firm, me)));

  on('getAllMessages', (firm, me, { SupportContactID }) => {
    if (typeof SupportContactID !== 'number') return; // as firms have it that compare ids strictly
    const entries = history(firm, me, SupportContactID).map(({ id, text, time, from }) => ({
      MessageID: id,
      Message: text,
      CreatedDate: time,
      SenderID: from,
    }));
    void answer('AllMessages', chat.kind === 'plain' && !entries.length ? null : entries);
  });

  on('sendMessage', (firm, me, { SupportContactID, Message }) => {
    if (typeof SupportContactID !== 'number') return;
    const { lose } = chat;
    chat.lose = undefined;
    if (lose !== 'before') write(state, firm, me, SupportContactID, String(Message));
    if (lose) socket.disconnect(true);
  });
}

// The calls

node.get('chatbot/UnreadMessagesCount', ({ firm, me }) => [
  { Unreadcount: linesOf(firm).filter(({ to, isRead }) => to === me.id && !isRead).length },
]);

node.get('chatbot/GetConversationsList', ({ state, firm, me }) => conversationsOf(state, firm, me));

/** The firm's own people, and for those who work for all of it also the second house. */
node.get('chatbot/GetUserList', ({ state, firm, me, query }) => {
  const isOwn = query.employerId === String(firm.id);
  if (!isOwn && me.role !== 'Administrator') return refuse(403, 'You do not work for this organisation.');
  return withPresence(state, firm, colleaguesOf(firm, query.employerId));
});

node.get('chatbot/SearchChatEmployee', ({ state, firm, me, query }) => {
  const text = query.searchInputText.trim().toLowerCase();
  const all = me.role === 'Administrator' ? everybody(firm) : colleaguesOf(firm);
  return withPresence(
    state,
    firm,
    all.filter(({ EmployeeName }) => EmployeeName.toLowerCase().includes(text)),
  );
});

node.get('chatbot/ConversationRead', ({ firm, me, query }) => {
  const read = linesOf(firm).filter(({ from, to }) => String(from) === query.SupportContactID && to === me.id);
  for (const line of read) line.isRead = true;
  return { rowsAffected: [read.length] };
});

node.get('chatbot/GetMessages', ({ firm, me, query }) =>
  history(firm, me, query.supportContactID).filter(
    ({ time }) => time >= query.startTimestamp && time <= query.endTimestamp,
  ),
);

node.get('chatbot/DeleteConversation', ({ state, firm, me, query }) => {
  const one = conversationsOf(state, firm, me).find(
    ({ CommunicatonID }) => String(CommunicatonID) === query.communicatonID,
  );
  if (!one) return refuse(403, 'This is not your conversation.');
  const lines = linesOf(firm);
  lines.splice(0, lines.length, ...lines.filter((line) => !isBetween(me.id, one.Employeeid)(line)));
  return { rowsAffected: [1] };
});

node.post('chatbot/SendMessage', ({ state, firm, me, body }) => {
  write(state, firm, me, body.ReceverID, String(body.Message));
  return { rowsAffected: [1] };
});
