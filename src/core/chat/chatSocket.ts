import { loadSocketClient } from '@/platform/socket';

import AppConstants from '../AppConstants';
import { emitEvent, onEvent } from '../events';
import { log } from '../log';
import { addressOf } from '../client/processURL';
import { store, updateSocketObject } from '../store';
import type { UserInfo } from '../types';
import { getUserInfo } from '../user';

const { FetchChatCountBroadcaster, MessageRecievedBroadcaster } = AppConstants.EVENT_EMITTER_KEYS;

/** The connection over which the firm listens, counted since the app was started; 0 while there is none. */
let connection = 0;
let connections = 0;
let connectedAt = 0;
/** How often the firm has sent the app away, or refused it, since it last stayed for a while. */
let timesSentAway = 0;
/** Until the next try, and until a firm that says nothing listens. */
const timers: { retry?: ReturnType<typeof setTimeout>; ready?: ReturnType<typeof setTimeout> } = {};
/** What the screens hear from the firm: each socket hears it once. */
const heard = new Set<string>();

let chat: { io: SocketIOClientStatic; user: UserInfo } | undefined;

export const chatConnection = () => connection;

/** After each connection, as soon as the firm listens. What it has told meanwhile reached nobody. */
export const onChatReady = (listener: () => void) => onEvent('chat ready', listener);
export const onChatLost = (listener: () => void) => onEvent('chat lost', listener);

/** Listens to an event of the chat, over each later socket too, until the returned function is called. */
export function hearChat<T>(event: string, listener: (data: T) => void) {
  if (!heard.has(event)) {
    heard.add(event);
    const { socketObject } = store.getState();
    if (socketObject) forward(socketObject, event);
  }
  return onEvent(`chat ${event}`, listener);
}

const forward = (socket: SocketIOClient.Socket, event: string) =>
  socket.on(event, (data: unknown) => emitEvent(`chat ${event}`, data));

/** Firms know their people by numbers; what they are kept under on the device is text. */
export const toColleague = (id: string) => ({ SupportContactID: /^[1-9]\d{0,14}$/.test(id) ? Number(id) : id });

/** Tells the firm something in the user's name, if it listens: everything else would get lost. */
export function tellChat(event: string, data?: object) {
  const user = getUserInfo();
  if (!connection || !user) return false;
  store.getState().socketObject.emit(event, { EmployerID: user.Employerid, EmployeeID: user.EmployeeID, ...data });
  return true;
}

/** Prepares the app's one chat connection. It comes about when it is told to. */
export async function startChat() {
  const io = await loadSocketClient();
  const user = getUserInfo();
  closeChat(); // an earlier home screen's: every message would come twice
  if (user) chat = { io, user };
}

/** For good: whoever was signed in gets no more messages. */
export function closeChat() {
  disconnectChat();
  chat = undefined;
  if (store.getState().socketObject) store.dispatch(updateSocketObject(null));
}

export function disconnectChat() {
  clearTimeout(timers.retry);
  store.getState().socketObject?.close();
}

/**
 * Connects over a new socket, which is kept in the store; one that was closed may still be busy with that, and would then
 * end the new connection too.
 */
export function connectChat() {
  if (!chat || store.getState().socketObject?.connected) return;
  disconnectChat();
  const socket = chat.io(addressOf(AppConstants.SocketURL), {
    autoConnect: false,
    forceNew: true,
    transports: ['websocket'],
    timeout: 10_000,
    reconnectionDelay: 1000,
    reconnectionDelayMax: 6000,
  });
  store.dispatch(updateSocketObject(socket));
  follow(socket, chat.user);
  heard.forEach((event) => forward(socket, event));
  socket.connect();
}

function follow(socket: SocketIOClient.Socket, { Employerid, EmployeeID }: UserInfo) {
  socket.on('connect', () => {
    const Authorization = getUserInfo()?.NodeAuthorization;
    if (!Authorization) return closeChat();
    socket.emit('authenticate', { Authorization });
    socket.emit('connectChat', { EmployerID: Employerid, EmployeeID });
    connectedAt = Date.now();
    clearTimeout(timers.retry);
    timers.ready = setTimeout(getReady, 1000); // not every firm says when it listens
    const stop = onRenewal(Authorization, () => {
      timers.retry = setTimeout(reconnect, 1000); // until the firm knows the new one
    });
    socket.once('disconnect', stop);
  });
  socket.on('ChatConnected', getReady);
  socket.on('disconnect', (reason: string) => {
    clearTimeout(timers.ready);
    clearTimeout(timers.retry);
    if (Date.now() - connectedAt > 30_000) timesSentAway = 0;
    connection = 0;
    emitEvent('chat lost');
    // After every other break the socket connects again by itself.
    if (reason === 'io server disconnect') comeBack();
  });
  socket.on('error', () => {
    if (!socket.connected) comeBack(); // it was refused, and does not try again by itself
  });
  socket.on('MessageReceived', (data: unknown) => {
    if (!data) return;
    emitEvent(FetchChatCountBroadcaster);
    emitEvent(MessageRecievedBroadcaster, { data });
  });
  for (const event of ['error', 'connect_error', 'connect_timeout', 'reconnect', 'ChatConnected']) {
    socket.on(event, (about: unknown) => log(`Chat: ${event}`, about));
  }
}

function getReady() {
  clearTimeout(timers.ready);
  connection = ++connections;
  emitEvent('chat ready');
  emitEvent(FetchChatCountBroadcaster);
}

/** Not at once: where a firm keeps one connection a person, two devices would send each other away without a pause. */
function comeBack() {
  clearTimeout(timers.retry);
  timers.retry = setTimeout(connectChat, Math.min(1000 * 2 ** timesSentAway, 6000));
  timesSentAway += 1;
}

/** Ends what is under way: whatever is answered later belongs to the old connection. */
export function reconnect() {
  disconnectChat();
  connectChat();
}

/** Calls back once the user has another credential than this one. */
function onRenewal(credential: string, callback: () => void) {
  const stop = store.subscribe(() => {
    const current = getUserInfo()?.NodeAuthorization;
    if (!current || current === credential) return;
    stop();
    callback();
  });
  return stop;
}
