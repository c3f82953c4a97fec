/*
 * Checks that three list reads gather all pages, and what they do when a page is refused or the
 * table changes between pages. A small backend serves 50 rows at a time from a list of ids, and a
 * hook may change that list before each answer. Every read is reduced to its ids, so the same
 * tests run for all three.
 */
import { createSupabaseEventRepository } from '@/data/events/event-repository';
import { createSupabaseFavoritesRepository } from '@/data/marks/favorites-repository';
import { createSupabaseGoingRepository } from '@/data/marks/going-repository';
import { sampleEventRow } from '@test/event-samples';
import { FAKE_CONFIG } from '@test/fake-backend';

const PAGE = 50;
/**
 * 101 rows make three pages, of 50, 50 and 1.
 */
const IDS = Array.from(
  { length: 101 },
  (_, number) => `00000000-0000-4000-8000-${String(number).padStart(12, '0')}`,
);
const getToken = async () => 'a.member.token';

/** Runs before each answer: it may change the table, or answer in the backend's place. */
type Meanwhile = (ids: string[], offset: number) => Response | void;

function pagedBackend(meanwhile: Meanwhile = () => {}) {
  // A copy, because tests delete from it while `IDS` serves as the expected result.
  const ids = [...IDS];
  const asked: string[] = [];
  const http = async (url: string, init?: RequestInit) => {
    asked.push(url);
    const { pathname, searchParams } = new URL(url);
    // The first request carries no offset; `get` then gives null, which `Number` turns into 0.
    const offset = Number(searchParams.get('offset'));
    // Has to come before the rows are cut, so that a deletion already shows in this answer.
    const arranged = meanwhile(ids, offset);
    if (arranged) return arranged;
    if (offset > ids.length) return Response.json({}, { status: 416 });
    const rows = ids.slice(offset, offset + PAGE).map((id) => {
      const event = sampleEventRow({ id });
      return pathname.endsWith('/events') ? event : { event_id: id, event };
    });
    // The total is told only when asked for with `count=exact`; otherwise a star stands in its
    // place.
    const counts = new Headers(init?.headers).get('Prefer') === 'count=exact';
    return Response.json(rows, { headers: { 'Content-Range': `*/${counts ? ids.length : '*'}` } });
  };
  return { asked, http };
}

type Http = ReturnType<typeof pagedBackend>['http'];

const READS: Record<string, (http: Http) => Promise<string[]>> = {
  listMyGoing: async (http) =>
    (await createSupabaseGoingRepository(FAKE_CONFIG, getToken, http).listMyGoing()).map(
      ({ eventId }) => eventId,
    ),
  listFavorites: async (http) =>
    (await createSupabaseFavoritesRepository(FAKE_CONFIG, getToken, http).listFavorites()).map(
      ({ id }) => id,
    ),
  getEvents: async (http) =>
    (await createSupabaseEventRepository(FAKE_CONFIG, http).getEvents(IDS)).map(({ id }) => id),
};

describe.each(Object.entries(READS))('%s', (_, read) => {
  it('reads all pages, the first without an offset', async () => {
    const { asked, http } = pagedBackend();
    expect(await read(http)).toEqual(IDS);
    expect(asked[0]).not.toContain('offset');
    expect(asked.slice(1)).toEqual([`${asked[0]}&offset=50`, `${asked[0]}&offset=100`]);
  });

  it.each([
    [500, {}],
    [404, { code: 'PGRST205' }],
  ])('fails whole when a later page is refused with %i', async (status, body) => {
    const { http } = pagedBackend((_, offset) =>
      offset > 0 ? Response.json(body, { status }) : undefined,
    );
    await expect(read(http)).rejects.toThrow(`Supabase request failed: ${status}`);
  });

  it.each([1, 60])('loses no row when %i before it are deleted meanwhile', async (count) => {
    const { http } = pagedBackend((ids, offset) => {
      // The length check makes this happen once. Counting from 0, with 1 row gone offset 50 starts
      // at the former row 51 and skips row 50; with 60 gone, 41 rows are left and offset 50 is
      // answered with 416.
      if (offset > 0 && ids.length === IDS.length) ids.splice(0, count);
    });
    expect(await read(http)).toEqual(IDS.slice(count));
  });

  it('fails when the table never holds still', async () => {
    // Each request finds one row fewer than the last. `void` drops the removed id, which would
    // otherwise be returned as the answer.
    const { http } = pagedBackend((ids) => void ids.shift());
    await expect(read(http)).rejects.toThrow('kept changing');
  });
});
