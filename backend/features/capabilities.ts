/*
 * Tells callers which ways to contribute are open, read from a table of switches with one seeded
 * row.
 */
import { type Feature, forEveryone, type Table } from '../feature';

/** Which ways to contribute are open. */
interface Capabilities {
  typedBeacon: boolean;
  vaduvoduKinds: boolean;
  vaduvoduInterest: boolean;
}

const open: Table<Capabilities> = { name: 'contribution_switches', columns: {}, key: [] };

export const capabilities: Feature = {
  tables: [open],
  functions: {
    contribution_capabilities: forEveryone({}, (_given, call) => call.rows(open)[0]),
  },
  // The function answers with the first row, so without this seed it would return undefined.
  seed(state) {
    state.rows(open).push({ typedBeacon: true, vaduvoduKinds: true, vaduvoduInterest: true });
  },
};
