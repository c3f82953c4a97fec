/*
 * Checks that four repositories read a list longer than one answer can hold without losing rows. A
 * fake HTTP client records how many ids each request carries and cuts its answer at 1,000 rows, so
 * a request for more would silently lose the rest. Each repository gets a fresh client, reads all
 * ids, then a list of exactly one full part.
 */
import { createSupabaseCommunityRepository } from '@/data/community/community-repository';
import { createSupabaseEventCommentsRepository } from '@/data/community/event-comments-repository';
import { createSupabaseGoingRepository } from '@/data/marks/going-repository';
import { createSupabaseThumbsUpRepository } from '@/data/marks/thumbs-up-repository';
import { FAKE_CONFIG } from '@test/fake-backend';

/**
 * 1,600 makes one full part and a shorter one, so both the cut and the remainder are tried.
 */
const IDS = Array.from(
  { length: 1600 },
  (_, number) => `00000000-0000-4000-8000-${String(number).padStart(12, '0')}`,
);

/** Has a row for every event, and sends 1,000 at most. */
function cuttingBackend() {
  const asked: number[] = [];
  const http = async (_url: string, init?: RequestInit) => {
    const { event_ids } = JSON.parse(String(init!.body)) as { event_ids: string[] };
    asked.push(event_ids.length);
    // One row carries the fields for all four reads, so the same client serves each.
    const counts = { thumbs_up: 1, going: 1, comments: 1, mine: false };
    return Response.json(event_ids.slice(0, 1000).map((event_id) => ({ event_id, ...counts })));
  };
  return { asked, http };
}

type Http = ReturnType<typeof cuttingBackend>['http'];
const idsOf = (rows: { eventId: string }[]) => rows.map(({ eventId }) => eventId);

const READS: Record<string, (http: Http, ids: string[]) => Promise<string[]>> = {
  'thumbs-up': async (http, ids) =>
    idsOf(await createSupabaseThumbsUpRepository(FAKE_CONFIG, undefined, http).readThumbsUp(ids)),
  going: async (http, ids) =>
    idsOf(await createSupabaseGoingRepository(FAKE_CONFIG, undefined, http).readGoing(ids)),
  signals: async (http, ids) =>
    idsOf(
      await createSupabaseCommunityRepository(FAKE_CONFIG, undefined, undefined, http).readSignals(
        ids,
      ),
    ),
  'numbers of notes': async (http, ids) => {
    const notes = createSupabaseEventCommentsRepository(FAKE_CONFIG, undefined, http);
    return [...(await notes.countComments(ids)).keys()];
  },
};

test.each(Object.entries(READS))('%s of a long list are read whole', async (_, read) => {
  const { asked, http } = cuttingBackend();
  expect(await read(http, IDS)).toEqual(IDS);
  expect(asked).toEqual([1000, 600]);
  await read(http, IDS.slice(0, 1000));
  // Exactly 1,000 ids add one request to the two before, not a further empty one.
  expect(asked).toHaveLength(3);
});
