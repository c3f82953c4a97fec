/*
 * Tests the backend from outside, over HTTP, with one server for all the tests here. Before each
 * test its data and clock go back to the same Wednesday, so tests may change rows, move time or
 * arrange failures without clearing up. `ask` sends the requests; `read`, `call` and `control` are
 * short forms of it for tables, functions and the backend's own switches. `signIn` gives the token
 * that members' requests carry.
 */
import { FEATURES } from './features';
import { ids } from './ids';
import { type Backend, startBackend } from './server';

/** A Wednesday morning on the coast. */
const NOW = new Date('2026-03-11T15:00:00Z');

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ quiet: true });
});
// Without this, later tests would see the rows, clock and missing features that earlier ones
// arranged; one of them deletes all events.
beforeEach(() => backend.reset(NOW));
afterAll(() => backend.stop());

async function ask(
  path: string,
  { token, body, ...init }: Omit<RequestInit, 'body'> & { token?: string; body?: unknown } = {},
) {
  // A body makes it a POST, unless `init` names another method, as the deletions do. Buffers go
  // out as raw bytes for uploads, anything else as JSON.
  const answer = await fetch(`${backend.url}${path}`, {
    method: body === undefined ? 'GET' : 'POST',
    ...init,
    headers: {
      apikey: 'key',
      ...(token ? { Authorization: `Bearer ${token}` } : {}),
      ...init.headers,
    },
    body: Buffer.isBuffer(body) ? new Uint8Array(body) : JSON.stringify(body),
  });
  // Read as text first, because some answers have no body and `JSON.parse` throws on an empty
  // string.
  const text = await answer.text();
  return {
    status: answer.status,
    range: answer.headers.get('content-range'),
    body: text ? JSON.parse(text) : undefined,
  };
}

const read = (query: string, token?: string) => ask(`/rest/v1/${query}`, { token });
const call = (name: string, body: object, token?: string) =>
  ask(`/rest/v1/rpc/${name}`, { body, token });
const control = (order: string, body: object) => ask(`/control/${order}`, { body });

/**
 * Asks for a code, trades it for a token and then accepts the Terms. With `accepts` false the
 * member stays one who hasn't, as the test of who may call what needs.
 */
async function signIn(email = 'ana@saltmere.example', accepts = true): Promise<string> {
  await ask('/auth/v1/otp', { body: { email } });
  const { body } = await ask('/auth/v1/verify', { body: { email, token: '123456' } });
  const token = body.access_token;
  if (accepts) {
    // The version is asked for and not written down, since `accept_terms` refuses any but the
    // current one.
    const [{ current_version }] = (await call('my_terms_acceptance', {}, token)).body;
    await call('accept_terms', { accepted_version: current_version }, token);
  }
  return token;
}

/**
 * An id is made from the key of a listing and its local day. This one is a Tuesday six days ahead;
 * the yard sale is on the day of `NOW`.
 */
const TRIVIA = ids.event('tidewrack-trivia', '2026-03-17');
const YARD_SALE = ids.event('whole-block-yard-sale', '2026-03-11');

