/** When the system's last alert was answered: phones don't tell where its buttons were. */
export const lastAlert = { closedAt: -Infinity };
