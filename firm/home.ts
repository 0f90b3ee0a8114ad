import { Server } from 'socket.io';

import { node, onServer, perFirm } from './kit';
import type { Person } from './people';
import type { Firm, State } from './state';

/** Messages that nobody has read yet, by the person's id. */
const unread = perFirm(
  (firm) => new Map(firm.people.filter(({ id }) => [1048, 871].includes(id)).map(({ id }) => [id, 2])),
);

node.get('chatbot/UnreadMessagesCount', ({ firm, me }) => [{ Unreadcount: unread(firm).get(me.id) ?? 0 }]);

const sockets = new WeakMap<State, Server>();

/** Everybody is in a room of their own, in each window that they have open. */
const roomOf = (employerId: number, employeeId: number) => `${employerId}/${employeeId}`;

onServer((server, state) => {
  const io = new Server(server, { allowEIO3: true, cors: { origin: '*' } });
  io.on('connection', (socket) => {
    socket.on('connectChat', async ({ EmployerID, EmployeeID }) => {
      await socket.join(roomOf(EmployerID, EmployeeID));
      socket.emit('ChatConnected', { status: 'success' });
    });
  });
  sockets.set(state, io);
  return () => void io.close();
});

/** Sends a chat message to somebody, who sees the count on the chat tab rise; `data` is the message as chats show it. */
export function announceMessage(state: State, firm: Firm, from: Person, to: Person, data: object) {
  unread(firm).set(to.id, (unread(firm).get(to.id) ?? 0) + 1);
  sockets
    .get(state)!
    .to(roomOf(firm.id, to.id))
    .emit('MessageReceived', { response: { from: from.id, data } });
}

/** How many windows are connected to the chat. */
export const connected = (state: State) => sockets.get(state)!.sockets.sockets.size;
