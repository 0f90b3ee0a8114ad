/** When Android's last alert or date picker was closed: it doesn't tell where the buttons were. */
export const lastAlert = { closedAt: -Infinity };
