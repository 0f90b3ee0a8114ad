interface Waiting {
  NotificationDesc: string;
  /** How many wait for the user. */
  ForMe: number | string;
}

/** The kinds of work that wait for the user, out of those given. A bell shows how many kinds, not how many pieces. */
export const waitingWork = <Row extends Waiting>(rows: Row[], kinds: readonly string[]) =>
  rows.filter(({ ForMe, NotificationDesc }) => parseInt(String(ForMe), 10) > 0 && kinds.includes(NotificationDesc));
