// The practice firm's chat.
export {};
