/** By what was changed and its field, the last turn that arrived. */
const arrived = new Map<string, number>();
let turns = 0;

/** To be taken as the member presses Save, Finish or Publish. */
export const takeTurn = () => (turns += 1);

/** What is sent may wait for its pictures for minutes, and must not undo what was pressed after it. */
export function beginSave(subject: string, turn = takeTurn()) {
  const nameOf = (field: string) => `${subject} ${field}`;
  /** Neither this one nor a later one has arrived. */
  const isDue = (field: string) => (arrived.get(nameOf(field)) ?? 0) < turn;
  return {
    isDue,
    withoutOlder: <Changes extends object>(changes: Changes) =>
      Object.fromEntries(
        Object.entries(changes).filter(([field]) => isDue(field)),
      ) as Partial<Changes>,
    noteArrival(changes: object) {
      for (const field of Object.keys(changes)) arrived.set(nameOf(field), turn);
    },
  };
}
