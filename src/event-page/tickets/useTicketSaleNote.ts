import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { readTicketStatus } from '@/data/events/ticket-status';
import { ticketSaleNote } from '@/event-page/tickets/ticket-sale-words';

/** What to say of the sale beside an event's ticket button. */
export function useTicketSaleNote(eventId: string | null | undefined): string | null {
  const { value } = useKeyedLoad(
    { key: eventId ?? null, read: () => readTicketStatus(eventId!) },
    { newKey: 'clear' },
  );
  return ticketSaleNote(value ?? null);
}
