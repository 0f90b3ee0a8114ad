/** Makes connections that are kept open; it is loaded by whoever needs one. */
export const loadSocketClient = async (): Promise<SocketIOClientStatic> => (await import('socket.io-client')).default;
