import { type DiscoveryArea } from '@/common/geography';
import { type EventQuery } from '@/data/events/event-query';
import {
  createDefaultEventRepository,
  createSupabaseEventRepository,
} from '@/data/events/event-repository';
import { EVENT_SELECT } from '@/data/events/event-selects';
import { type EventRow } from '@/data/events/to-event';
import { sampleEventRow } from '@test/event-samples';

/**
 * One scripted reply, with status 200 unless another is given. `total` becomes the count after the
 * slash in Content-Range, where '*' means unknown; without it the header is not sent.
 */
interface Answer {
  status?: number;
  body: unknown;
  total?: number | string;
}

/**
 * Gives each set-up a fresh address unless a case passes one. With a shared address, columns
 * refused in one case would already be missing from the requests of the next.
 */
let backends = 0;

/** Answers in turn, the last one for good. What a backend refuses is remembered by its address. */
function setUp(answers: Answer[], url = `https://backend-${(backends += 1)}.example`) {
  const asked: { path: string; params: URLSearchParams; init: RequestInit }[] = [];
  const http = async (address: string, init?: RequestInit) => {
    const { pathname, searchParams } = new URL(address);
    asked.push({ path: pathname, params: searchParams, init: init! });
    // Shifting uses up the caller's array. Because the last answer repeats, a surplus request does
    // not fail by itself; cases that care count `asked`.
    const { status = 200, body, total } = answers.length > 1 ? answers.shift()! : answers[0]!;
    const headers: Record<string, string> =
      total === undefined ? {} : { 'Content-Range': `0-1/${total}` };
    return new Response(JSON.stringify(body), { status, statusText: 'Word ', headers });
  };
  const repository = createSupabaseEventRepository(
    { url, anonKey: 'publishable' },
    http,
    async () => 'a.member.token',
  );
  return { asked, repository, url };
}

/**
 * The number fills the last twelve digits, and `ids` reads it back from there: `uuid(7)` ends in
 * 000000000007 and comes out as 7.
 */
const uuid = (number: number) => `00000000-0000-4000-8000-${String(number).padStart(12, '0')}`;
const row = (number: number, changes: Partial<EventRow> = {}) =>
  sampleEventRow({ id: uuid(number), ...changes });
const ids = (events: { id: string }[]) => events.map(({ id }) => Number(id.slice(-12)));

const anyTime: EventQuery = { start: '2026-03-01T00:00:00Z', end: '2026-04-01T00:00:00Z' };
const AREA: DiscoveryArea = { latitude: 30.3674, longitude: -89.0928, radiusMiles: 10 };