describe('reading tables', () => {
  const titles = async (query: string) =>
    (await read(query)).body.map(({ name }: { name: string }) => name);

  // The first three cases share one pair of venues: turning the order round and taking one, or
  // skipping one, both leave the second name. The others go through the operators, up to an `and`
  // nested in an `or`.
  test.each([
    ['city=eq.Long Beach&order=name', ['Captain Elby’s Landing', 'Sandpiper Branch Library']],
    ['city=eq.Long Beach&order=name.desc&limit=1', ['Sandpiper Branch Library']],
    ['city=eq.Long Beach&order=name&offset=1', ['Sandpiper Branch Library']],
    ['name=ilike.*COPPER*', ['The Copper Crab']],
    ['slug=in.(copper-crab,"night-heron")&order=name', ['The Copper Crab', 'The Night Heron']],
    ['address=is.null&kind=eq.venue', ['Mama Odile’s Kitchen']],
    ['address=not.is.null&kind=neq.venue&latitude=gt.30.4139', ['1290 Kilnmark Lane']],
    // The same name twice: both count.
    ['longitude=gte.-89.34&longitude=lte.-89.33&order=name', ['Bayside Courts', 'Old Depot Green']],
    [
      'or=(slug.eq.copper-crab,and(city.eq.Biloxi,kind.eq.venue,latitude.is.null))&order=name',
      ['Mama Odile’s Kitchen', 'The Copper Crab'],
    ],
  ])('venues?%s', async (query, expected) => {
    expect(await titles(`venues?select=name&${query}`)).toEqual(expected);
  });

  test('embedded rows, with names of their own, within one another', async () => {
    // This event is at a venue, so its locality has to come back as null and not be left out.
    const { body } = await read(
      `events?select=id,where:venues(title:name,city),business:business_profiles(slug),locality:localities(name)&id=eq.${TRIVIA}`,
    );
    expect(body).toEqual([
      {
        id: TRIVIA,
        where: { title: 'Tidewrack Brewing Company', city: 'Gulfport' },
        business: { slug: 'tidewrack-brewing' },
        locality: null,
      },
    ]);
  });

  test('a filter on an embedded row empties it, and drops the parent only when told', async () => {
    // The two bounds on `starts_at` must both count. On the coast the window runs from 7 pm on 11
    // March to 1 am on 13 March.
    const select = (inner = '') =>
      `events?select=title,venue:venues${inner}(city),locality:localities(name)&starts_at=gte.2026-03-12T00:00:00Z&starts_at=lt.2026-03-13T06:00:00Z&venue.city=eq.Biloxi`;
    const all = (await read(select())).body;
    expect(all.length).toBeGreaterThan(10);
    // Without `!inner`, events elsewhere stay in the list with an empty venue. With it, exactly
    // the ones kept here may come back, in the same order.
    const some = all.filter(({ venue }: any) => venue !== null);
    expect(some.every(({ venue }: any) => venue.city === 'Biloxi')).toBe(true);
    expect((await read(select('!inner'))).body).toEqual(some);

    // Events with a locality and no venue pass this filter too, so it has to find more than the
    // venues in Biloxi alone do.
    const placed = (await read(`${select()}&or=(venue.not.is.null,locality.not.is.null)`)).body;
    expect(placed.length).toBeGreaterThan(some.length);
    expect(placed).toEqual(all.filter(({ venue, locality }: any) => venue ?? locality));
  });

  test('pages with an exact count, to the end and past it', async () => {
    const headers = { Prefer: 'count=exact' };
    // The `id` settles the order of events that start together. Without it, pages could repeat
    // some and skip others.
    const page = (offset: number) =>
      ask(
        `/rest/v1/events?select=id&categories=ov.{sports,nightlife}&order=starts_at.asc,id.asc&offset=${offset}`,
        { headers },
      );
    const first = await page(0);
    const total = Number(first.range!.split('/')[1]);
    // No limit was asked for: 50 is the backend's own page size, and the loop below steps by it.
    expect(first).toMatchObject({ status: 206, range: `0-49/${total}` });
    const seen = new Set<string>();
    for (let offset = 0; offset < total; offset += 50) {
      for (const { id } of (await page(offset)).body) seen.add(id);
    }
    // A set drops repeats, so this fails if pages overlap as well as if they leave a gap.
    expect(seen.size).toBe(total);
    // An offset right at the total is an empty page; one more is out of range.
    expect(await page(total)).toMatchObject({ range: `*/${total}`, body: [] });
    expect(await page(total + 1)).toMatchObject({ status: 416, body: { code: 'PGRST103' } });
  });

  // Each case ends with the word that the message must contain, so that it tells which column,
  // table or value was wrong. The last table exists, but not for someone who isn't signed in.
  test.each([
    ['events?select=id,mood', 400, '42703', 'mood'],
    ['events?select=id&venue.city=eq.Biloxi', 400, 'PGRST108', 'venue'],
    ['events?select=id,films(name)', 400, 'PGRST200', 'films'],
    ['events?select=id&id=eq.nothing', 400, '22P02', 'nothing'],
    ['events?select=id&id=like', 400, 'PGRST100', 'like'],
    ['members?select=email', 404, 'PGRST205', 'members'],
    ['event_favorites?select=event_id', 401, '42501', 'event_favorites'],
  ])('refuses %s', async (query, status, code, named) => {
    const answer = await read(query);
    expect(answer).toMatchObject({ status, body: { code } });
    expect(answer.body.message).toContain(named);
  });
});

