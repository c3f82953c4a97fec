/*
 * Tests the community repository against a fake client that records each request and picks its
 * answer by the end of the address. `someone` builds the repository and its photo upload on that
 * same client, so `asked` shows the requests of both in order. The cases cover signals, the
 * sending of a sighting with its photo, the naming of failures, and the member's credit.
 */
import { type BeaconPhoto } from '@/common/beacon-photo';
import { createBeaconPhotoUpload } from '@/data/beacons/beacon-photo-upload';
import { createSupabaseCommunityRepository } from '@/data/community/community-repository';

const config = { url: 'https://backend.example', anonKey: 'publishable' };
const RPC = `${config.url}/rest/v1/rpc`;
const PHOTO: BeaconPhoto = {
  uri: 'file:///photo.jpg',
  mimeType: 'image/jpeg',
  captureMode: 'camera',
  width: 3,
  height: 4,
};

/**
 * Left empty, it stands for a status of 200 with the body null. `lost` makes the request reject
 * and so never reach a status.
 */
type Answer = { status?: number; body?: unknown; lost?: true };

/** Answers by the end of the address; the photo on the phone can always be read. */
function someone(answers: Record<string, Answer> = {}, token: string | null = 'a.token') {
  const asked: { url: string; init?: RequestInit }[] = [];
  const http = async (url: string, init?: RequestInit) => {
    asked.push({ url, init });
    // Any `photo` key, even with an empty answer, switches this default off. The file is then
    // answered by the key 'photo.jpg', which is how the cases below make it unreadable.
    if (url === PHOTO.uri && !answers.photo) return new Response('the photo');
    // The first matching key wins. Without a match the name is empty, and the request gets the
    // default answer.
    const name = Object.keys(answers).find((end) => url.endsWith(end)) ?? '';
    const { status = 200, body = null, lost } = answers[name] ?? {};
    // `fetch` rejects with a TypeError when the network fails, so the fake does the same.
    if (lost) throw new TypeError('Failed to fetch');
    return new Response(JSON.stringify(body), { status });
  };
  const getAccessToken = token === null ? undefined : async () => token;
  // A visitor has no token getter and so gets no upload either.
  const upload = getAccessToken && createBeaconPhotoUpload(config, getAccessToken, http);
  return { asked, ...createSupabaseCommunityRepository(config, getAccessToken, upload, http) };
}

const SIGHTING = { create_beacon_sighting: { body: 's1' } };
/**
 * The case's answers come last, so they can replace the good sighting. The key 'original' matches
 * the address that the photo is stored at.
 */
const spotWith = (answers: Record<string, Answer>) =>
  someone({ ...SIGHTING, ...answers }).spot('e1', PHOTO);

it('reads signals for visitors too, and only what is sound of them', async () => {
  const row = {
    event_id: 'e1',
    posted_by: ' Ana ',
    spotted: 3,
    not_happening: 1,
    i_posted: true,
    my_sighting: 'pending',
    i_reported_not_happening: true,
  };
  // Everything but the id is unsound: the blank name is expected as null, 2.5 and the text '3' as
  // 0, the unknown state as 'none', and the missing flags as false. The row itself is kept.
  const odd = {
    event_id: 'e2',
    posted_by: ' ',
    spotted: 2.5,
    not_happening: '3',
    my_sighting: '?',
  };
  const visitor = someone({ community_beacon_signals: { body: [row, odd] } }, null);
  // With no events to ask about, the answer is empty and no request is made, as the next line
  // checks.
  expect(await visitor.readSignals([])).toEqual([]);
  expect(visitor.asked).toEqual([]);
  expect(await visitor.readSignals(['e1', 'e2'])).toEqual([
    {
      eventId: 'e1',
      postedBy: ' Ana ',
      spotted: 3,
      notHappening: 1,
      iPosted: true,
      mySighting: 'pending',
      iReportedNotHappening: true,
    },
    {
      eventId: 'e2',
      postedBy: null,
      spotted: 0,
      notHappening: 0,
      iPosted: false,
      mySighting: 'none',
      iReportedNotHappening: false,
    },
  ]);
  // Visitors still read signals, but their request must carry no Authorization header at all.
  expect(visitor.asked[0]!.init!.headers).not.toHaveProperty('Authorization');
});