describe('listEvents', () => {
  it('asks with everything the query holds, in the member’s name', async () => {
    const { asked, repository } = setUp([{ body: [] }]);
    await repository.listEvents({
      ...anyTime,
      categories: ['sports', 'other'],
      venueId: uuid(7),
      area: AREA,
    });
    const { path, params, init } = asked[0]!;
    expect(path).toBe('/rest/v1/events');
    expect(init.headers).toEqual({
      apikey: 'publishable',
      Authorization: 'Bearer a.member.token',
      Accept: 'application/json',
      Prefer: 'count=exact',
    });
    // The select comes first and is checked separately. The rest is compared as pairs, since a
    // column such as starts_at appears twice and an object would keep only one. Ten miles are
    // about 0.145 degrees of latitude, hence 30.22 to 30.51; the patterns leave the last four
    // decimals open.
    expect([...params].slice(1)).toEqual([
      ['starts_at', 'gte.2026-03-01T00:00:00Z'],
      ['starts_at', 'lt.2026-04-01T00:00:00Z'],
      ['order', 'starts_at.asc,id.asc'],
      ['categories', 'ov.{sports,other}'],
      ['venue_id', `eq.${uuid(7)}`],
      ['venue.discovery_latitude', expect.stringMatching(/^gte\.30\.22\d{4}$/)],
      ['venue.discovery_latitude', expect.stringMatching(/^lte\.30\.51\d{4}$/)],
      ['venue.discovery_longitude', expect.stringMatching(/^gte\.-89\.26\d{4}$/)],
      ['venue.discovery_longitude', expect.stringMatching(/^lte\.-88\.92\d{4}$/)],
      ['locality.anchor_latitude', expect.stringMatching(/^gte\.30/)],
      ['locality.anchor_latitude', expect.stringMatching(/^lte\.30/)],
      ['locality.anchor_longitude', expect.stringMatching(/^gte\.-89/)],
      ['locality.anchor_longitude', expect.stringMatching(/^lte\.-88/)],
      ['or', '(venue.not.is.null,locality.not.is.null)'],
    ]);
    // With an area, the coordinates must come back too, because the distance is checked on the
    // rows after they arrive.
    expect(params.get('select')).toContain(
      'location_precision,discovery_latitude,discovery_longitude)',
    );
    expect(params.get('select')).toContain('state,anchor_latitude,anchor_longitude)');
  });

  it('reads page after page, each event once, whatever moves meanwhile', async () => {
    const { asked, repository } = setUp([
      { body: [row(1), row(2)], total: 5 },
      { body: [row(2), null, row(3)], total: 6 },
      { status: 416, body: null },
    ]);
    expect(ids(await repository.listEvents(anyTime))).toEqual([1, 2, 3]);
    // Offsets count the rows received, repeats and nulls included: first none, then 2, then 2 + 3
    // = 5. The total has grown to 6 by then, so a third page is asked for, and its 416 ends the
    // read without an error.
    expect(asked.map(({ params }) => params.get('offset'))).toEqual([null, '2', '5']);
  });

  it.each([
    [10_000, 2, 'resolves'],
    [10_001, 1, 'Discovery read matches 10001 events, more than 10000 can be shown.'],
    ['*', 1, 'resolves'],
  ])('with a total of %s makes %i requests', async (total, requests, outcome) => {
    // The first answer holds one row. A total of 10,000 is still allowed and calls for a second
    // request; 10,001 fails before another page is read; an unknown total leads to no further
    // request.
    const { asked, repository } = setUp([{ body: [row(1)], total }, { body: [] }]);
    const answer = repository.listEvents(anyTime).then(
      () => 'resolves',
      (error: Error) => error.message,
    );
    expect(await answer).toBe(outcome);
    expect(asked).toHaveLength(requests);
  });

  it('keeps what is inside the circle, on the day and at the place', async () => {
    const { venue } = sampleEventRow();
    const town = { id: 't', name: 'Waveland', state: 'MS' };
    const inTown = { venue_id: null, venue: null };
    // Row 2 lies inside the box but nearly 12 miles away, past the 10 of the circle. Row 4 has a
    // town without coordinates, row 5 starts on the evening of the 7th in Chicago, and row 6 names
    // a venue that did not come along.
    const rows = [
      row(1),
      row(2, { venue: { ...venue!, discovery_latitude: 30.49, discovery_longitude: -89.23 } }),
      row(3, { ...inTown, locality: { ...town, anchor_latitude: 30.36, anchor_longitude: -89.1 } }),
      row(4, { ...inTown, locality: town }),
      row(5, { starts_at: '2026-03-08T01:00:00Z' }),
      row(6, { venue: null }),
    ];
    const { repository } = setUp([{ body: rows }]);
    const days = { first: '2026-03-06', last: '2026-03-06' };
    expect(ids(await repository.listEvents({ ...anyTime, days, area: AREA }))).toEqual([1, 3]);
    // Upper case shows that ids are compared without regard to case. With no area or days asked
    // for, rows 2 and 5 return, but row 6 still makes no event.
    const venueId = venue!.id.toUpperCase();
    expect(ids(await repository.listEvents({ ...anyTime, venueId }))).toEqual([1, 2, 5]);
  });

  it('asks nothing for no category or an impossible venue', async () => {
    // A row is ready to be returned, so an empty result can only come from stopping before the
    // request.
    const { asked, repository } = setUp([{ body: [row(1)] }]);
    expect(await repository.listEvents({ ...anyTime, categories: [] })).toEqual([]);
    expect(await repository.listEvents({ ...anyTime, venueId: 'venue-1' })).toEqual([]);
    expect(asked).toEqual([]);
  });
});

/**
 * Shapes an error as PostgREST sends it; 42703 is PostgreSQL's code for an undefined column.
 */
const refusal = (column: string, code = '42703'): Answer => ({
  status: 400,
  body: { code, message: `column events.${column} does not exist` },
});

