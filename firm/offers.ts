// The practice firm's offers.
export {};