it('asks nothing for visitors who would change something', async () => {
  const visitor = someone({}, null);
  for (const refused of [
    visitor.setNotHappening('e1', true),
    visitor.spot('e1', PHOTO),
    visitor.readMyCredit(),
    visitor.setMyCredit({ showName: false, displayName: null }),
  ]) {
    // The repository has to refuse these by itself, since the fake would have answered each with a
    // 200.
    await expect(refused).rejects.toMatchObject({ failure: 'needs-account' });
  }
  expect(visitor.asked).toEqual([]);
});

it('records a sighting, then sends its photo as it is', async () => {
  const ana = someone(SIGHTING);
  await ana.spot('e1', PHOTO);
  // The order matters: the backend's answer 's1' becomes part of the address that the photo is
  // stored at, so the sighting has to come first.
  expect(ana.asked.map(({ url }) => url)).toEqual([
    `${RPC}/create_beacon_sighting`,
    PHOTO.uri,
    `${config.url}/storage/v1/object/beacon-inbox/s1/original`,
  ]);
  // The whole body is compared, so the photo's width and height must not be sent along.
  expect(ana.asked[0]!.init!.body).toBe('{"event":"e1","capture_mode":"camera"}');
  const { headers, body } = ana.asked[2]!.init!;
  // With 'x-upsert' false, storage refuses to replace a photo that is there already. Sending it
  // again then gives the refusals in the next test.
  expect(headers).toEqual({
    apikey: 'publishable',
    Authorization: 'Bearer a.token',
    'Content-Type': 'image/jpeg',
    'x-upsert': 'false',
  });
  expect(new TextDecoder().decode(body as ArrayBuffer)).toBe('the photo');
});

// The same refusal can come as a status, as a `statusCode` inside a 400, or only as words in the
// message, whatever their capitals. Each counts as success because the photo has arrived.
it.each<Answer>([
  { status: 409 },
  { status: 400, body: { statusCode: '409' } },
  { status: 400, body: { message: 'The resource Already Exists' } },
])('takes a photo that is there already for sent: %j', async (original) => {
  await expect(spotWith({ original })).resolves.toBeUndefined();
});

// Each row holds the answers, the expected failure and the error's message. `statusCode` has to be
// understood both as the number 413 and as the text '403', and it goes before the outer 400.
it.each<[Record<string, Answer>, string, string?]>([
  [{ original: { status: 400, body: { statusCode: 413 } } }, 'too-large', 'upload 400'],
  [{ original: { status: 400, body: { error: 'mime type x' } } }, 'unsupported-type', 'upload 400'],
  [{ original: { status: 401 } }, 'needs-account', 'upload 401'],
  [{ original: { status: 400, body: { statusCode: '403' } } }, 'needs-account', 'upload 400'],
  [{ original: { status: 500 } }, 'unavailable', 'upload 500'],
  [{ original: { lost: true } }, 'unavailable', 'network'],
  [{ photo: {}, 'photo.jpg': { status: 404 } }, 'unavailable', 'photo unreadable'],
  [{ photo: {}, 'photo.jpg': { lost: true } }, 'unavailable', 'photo unreadable'],
  [
    { create_beacon_sighting: { body: '' } },
    'unavailable',
    'create_beacon_sighting returned no id',
  ],
  [{ create_beacon_sighting: { status: 401 } }, 'needs-account'],
  [{ create_beacon_sighting: { status: 429 } }, 'daily-limit'],
  [{ create_beacon_sighting: { status: 400 } }, 'incomplete', 'create_beacon_sighting 400'],
  [
    { create_beacon_sighting: { status: 403, body: { message: 'terms-required' } } },
    'terms-required',
  ],
  [{ create_beacon_sighting: { status: 403 } }, 'unavailable', 'create_beacon_sighting 403'],
])('names why a sighting failed: %j', async (answers, failure, message = failure) => {
  // A row without a message expects the failure's own name as the message, as with 'daily-limit'.
  await expect(spotWith(answers)).rejects.toMatchObject({ failure, message });
});

it('reads and saves the member’s credit', async () => {
  const ana = someone({
    my_beacon_credit: { body: [] },
    set_beacon_credit: { body: [{ show_name: true, display_name: 'Ana' }] },
  });
  // No row means that the member has saved no credit yet, which reads as a hidden name.
  expect(await ana.readMyCredit()).toEqual({ showName: false, displayName: null });
  const saved = await ana.setMyCredit({ showName: true, displayName: null });
  // The result is what the backend answered and not what was passed in: the name was null, and
  // 'Ana' comes back.
  expect(saved).toEqual({ showName: true, displayName: 'Ana' });
  // This is the second request, after the reading above. A null name is sent as an empty string.
  expect(ana.asked[1]!.init!.body).toBe('{"show":true,"name":""}');
});