describe('marks of a member', () => {
  test('are saved once, seen and deleted by their owner only', async () => {
    const [ana, ben] = [await signIn('ana@saltmere.example'), await signIn('ben@saltmere.example')];
    const save = (token: string, headers = {}) =>
      ask('/rest/v1/event_favorites', { body: { event_id: TRIVIA }, token, headers });
    expect((await save(ana)).status).toBe(201);
    expect(await save(ana)).toMatchObject({ status: 409, body: { code: '23505' } });
    // Answered with 201 though nothing is added: the list below still holds a single entry.
    expect((await save(ana, { Prefer: 'resolution=ignore-duplicates' })).status).toBe(201);

    const list = 'event_favorites?select=event:events(title)&order=created_at.desc';
    expect((await read(list, ana)).body).toEqual([{ event: { title: 'Tidewrack Trivia Night' } }]);
    expect((await read(list, ben)).body).toEqual([]);
    const remove = (token: string) =>
      ask(`/rest/v1/event_favorites?event_id=eq.${TRIVIA}`, { method: 'DELETE', token });
    // The stranger goes first, while there is still a mark to spare. Their request changes
    // nothing; the owner's then empties the list.
    await remove(ben);
    expect((await read(list, ana)).body).toHaveLength(1);
    await remove(ana);
    expect((await read(list, ana)).body).toEqual([]);
  });

  test('a cancelled event is gone from lists and lives on in a notice', async () => {
    const token = await signIn();
    await ask('/rest/v1/event_favorites', { body: { event_id: TRIVIA }, token });
    const set = { status: 'cancelled', status_message: 'The taps are dry.' };
    await control('rows', { table: 'events', where: { id: TRIVIA }, set });
    // The event can no longer be read, so the saved mark stays but its embedded event is null.
    // Only the notice still tells the member what it was.
    expect((await read(`events?select=id&id=eq.${TRIVIA}`)).body).toEqual([]);
    expect((await read('event_favorites?select=event:events(id)', token)).body).toEqual([
      { event: null },
    ]);
    expect((await call('my_saved_event_notices', {}, token)).body).toEqual([
      {
        id: TRIVIA,
        title: 'Tidewrack Trivia Night',
        localDate: '2026-03-17',
        venueName: 'Tidewrack Brewing Company',
        kind: 'cancelled',
        message: 'The taps are dry.',
      },
    ]);
  });

  test('going is closed once the event is over', async () => {
    const token = await signIn();
    // The same trivia night a week earlier, which is the evening before `NOW`.
    const over = ids.event('tidewrack-trivia', '2026-03-10');
    const go = (event_id: string) => ask('/rest/v1/event_going', { body: { event_id }, token });
    expect(await go(over)).toMatchObject({ status: 403, body: { code: '42501' } });
    expect((await go(TRIVIA)).status).toBe(201);
    const { body } = await call('event_going_counts', { event_ids: [over, TRIVIA] }, token);
    // The event that is over has no entry at all, not a zero. The number is left open, as others
    // may be going too.
    expect(body).toEqual([{ event_id: TRIVIA, going: expect.any(Number), mine: true }]);
  });
});

