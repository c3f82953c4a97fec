/*
 * Checks the favourites, thumbs-up and going repositories against a fake backend that records
 * requests and gives a prepared answer. What the three share, setting and removing a mark and
 * turning visitors away, runs once per table through `KINDS`; the tests after that cover listing,
 * counting, notices and special refusals. Each scenario builds its own backend, so `asked` holds
 * only the requests of that scenario.
 */
import { EVENT_SELECT } from '@/data/events/event-selects';
import { createSupabaseFavoritesRepository } from '@/data/marks/favorites-repository';
import { createSupabaseGoingRepository, GOING_NOT_OPEN } from '@/data/marks/going-repository';
import { createSupabaseThumbsUpRepository } from '@/data/marks/thumbs-up-repository';
import { sampleEventRow } from '@test/event-samples';
import { FAKE_CONFIG, fakeBackend } from '@test/fake-backend';

/**
 * The slash shows whether the id is escaped: it must arrive as `an%2Fevent` in a URL but unchanged
 * in a JSON body.
 */
const ID = 'an/event';

/**
 * A null token plays the visitor. All three repositories share one `http`, so `asked` gathers
 * whatever any of them sends.
 */
function backend(status = 200, body: unknown = [], token: string | null = 'a.member.token') {
  const { asked, http } = fakeBackend({ status, body });
  const getToken = async () => token;
  return {
    asked,
    favorites: createSupabaseFavoritesRepository(FAKE_CONFIG, getToken, http),
    thumbsUp: createSupabaseThumbsUpRepository(FAKE_CONFIG, getToken, http),
    going: createSupabaseGoingRepository(FAKE_CONFIG, getToken, http),
  };
}

type Backend = ReturnType<typeof backend>;

/**
 * Each key is both the title of a test group and the table name expected in the URL, so it has to
 * match the table exactly.
 */
const KINDS = {
  event_favorites: {
    add: ({ favorites }: Backend) => favorites.addFavorite(ID),
    remove: ({ favorites }: Backend) => favorites.removeFavorite(ID),
    needsAccount: 'Favourites need somebody to belong to.',
  },
  event_thumbs_up: {
    add: ({ thumbsUp }: Backend) => thumbsUp.addThumbsUp(ID),
    remove: ({ thumbsUp }: Backend) => thumbsUp.removeThumbsUp(ID),
    needsAccount: 'A thumbs up needs somebody to give it.',
  },
  event_going: {
    add: ({ going }: Backend) => going.addGoing(ID),
    remove: ({ going }: Backend) => going.removeGoing(ID),
    needsAccount: 'Saying you are going needs somebody signed in to say it.',
  },
};

describe.each(Object.entries(KINDS))('%s', (table, { add, remove, needsAccount }) => {
  it('sets and removes the member’s own mark', async () => {
    const setting = backend(201);
    await add(setting);
    expect(setting.asked[0]).toEqual({
      url: `https://backend.example/rest/v1/${table}`,
      init: {
        method: 'POST',
        headers: {
          apikey: 'publishable',
          Authorization: 'Bearer a.member.token',
          Accept: 'application/json',
          'Content-Type': 'application/json',
          Prefer: 'return=minimal,resolution=ignore-duplicates',
        },
        body: '{"event_id":"an/event"}',
      },
    });
    const removing = backend(204);
    await remove(removing);
    expect(removing.asked[0]).toMatchObject({
      url: `https://backend.example/rest/v1/${table}?event_id=eq.an%2Fevent`,
      init: { method: 'DELETE' },
    });
  });

  it('takes a mark that is there already as set, and no other conflict', async () => {
    // Both answers are 409, so the status cannot decide: only code 23505 means the mark exists.
    // The anchored pattern also makes sure nothing else is added to the message.
    await expect(add(backend(409, { code: '23505' }))).resolves.toBeUndefined();
    await expect(add(backend(409, { code: '23503' }))).rejects.toThrow(
      /^Supabase request failed: 409$/,
    );
  });

  it('sends nothing for a visitor', async () => {
    const visitor = backend(200, [], null);
    await expect(add(visitor)).rejects.toThrow(needsAccount);
    await expect(remove(visitor)).rejects.toThrow(needsAccount);
    // Rejecting is not enough: the token has to be checked before anything goes out.
    expect(visitor.asked).toEqual([]);
  });
});

