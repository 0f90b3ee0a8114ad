/** When the system's last alert or date picker was closed: phones don't tell where its buttons were. */
export const lastAlert = { closedAt: -Infinity };
