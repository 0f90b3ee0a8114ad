// The practice firm's candidates.
export {};
