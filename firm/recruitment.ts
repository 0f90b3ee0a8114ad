// The practice firm's recruitment.
export {};