describe('a backend without the newer columns', () => {
  it('is asked again without them, and never for them after that', async () => {
    const relation = "Could not find a relationship between 'events' and 'business_profiles'";
    // Each refusal costs one more request: photo_url goes first, then time_zone together with
    // local_date, then the embedded business. Three refusals and one success make four.
    const { asked, repository, url } = setUp([
      refusal('photo_url'),
      refusal('time_zone', 'PGRST204'),
      { status: 400, body: { code: 'PGRST200', message: relation } },
      { body: [row(1)] },
    ]);
    expect(ids(await repository.listEvents(anyTime))).toEqual([1]);
    expect(asked).toHaveLength(4);

    // A new repository with the same address needs a single request, so what was learned outlives
    // the repository that learned it.
    const later = setUp([{ body: [row(1)] }], url);
    await later.repository.getEvent(uuid(1));
    expect(later.asked).toHaveLength(1);
    expect(later.asked[0]!.params.get('select')).toBe(
      EVENT_SELECT.replace('time_zone,local_date,', '')
        .replace('photo_url,', '')
        .replace('business:business_profiles(slug,name),', ''),
    );
  });

  it('answers reads that were under way together', async () => {
    const url = 'https://busy.example';
    const one = setUp([refusal('photo_url'), { body: [row(1)] }], url);
    const other = setUp([refusal('photo_url'), { body: [row(1)] }], url);
    // Both reads leave with photo_url in their select, so both are refused. The later refusal
    // names a column already noted as missing and must still lead to another try.
    const events = await Promise.all([
      one.repository.getEvents([uuid(1)]),
      other.repository.getEvents([uuid(1)]),
    ]);
    expect(events.map(ids)).toEqual([[1], [1]]);
  });

  it.each([refusal('logo_url'), refusal('photo_url_small'), refusal('photo_url', '42P01')])(
    '%#: is not asked again for what no read can do without',
    async (answer) => {
      // The first two name columns that are not optional, and photo_url_small must not be taken
      // for photo_url because it begins alike. The third names an optional column, but its code
      // means an undefined table.
      const { asked, repository } = setUp([answer]);
      // The status text is sent as 'Word ' with a space at the end, which the message must not
      // keep.
      const failure = 'Supabase request failed: 400 Word';
      await expect(repository.listEvents(anyTime)).rejects.toThrow(new Error(failure));
      await expect(repository.getEvents([uuid(1)])).rejects.toThrow(new Error(failure));
      // A lookup of one event takes status 400 to mean no such event, so it gives null where the
      // other reads throw. Three calls with three requests show that none was repeated.
      expect(await repository.getEvent(uuid(1))).toBeNull();
      expect(asked).toHaveLength(3);
    },
  );
});

it('reads each event asked for once', async () => {
  const { asked, repository } = setUp([{ body: [row(2), row(1)] }]);
  // 'x' and the repeated id are left out of the request, and the events keep the backend's order,
  // not that of the ids. The call with 'x' alone sends nothing.
  expect(ids(await repository.getEvents([uuid(1), 'x', uuid(2), uuid(1)]))).toEqual([2, 1]);
  expect(await repository.getEvents(['x'])).toEqual([]);
  expect(asked.map(({ params }) => params.get('id'))).toEqual([`in.(${uuid(1)},${uuid(2)})`]);
});

it('fails on an answer that is no list', async () => {
  // Status 200 alone is not enough: taking this object for an empty result would hide a broken
  // backend.
  const { repository } = setUp([{ body: { rows: [] } }]);
  await expect(repository.listEvents(anyTime)).rejects.toThrow('Supabase request failed');
});

it('tells what became of events, and nothing when the backend can’t', async () => {
  const notice = {
    id: 'a',
    title: ' Pier Night ',
    kind: 'cancelled',
    venueName: ' ',
    localDate: '',
  };
  // Of the four entries only the first survives: the others have an unknown kind, a blank title or
  // no content. PGRST202 in the second answer is PostgREST's code for a function it cannot find.
  const { asked, repository } = setUp([
    { body: [notice, { ...notice, kind: 'moved' }, { ...notice, title: ' ' }, null] },
    { status: 404, body: { code: 'PGRST202' } },
  ]);
  expect(await repository.listEventStatusNotices!([uuid(1), uuid(1)])).toEqual([
    {
      id: 'a',
      title: 'Pier Night',
      kind: 'cancelled',
      venueName: null,
      localDate: '',
      message: null,
    },
  ]);
  expect(asked[0]!.init.body).toBe(JSON.stringify({ p_ids: [uuid(1)] }));
  expect(await repository.listEventStatusNotices!([uuid(1)])).toEqual([]);
});

it.each([
  { status: 500, body: {} },
  { status: 404, body: { message: 'no such host' } },
  { body: { notices: [] } },
])('never takes %j for word that nothing became of events', async (answer) => {
  const { repository } = setUp([answer]);
  // An empty list would tell the caller that no event was cancelled, so a server error, a 404
  // without the missing-function code and a body that is no list must all reject.
  await expect(repository.listEventStatusNotices!([uuid(1)])).rejects.toThrow();
});

it('refuses without a backend, unless the built-in events may stand in', async () => {
  const refusing = createDefaultEventRepository({});
  await expect(refusing.getEvent('a')).rejects.toThrow(
    'Saltmere is not configured to reach its events.',
  );
  // The method is absent rather than refusing, so callers can tell beforehand that notices are not
  // to be had.
  expect(refusing.listEventStatusNotices).toBeUndefined();
  const events = createDefaultEventRepository({}, undefined, true);
  expect(await events.getEvent('event-harbor-lantern-brass')).toMatchObject({
    title: 'Low Tide Brass',
  });
});
