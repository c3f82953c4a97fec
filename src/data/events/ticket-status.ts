import { readSupabaseConfig } from '@/data/backend/backend-config';
import { platformHttp } from '@/data/backend/backend-request';

/** What the backend knows of an event's public sale. */
export interface TicketStatus {
  /** "not-yet", "off-sale" or another word. */
  state?: unknown;
  saleStart?: unknown;
}

/** Anonymous, for members too. */
export async function readTicketStatus(eventId: string): Promise<TicketStatus | null> {
  const config = readSupabaseConfig();
  if (!config) return null;
  const answer = await platformHttp(`${config.url}/rest/v1/rpc/event_ticket_status`, {
    method: 'POST',
    headers: { apikey: config.anonKey, 'Content-Type': 'application/json' },
    body: JSON.stringify({ event: eventId }),
  });
  return answer.ok ? answer.json() : null;
}
