/*
 * Builds the tables in which members mark events, and counts their marks. The tables share the
 * same columns and rules and differ in name and in which events may be marked. Event ids are put
 * in lower case both on insert and on counting, so that the two agree.
 */
import { type MemberCall, type Table } from '../../feature';
import { Refusal } from '../../refusal';

/** One member's mark on one event: saved, thumbs-up, going. */
export interface EventMark {
  event_id: string;
  user_id: string;
  created_at: string;
}

/**
 * Without mayMark, a mark on any event id is accepted.
 */
export function eventMarkTable(
  name: string,
  mayMark: (eventId: string, call: MemberCall) => boolean = () => true,
): Table<EventMark> {
  return {
    name,
    columns: { event_id: 'uuid', user_id: 'uuid', created_at: 'time' },
    key: ['event_id', 'user_id'],
    joins: { events: 'event_id' },
    readers: 'members',
    // A visitor without an account has no id to match, so they see no marks.
    sees: (mark, call) => mark.user_id === call.member?.id,
    insert({ event_id, user_id }, call) {
      const eventId = event_id?.toLowerCase();
      if (!eventId) {
        throw new Refusal(
          400,
          '23502',
          `null value in column "event_id" of relation "${name}" violates not-null constraint`,
        );
      }
      // The user_id may be left out, but naming another member is refused.
      if ((user_id && user_id !== call.member.id) || !mayMark(eventId, call)) {
        throw new Refusal(
          403,
          '42501',
          `new row violates row-level security policy for table "${name}"`,
        );
      }
      // The member and the time come from the call, not from what was sent.
      return { event_id: eventId, user_id: call.member.id, created_at: call.now().toISOString() };
    },
    removes: () => true,
  };
}

/** How the counts of a mark add up for one event. */
export function countMarks(marks: readonly EventMark[], eventId: string, memberId?: string) {
  const own = marks.filter(({ event_id }) => event_id === eventId.toLowerCase());
  // Without a memberId, mine is false.
  return { count: own.length, mine: own.some(({ user_id }) => user_id === memberId) };
}
