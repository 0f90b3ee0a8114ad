// The practice firm's interviews.
export {};
