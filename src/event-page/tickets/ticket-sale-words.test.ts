/*
 * Checks the words about a ticket sale, first `ticketSaleNote` alone, then `useTicketSaleNote`
 * down to the request it sends. `fetch` and the backend's configuration are replaced while the
 * code between them runs, so a body queued by `answer` comes out of `read` as a note or as null.
 */
import { act, renderHook } from '@testing-library/react-native';

import { readSupabaseConfig } from '@/data/backend/backend-config';
import { ticketSaleNote } from '@/event-page/tickets/ticket-sale-words';
import { useTicketSaleNote } from '@/event-page/tickets/useTicketSaleNote';

jest.mock('@/data/backend/backend-config');

/**
 * In Chicago, six hours behind UTC on that day, this is still 8 p.m. on Friday, March 6, so the
 * expected date shows that the zone is applied.
 */
const saleStart = '2026-03-07T02:00:00Z';
const OFF_SALE = 'Ticketmaster doesn’t list this as on sale right now.';

it.each([
  [{ state: 'not-yet', saleStart }, 'Ticketmaster lists public sale starting Fri, Mar 6.'],
  [{ state: 'off-sale', saleStart }, OFF_SALE],
  [{ state: 'on-sale', saleStart }, null],
  [{ state: 'not-yet', saleStart: null }, null],
  [{ state: 'not-yet' }, null],
  [{ state: 'not-yet', saleStart: 'spring' }, null],
  [{ state: 'not-yet', saleStart: 1772848800000 }, null],
  [{}, null],
  [null, null],
])('%j: %s', (status, note) => expect(ticketSaleNote(status, 'America/Chicago')).toBe(note));

// Passes where the tests run in a zone that has reached March 7 by 02:00 UTC, such as UTC itself.
it('gives the day on the phone’s own calendar', () => {
  expect(ticketSaleNote({ state: 'not-yet', saleStart })).toContain('Sat, Mar 7');
});

describe('reading it', () => {
  const request = jest.spyOn(global, 'fetch');
  const answer = (body: string, status = 200) =>
    request.mockResolvedValueOnce(new Response(body, { status }));
  const read = async (eventId: string | null) => {
    const { result } = renderHook(() => useTicketSaleNote(eventId));
    // The empty step lets the request and the state it sets finish before the note is read.
    await act(async () => {});
    return result.current;
  };

  beforeEach(() => {
    request.mockReset();
    jest
      .mocked(readSupabaseConfig)
      .mockReturnValue({ url: 'https://backend.example', anonKey: 'publishable' });
  });

  it('asks anonymously', async () => {
    answer('{"state":"off-sale"}');
    expect(await read('event-1')).toBe(OFF_SALE);
    expect(request).toHaveBeenCalledWith(
      'https://backend.example/rest/v1/rpc/event_ticket_status',
      {
        method: 'POST',
        signal: expect.any(AbortSignal),
        headers: { apikey: 'publishable', 'Content-Type': 'application/json' },
        body: '{"event":"event-1"}',
      },
    );
  });

  it('has no note after a refusal or a failure', async () => {
    // This body with status 200 gives the off-sale note, so here the status must be what stops it.
    answer('{"state":"off-sale"}', 404);
    expect(await read('event-1')).toBeNull();
    answer('<html>');
    expect(await read('event-1')).toBeNull();
  });

  it('asks nothing without tickets or a backend', async () => {
    expect(await read(null)).toBeNull();
    jest.mocked(readSupabaseConfig).mockReturnValue(undefined);
    expect(await read('event-1')).toBeNull();
    expect(request).not.toHaveBeenCalled();
  });
});
