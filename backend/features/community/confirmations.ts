/*
 * Records whether members say an event is on as listed. Answers are taken back by a time stamp and
 * not deleted, so earlier ones stay in the table, and a null retracted_at marks the answer that
 * stands.
 */
import { type Feature, forContributors, type Table } from '../../feature';
import { raised } from '../../refusal';
import { events, findEvent, isOver } from '../events';

interface ConfirmationSignal {
  event_id: string;
  user_id: string;
  kind: string;
  created_at: string;
  retracted_at: string | null;
}

const confirmationSignals: Table<ConfirmationSignal> = {
  name: 'event_confirmation_signals',
  columns: {
    event_id: 'uuid',
    user_id: 'uuid',
    kind: 'text',
    created_at: 'time',
    retracted_at: 'time',
  },
  key: ['event_id', 'user_id', 'kind', 'created_at'],
  readers: 'members',
  // Members can read their own answers, not those of others.
  sees: ({ user_id }, call) => user_id === call.member?.id,
};

const ANSWERS = ['on-as-listed', 'not-as-listed'];

export const confirmations: Feature = {
  tables: [confirmationSignals],
  functions: {
    set_event_confirmation: forContributors(
      { event: 'uuid', kind: 'text', active: 'boolean' },
      ({ event: id, kind, active }, call) => {
        const event = findEvent(call, id);
        if (!event || !events.sees!(event, call)) throw raised(404, 'No such event');
        // Answers are taken just while the event awaits confirmation and is not over.
        if (!event.awaiting_confirmation_at || isOver(event, call) || !ANSWERS.includes(kind)) {
          throw raised(409, 'not-eligible');
        }
        const now = call.now().toISOString();
        const rows = call.rows(confirmationSignals);
        const standing = rows.filter(
          (row) =>
            row.event_id === event.id &&
            row.user_id === call.member.id &&
            row.retracted_at === null,
        );
        // One answer at a time: a new one takes back the other.
        for (const row of standing) if (active || row.kind === kind) row.retracted_at = now;
        // Giving the same answer again closes the old row and opens a new one with the present
        // time.
        if (active) {
          const user_id = call.member.id;
          rows.push({ event_id: event.id, user_id, kind, created_at: now, retracted_at: null });
          return kind;
        }
        // Reached when an answer is withdrawn. Taking back "on-as-listed" while "not-as-listed"
        // stands closes nothing and returns "not-as-listed"; with no answer left it returns null.
        return standing.find((row) => row.retracted_at === null)?.kind ?? null;
      },
    ),
  },
};