it('tells a closed event from another refusal', async () => {
  // Status 403 becomes the closed-event message only together with code 42501; without a code it
  // stays a plain request failure.
  await expect(backend(403, { code: '42501' }).going.addGoing(ID)).rejects.toThrow(GOING_NOT_OPEN);
  await expect(backend(403, {}).going.addGoing(ID)).rejects.toThrow('Supabase request failed: 403');
});

it('lists saved events by start, without those that are gone', async () => {
  const row = (id: string, starts_at: string) => ({ event: sampleEventRow({ id, starts_at }) });
  const { asked, favorites } = backend(200, [
    row('late', '2026-03-09T01:00:00+00:00'),
    { event: null },
    { event: sampleEventRow({ venue: null }) },
    row('early', '2026-03-07T01:00:00+00:00'),
  ]);
  // Of four rows two remain: the null event and the one without a venue drop out. The backend is
  // asked for the newest marks first, so the order by start comes from the repository.
  expect((await favorites.listFavorites()).map(({ id }) => id)).toEqual(['early', 'late']);
  expect(asked[0]?.url).toBe(
    `https://backend.example/rest/v1/event_favorites?select=event:events(${EVENT_SELECT})&order=created_at.desc`,
  );
});

it('keeps going marks whose event is gone, newest first', async () => {
  const { going } = backend(200, [
    { event_id: 'gone', event: null },
    { event_id: 'there', event: sampleEventRow({ id: 'there' }) },
  ]);
  // Here a missing event stays as an entry with null, where the favourites list would drop it, and
  // the backend's order is kept.
  expect(await going.listMyGoing()).toEqual([
    { eventId: 'gone', event: null },
    { eventId: 'there', event: expect.objectContaining({ id: 'there' }) },
  ]);
});

it('counts for visitors too, and asks nothing about no events', async () => {
  const visitor = backend(200, [{ event_id: ID, thumbs_up: 3, mine: false }], null);
  expect(await visitor.thumbsUp.readThumbsUp([])).toEqual([]);
  expect(await visitor.going.readGoing([])).toEqual([]);
  expect(visitor.asked).toEqual([]);
  expect(await visitor.thumbsUp.readThumbsUp([ID])).toEqual([
    { eventId: ID, count: 3, mine: false },
  ]);
  expect(visitor.asked[0]?.init.headers).not.toHaveProperty('Authorization');
});

it('takes whole going counts only', async () => {
  const read = (going: unknown) =>
    backend(200, [{ event_id: ID, going, mine: true }]).going.readGoing([ID]);
  expect(await read(null)).toEqual([{ eventId: ID, count: null, mine: true }]);
  // One negative, one fraction and one number written as text; null passes above because it means
  // the count is withheld.
  for (const count of [-1, 1.5, '2']) {
    await expect(read(count)).rejects.toThrow('something that is not a going count.');
  }
});

it('has nothing to tell where the backend does not know of going yet', async () => {
  expect(await backend(404, { code: 'PGRST202' }).going.readGoing([ID])).toEqual([]);
  for (const code of ['PGRST205', '42P01']) {
    expect(await backend(404, { code }).going.listMyGoing()).toEqual([]);
  }
  // A 404 without a known code is a real failure and must not pass for an empty list.
  await expect(backend(404, {}).going.listMyGoing()).rejects.toThrow('404');
});

it('reads notices of saved events, and none from a failure', async () => {
  const notice = { id: 'a', title: 'Low Tide Brass', localDate: '2026-03-07', kind: 'cancelled' };
  // The second notice has nothing but an id and is left out without spoiling the first;
  // `toMatchObject` also compares array lengths.
  expect(await backend(200, [notice, { id: 'b' }]).favorites.listStatusNotices()).toMatchObject([
    notice,
  ]);
  expect(await backend(500).favorites.listStatusNotices()).toEqual([]);
});
