/*
 * Uploads sample files through a fake HTTP function that serves both the local file and the
 * storage, then checks the address, the bytes sent and the number of uploads.
 */
import { uploadBusinessPhoto } from '@/data/business/business-photos';
import { FAKE_CONFIG } from '@test/fake-backend';
import { phonePhoto } from '@test/photo-samples';

function upload({
  file = phonePhoto(),
  mimeType = 'image/jpeg',
  token = 'ann',
  status = 200,
} = {}) {
  const sent: { url: string; bytes: Buffer }[] = [];
  const http = async (url: string, init?: RequestInit) => {
    // The photo's file is read without an init, so its absence tells that read from an upload.
    if (!init) return new Response(new Uint8Array(file));
    sent.push({ url, bytes: Buffer.from(init.body as ArrayBuffer) });
    return new Response('{}', { status });
  };
  const photo = { uri: 'file:///logo', mimeType };
  return { sent, url: uploadBusinessPhoto('../shop', photo, token, FAKE_CONFIG, http) };
}

test('a photo goes into its business’s folder without its metadata, under a new name', async () => {
  const { sent, url } = upload();
  expect(await url).toMatch(/\/object\/public\/business-media\/\.\.%2Fshop\/[\da-f-]{36}\.jpg$/);
  // The upload address is the public one without its '/public' part.
  expect(sent[0]!.url).toBe((await url)!.replace('/public', ''));
  expect([phonePhoto(), sent[0]!.bytes].map((bytes) => bytes.includes('Exif'))).toEqual([
    true,
    false,
  ]);
  // The same photo uploaded again must get another name.
  expect(await upload().url).not.toBe(await url);
});

// The number counts uploads: the first three stop before the storage is asked, the last is refused
// by it.
test.each([
  ['of another type', { mimeType: 'image/heic' }, 0],
  ['that is no picture', { file: Buffer.from('hello') }, 0],
  ['of a visitor', { token: '' }, 0],
  ['that the storage refuses', { status: 413 }, 1],
])('a file %s has no address', async (_name, given, requests) => {
  const { sent, url } = upload(given);
  expect(await url).toBeNull();
  expect(sent).toHaveLength(requests);
});