describe('functions', () => {
  // One value for each argument type that passes the type check, so that a 401 or 403 below comes
  // from the check of the caller and not from the arguments.
  const SAMPLES = {
    uuid: YARD_SALE,
    text: 'x',
    boolean: true,
    number: 1,
    uuids: [],
    texts: [],
    json: {},
  };
  // Taken from the features themselves, so a function added to one is tested without a change
  // here.
  const functions = FEATURES.flatMap((feature) => Object.entries(feature.functions ?? {}));

  test.each(functions)('%s lets in whom it should', async (name, { takes, callers }) => {
    const body = Object.fromEntries(
      Object.entries(takes).map(([key, type]) => [
        key,
        SAMPLES[type.replace('?', '') as keyof typeof SAMPLES],
      ]),
    );
    // Only whether it is 401 matters. A function may well refuse these samples for reasons of its
    // own.
    expect((await call(name, body)).status === 401).toBe(callers !== 'everyone');
    // The message is compared as well, because a 403 can have other causes.
    const isRefused = (answer: { status: number; body: any }) =>
      answer.status === 403 && answer.body.message === 'terms-required';
    const newcomer = await signIn('new@saltmere.example', false);
    expect(isRefused(await call(name, body, newcomer))).toBe(callers === 'contributors');
    // Sent without a token: the unknown argument has to be noticed before the missing member is.
    expect((await call(name, { ...body, surprise: 1 })).body.code).toBe('PGRST202');
  });

  test('answer with 1,000 rows at most, as the hosted ones do', async () => {
    // One id more than fits. It is the same event each time, so this also needs repeated ids to be
    // answered one by one.
    const event_ids = Array.from({ length: 1001 }, () => YARD_SALE);
    expect((await call('event_thumbs_up_counts', { event_ids })).body).toHaveLength(1000);
  });

  test('the Terms change under way', async () => {
    const token = await signIn();
    // The member accepted the version before this one, which no longer counts: `accepted_at` is
    // null again, and functions for contributors are closed until the new one is accepted.
    await control('rows', { table: 'terms_versions', add: [{ version: 'next' }] });
    expect((await call('my_terms_acceptance', {}, token)).body).toEqual([
      { current_version: 'next', accepted_at: null },
    ]);
    expect((await call('accept_terms', { accepted_version: 'old' }, token)).status).toBe(409);
    const report = { event: YARD_SALE, active: true };
    expect((await call('set_not_happening', report, token)).body.message).toBe('terms-required');
  });

  test('a sighting counts once its photo was sent and looked at', async () => {
    const token = await signIn();
    const signals = async () =>
      (await call('community_beacon_signals', { event_ids: [YARD_SALE] }, token)).body[0];
    const before = await signals();
    expect(before).toMatchObject({ posted_by: 'Della F.', i_posted: false, my_sighting: 'none' });
    const sighting = { event: YARD_SALE, capture_mode: 'camera' };
    // The id of the sighting is also the folder that its photo must be sent to.
    const id = (await call('create_beacon_sighting', sighting, token)).body;
    // Nine zero bytes will do for a picture: what the cases below vary is the type, the size and
    // the sender.
    const upload = (type: string, size = 9, as = token) =>
      ask(`/storage/v1/object/beacon-inbox/${id}/original`, {
        body: Buffer.alloc(size),
        token: as,
        headers: { 'Content-Type': type, 'x-upsert': 'false' },
      });
    // The refused uploads come before the good one. Once a photo is stored, another is turned away
    // with 409.
    expect((await upload('image/gif')).status).toBe(415);
    expect((await upload('image/png', 21 * 1024 * 1024)).status).toBe(413);
    const stranger = await signIn('ben@saltmere.example');
    expect((await upload('image/png', 9, stranger)).body.statusCode).toBe('403');
    expect((await upload('image/png')).status).toBe(200);
    expect((await upload('image/png')).body).toMatchObject({
      statusCode: '409',
      message: 'The resource already exists',
    });
    // The photo has arrived but hasn't been looked at. That takes time on the backend's clock,
    // which is moved on by a minute instead of waiting.
    expect((await signals()).my_sighting).toBe('pending');
    await control('clock', { forwardSeconds: 60 });
    expect(await signals()).toMatchObject({
      my_sighting: 'counted',
      spotted: before.spotted + 1,
    });
  });

  test('who hides a member no longer sees what they posted, until they show them again', async () => {
    const token = await signIn();
    // Gives 1 or 0: whether this member can read the event.
    const sees = async () => (await read(`events?select=id&id=eq.${YARD_SALE}`, token)).body.length;
    const event = { event: YARD_SALE };
    expect((await call('hide_beacon_member', event, token)).body).toBe('hidden');
    expect((await call('hide_beacon_member', event, token)).body).toBe('already-hidden');
    expect(await sees()).toBe(0);
    expect((await call('my_hidden_beacon_members', {}, token)).body).toMatchObject([
      { event_id: YARD_SALE, posted_by: 'Della F.' },
    ]);
    expect((await call('show_beacon_member', event, token)).body).toBe('shown');
    expect(await sees()).toBe(1);
  });

  test('members who name the same time give an event its start', async () => {
    const id = ids.event('friday-fish-fry', '2026-03-13');
    // Takes away the known start, so that the only one left is what members report.
    await control('rows', { table: 'events', where: { id }, set: { start_time_known: false } });
    const start = async () =>
      (await read(`events?select=community_start&id=eq.${id}`)).body[0].community_start;
    // Three members: two to agree on a time and a third to speak against it.
    const [ana, ben, cal] = [
      await signIn('a@x.example'),
      await signIn('b@x.example'),
      await signIn('c@x.example'),
    ];
    const time = (local_start: string) => ({ event: id, local_start });
    await call('report_event_time', time('11:30'), ana);
    // One report is not enough; the second with the same time confirms it.
    expect(await start()).toBeNull();
    await call('report_event_time', time('11:30'), ben);
    // 11:30 on the coast is 16:30 UTC, as summer time has begun by 13 March.
    expect(await start()).toMatchObject({
      starts_at: '2026-03-13T16:30:00+00:00',
      supporters: 2,
      status: 'confirmed',
    });
    await call('dispute_event_time', time('11:30'), cal);
    // The dispute is counted beside the two supporters and doesn't take one away.
    expect(await start()).toMatchObject({ supporters: 2, against: 1, status: 'disputed' });
    // Nobody has reported 12:00, so there is nothing to confirm.
    expect((await call('confirm_event_time', time('12:00'), cal)).status).toBe(409);
    expect((await call('my_event_time_report', { event: id }, ana)).body).toMatchObject([
      { local_start: '11:30:00', status: 'accepted' },
    ]);
  });
});

