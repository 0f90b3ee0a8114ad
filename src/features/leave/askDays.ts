const atOnce = 10;

/**
 * Asks about each day whether it is a working day. `answer` is that of the first round; `again` waits for it, asks once
 * more about the days that got none, and rejects when one of them still gets none. Both resolve with the working days.
 */
export function askDays(days: string[], isWorkingDay: (day: string) => Promise<boolean>) {
  const answers = new Map<string, boolean>();

  async function askOpen() {
    const open = days.filter((day) => !answers.has(day));
    const failures: unknown[] = [];
    const askInTurn = async () => {
      for (let day = open.shift(); day && !failures.length; day = open.shift()) {
        try {
          answers.set(day, await isWorkingDay(day));
        } catch (failure) {
          failures.push(failure);
        }
      }
    };
    await Promise.all(Array.from({ length: atOnce }, askInTurn));
    if (failures.length) throw failures[0];
    return days.filter((day) => answers.get(day));
  }

  const answer = askOpen();
  return { answer, again: () => answer.catch(askOpen) };
}
