import { formatShortEventDate } from '@/cards/event-words';
import { deviceTimeZone } from '@/common/zoned-time';
import { parseEventTime } from '@/data/events/chronology';
import { type TicketStatus } from '@/data/events/ticket-status';

/** Nothing when there is nothing to say. Without a zone, the date is the phone's own. */
export function ticketSaleNote(status: TicketStatus | null, timeZone?: string): string | null {
  if (status?.state === 'off-sale') return 'Ticketmaster doesn’t list this as on sale right now.';
  const { state, saleStart } = status ?? {};
  if (state !== 'not-yet' || typeof saleStart !== 'string' || parseEventTime(saleStart) === null) {
    return null;
  }
  const date = formatShortEventDate(saleStart, timeZone ?? deviceTimeZone());
  return `Ticketmaster lists public sale starting ${date}.`;
}
