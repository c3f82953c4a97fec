/*
 * Runs the photo repository against a fake backend, from reading a local file to the request that
 * stores it. The helper withFile serves the file itself and passes other requests on, so the list
 * asked shows only what would have reached the backend. The tests cover what is sent, what is held
 * back, how refusals are named, and how photo names are made.
 */
import { gps } from 'exifr';

import { type ProfilePhotoFile } from '@/common/profile-photo';
import { FAKE_CONFIG, type FakeAnswer, fakeBackend } from '@test/fake-backend';
import { phonePhoto } from '@test/photo-samples';

import {
  createSupabaseProfilePhotoRepository,
  fullerProviderPicture,
  newPhotoName,
} from './profile-photo-repository';

// Jest lifts this mock above the imports, so the repository gets it when it loads. Each value is
// filled with 0xc0000000, which is three quarters of 2 ** 32.
jest.mock('@/platform/crypto/secure-random', () => ({
  secureRandomValues: () => (values: Uint32Array) => values.fill(0xc0000000),
}));

const REF = 'a'.repeat(32);
const PATH = `${REF}/${'1'.repeat(32)}`;
const FILE = { uri: 'file:///photo' };
/**
 * The largest size still accepted: a file of exactly this many bytes is uploaded below, and one
 * more is too large.
 */
const LIMIT = 5 * 1024 * 1024;

function withFile(bytes: Buffer, answer?: FakeAnswer, token: string | null = 'token') {
  const { asked, http } = fakeBackend(answer);
  // Capitals, the jpg spelling and a parameter are all there on purpose: the upload must still go
  // out as image/jpeg.
  const headers = { 'content-type': 'IMAGE/JPG; q=1' };
  const photos = createSupabaseProfilePhotoRepository(
    FAKE_CONFIG,
    async () => token,
    async (url, init) =>
      url === FILE.uri ? new Response(new Uint8Array(bytes), { headers }) : http(url, init),
    () => '1'.repeat(32),
  );
  return { photos, asked };
}

test('a photo is uploaded without its position, and never over another', async () => {
  // Buffer.concat with a total length fills the rest with zeros, which makes a readable photo of
  // exactly the limit.
  const { photos, asked } = withFile(Buffer.concat([phonePhoto()], LIMIT));
  expect(await photos.upload(REF, FILE)).toEqual({ outcome: 'uploaded', path: PATH });
  const { url, init } = asked[0]!;
  expect(url).toBe(`${FAKE_CONFIG.url}/storage/v1/object/member-photos/${PATH}`);
  expect(init.headers).toMatchObject({ 'Content-Type': 'image/jpeg', 'x-upsert': 'false' });
  expect(await gps(Buffer.from(init.body as ArrayBuffer))).toBeUndefined();
});

// The HEIC row shows that the type given with the file outranks the response header, and the last
// row that a stated size is enough to refuse it.
test.each<[string, Buffer, Partial<ProfilePhotoFile>, string]>([
  ['only claims to be a JPEG', Buffer.from('no picture'), {}, 'unsupported'],
  ['is cut short in its header', phonePhoto().subarray(0, 200), {}, 'unsupported'],
  ['is of another type', phonePhoto(), { mimeType: 'image/heic' }, 'unsupported'],
  ['is one byte too large', Buffer.concat([phonePhoto()], LIMIT + 1), {}, 'too-large'],
  ['says it is too large', phonePhoto(), { fileSize: LIMIT + 1 }, 'too-large'],
])('a file that %s is not sent', async (_what, bytes, file, outcome) => {
  const { photos, asked } = withFile(bytes);
  expect(await photos.upload(REF, { ...FILE, ...file })).toEqual({ outcome });
  expect(asked).toEqual([]);
});

// Both answers with status 400 are told apart by their bodies: the policy text means refused,
// while a statusCode of 403 means that the token was not accepted.
test.each<[FakeAnswer, string]>([
  [{ status: 400, text: 'new row violates Row-Level Security policy' }, 'refused'],
  [{ status: 401, text: 'Unauthorized' }, 'needs-account'],
  [{ status: 400, body: { statusCode: '403' } }, 'needs-account'],
  [{ status: 409, text: 'The resource already exists' }, 'failed'],
  [{ lost: true }, 'failed'],
])('an upload answered %j ends in %s', async (answer, outcome) => {
  expect(await withFile(phonePhoto(), answer).photos.upload(REF, FILE)).toEqual({ outcome });
});

test('an upload for which no token can be fetched has failed, and nobody has signed out', async () => {
  const offline = () => Promise.reject(new TypeError('Failed to fetch'));
  // No HTTP client is passed, because the failing token ends the upload before any request.
  const photos = createSupabaseProfilePhotoRepository(FAKE_CONFIG, offline);
  expect(await photos.upload(REF, FILE)).toEqual({ outcome: 'failed' });
});

test('setting a photo tells the one before, and an empty answer is no success', async () => {
  const set = (answer: FakeAnswer) => withFile(phonePhoto(), answer).photos.setPhoto(null);
  expect(await set({ body: PATH })).toEqual({ outcome: 'saved', previous: PATH });
  expect(await set({ text: '' })).toEqual({ outcome: 'failed' });
});

test('the token goes only to the path of a photo', async () => {
  const { photos, asked } = withFile(phonePhoto());
  // Begins with a valid ref but does not have the shape of a photo path, so neither call may send
  // anything.
  const stray = `${REF}/../../other`;
  expect([await photos.source(stray), await photos.remove(stray), asked]).toEqual([
    null,
    false,
    [],
  ]);
  expect(await withFile(phonePhoto(), {}, null).photos.source(PATH)).toBeNull();
});

test('a name takes all sixteen digits', () => {
  // The ends of the range: 0 gives the digit 0, and 0.999 * 16 is 15.98, which is cut to 15, or f.
  expect([newPhotoName(() => 0), newPhotoName(() => 0.999)]).toEqual(
    ['0', 'f'].map((digit) => digit.repeat(32)),
  );
});

test('a name comes from the secure source', () => {
  // The mocked source gives 0.75 each time, and 0.75 * 16 is 12, or c.
  expect(newPhotoName()).toBe('c'.repeat(32));
});

test('only Google is asked for a larger picture', () => {
  const picture = (host: string, size: number) => `https://${host}/a/photo=s${size}-c`;
  // The second host merely starts like Google’s, so its address must come back unchanged.
  const [google, other] = ['lh3.googleusercontent.com', 'lh3.googleusercontent.com.example'];
  expect(fullerProviderPicture(picture(google, 96))).toBe(picture(google, 512));
  expect(fullerProviderPicture(picture(other, 96))).toBe(picture(other, 96));
});