describe('control', () => {
  test('arranges answers, delays and broken connections, and tells what was asked', async () => {
    const path = '/rest/v1/venues';
    // Arranged answers are used up in the order they were given: two errors, then a dropped
    // connection, then a slow but ordinary answer.
    await control('answers', { path, status: 500, body: { message: 'no' }, times: 2 });
    await control('answers', { path, drop: true });
    await control('answers', { path, delayMs: 80 });
    const venues = () => read('venues?select=name&limit=1');
    expect(await venues()).toMatchObject({ status: 500, body: { message: 'no' } });
    expect((await venues()).status).toBe(500);
    await expect(venues()).rejects.toThrow();
    const before = Date.now();
    expect((await venues()).body).toHaveLength(1);
    // A little less than the 80 ms asked for, since timers and the clock don't agree to the
    // millisecond.
    expect(Date.now() - before).toBeGreaterThanOrEqual(75);
    // The last entry is the read of the venues: requests to `/control` don't show up in the list.
    expect((await ask('/control/requests')).body.slice(-1)).toEqual([
      { method: 'GET', path, query: 'select=name&limit=1', signedIn: false },
    ]);
  });

  test('makes the backend an older one', async () => {
    // A name with a dot is a column; the others are a table and a function. Each must then be
    // refused as if it had never been there.
    await control('lacks', { names: ['venues.photo_url', 'event_going', 'event_going_counts'] });
    expect((await read('events?select=venue:venues(photo_url)')).body).toMatchObject({
      code: '42703',
      message: 'column venues.photo_url does not exist',
    });
    const token = await signIn();
    expect((await read('event_going?select=event_id', token)).body.code).toBe('PGRST205');
    const counts = await call('event_going_counts', { event_ids: [] });
    expect(counts).toMatchObject({ status: 404, body: { code: 'PGRST202' } });
  });

  test('fills a day', async () => {
    const day = { local_date: '2026-03-11', time_zone: 'America/Chicago' };
    const count = async () =>
      (await ask('/control/rows', { body: { table: 'events', where: day } })).body.length;
    const before = await count();
    // Each event of the day gets 20 copies beside itself, which makes 21 times as many.
    await control('rows', { table: 'events', where: day, copies: 20 });
    expect(await count()).toBe(before * 21);
  });

  test('two backends share nothing', async () => {
    const other = await startBackend({ quiet: true, now: NOW });
    // Empties the first backend only. The second must still fill a whole page of 50.
    await control('rows', { table: 'events', remove: true });
    expect((await read('events?select=id')).body).toEqual([]);
    const answer = await fetch(`${other.url}/rest/v1/events?select=id`, {
      headers: { apikey: 'key' },
    });
    expect(await answer.json()).toHaveLength(50);
    // `afterAll` stops just the shared backend, so this one has to be stopped here.
    await other.stop();
  });
});
