import AppConstants from '@/core/AppConstants';
import { emitEvent } from '@/core/events';
import { log } from '@/core/log';
import { processURL } from '@/core/processURL';
import { store, updateChatCount, updateSocketObject } from '@/core/store';

import { getUnreadMessagesCount } from './services';

const { FetchChatCountBroadcaster, MessageRecievedBroadcaster } = AppConstants.EVENT_EMITTER_KEYS;

/** The number on the chat tab. */
export async function countUnreadMessages() {
  const { payload } = await getUnreadMessagesCount().catch(() => ({ payload: [] }));
  if (Array.isArray(payload)) store.dispatch(updateChatCount(parseInt(String(payload[0]?.Unreadcount), 10) || 0));
}

/** Makes the app's one chat connection, which is kept in the store. It connects when it is told to. */
export async function createSocket() {
  const url = await processURL(AppConstants.SocketURL);
  const { default: io } = await import('socket.io-client');
  const user = store.getState().userInfo;
  if (!user) return;

  store.getState().socketObject?.close(); // an earlier home screen's: every message would come twice
  const socket = io(url, {
    autoConnect: false,
    forceNew: true,
    transports: ['websocket'],
    timeout: 10_000,
    reconnectionDelay: 1000,
    reconnectionDelayMax: 6000,
  });
  store.dispatch(updateSocketObject(socket));

  socket.on('connect', () => socket.emit('connectChat', { EmployerID: user.Employerid, EmployeeID: user.EmployeeID }));
  socket.on('disconnect', (reason: string) => {
    // After every other break the socket connects again by itself, and would stop doing so if it were told to.
    if (reason === 'io server disconnect') socket.connect();
  });
  socket.on('MessageReceived', (data: unknown) => {
    if (!data) return;
    emitEvent(FetchChatCountBroadcaster);
    emitEvent(MessageRecievedBroadcaster, { data });
  });
  for (const event of ['error', 'connect_error', 'connect_timeout', 'reconnect', 'ChatConnected']) {
    socket.on(event, (about: unknown) => log(`Chat: ${event}`, about));
  }
  return socket;
}
