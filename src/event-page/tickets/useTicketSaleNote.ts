import { useKeyedLoad } from '@/common/useKeyedLoad';
import { readSupabaseConfig } from '@/data/backend-config';
import { ticketSaleNote, type TicketStatus } from '@/event-page/tickets/ticket-sale-note';

async function readTicketStatus(eventId: string): Promise<TicketStatus | null> {
  const config = readSupabaseConfig();
  if (!config) return null;
  const answer = await fetch(`${config.url}/rest/v1/rpc/event_ticket_status`, {
    method: 'POST',
    headers: { apikey: config.anonKey, 'Content-Type': 'application/json' },
    body: JSON.stringify({ event: eventId }),
  });
  return answer.ok ? answer.json() : null;
}

/** What to say of the sale beside an event's ticket button. */
export function useTicketSaleNote(eventId: string | null | undefined): string | null {
  const { value } = useKeyedLoad(
    { key: eventId ?? null, read: () => readTicketStatus(eventId!) },
    { newKey: 'clear' },
  );
  return ticketSaleNote(value ?? null);
}
