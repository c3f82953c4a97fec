/*
 * Adds feed art and a place line to an event's props and passes them to `CompactEventRow`, under
 * the test name "performer-appearance".
 */
import { useFeedArt } from '@/cards/art/useFeedArt';
import { eventWhereLine } from '@/data/events/event-place';
import { CompactEventRow, type EventRowProps } from '@/performers/CompactEventRow';

export function PerformerAppearanceRow(props: EventRowProps) {
  const art = useFeedArt(props.event);
  const where = eventWhereLine(props.event);
  return <CompactEventRow {...props} art={art} name="performer-appearance" where={where} />;
}
