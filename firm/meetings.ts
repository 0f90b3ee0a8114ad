// The practice firm's meetings.
export {};
