import { type HttpClient, renewTokensWith } from '@/data/backend/backend-request';
import { createBeaconPhotoUpload } from '@/data/beacons/beacon-photo-upload';
import { uploadBusinessPhoto } from '@/data/business/business-photos';
import { createSupabaseProfilePhotoRepository } from '@/data/members/profile-photo-repository';
import { phonePhoto } from '@test/photo-samples';

const config = { url: 'https://backend.example', anonKey: 'publishable' };
const photo = { uri: 'file:///photo.jpg', mimeType: 'image/jpeg' } as const;
const MEMBER = 'a'.repeat(32);
const oldToken = async () => 'old';
const profilePhotos = (http: HttpClient) =>
  createSupabaseProfilePhotoRepository(config, oldToken, http, () => MEMBER);

const SENDERS: Record<string, (http: HttpClient) => Promise<unknown>> = {
  'a flyer': (http) => createBeaconPhotoUpload(config, oldToken, http)('submission', photo),
  'a business photo': (http) => uploadBusinessPhoto('business', photo, 'old', config, http),
  'a profile photo': (http) => profilePhotos(http).upload(MEMBER, photo),
  'the removal of a photo': (http) => profilePhotos(http).remove(`${MEMBER}/${MEMBER}`),
};

const EXPIRED = {
  statusCode: '403',
  error: 'Unauthorized',
  message: '"exp" claim timestamp check failed',
};

describe.each([
  [401, {}, ['Bearer old', 'Bearer new']],
  [400, { statusCode: '401' }, ['Bearer old', 'Bearer new']],
  [400, EXPIRED, ['Bearer old', 'Bearer new']],
  [400, { ...EXPIRED, message: 'new row violates row-level security policy' }, ['Bearer old']],
  [400, { statusCode: '409' }, ['Bearer old']],
])('refused with %i %j', (status, body, expected) => {
  it.each(Object.entries(SENDERS))('%s is sent again only for its token', async (_, send) => {
    renewTokensWith(async () => 'new');
    const tokens: unknown[] = [];
    const sending = send(async (url, init) => {
      if (url === photo.uri) return new Response(new Uint8Array(phonePhoto()));
      tokens.push((init!.headers as Record<string, string>).Authorization);
      return tokens.length === 1 ? Response.json(body, { status }) : Response.json({});
    });
    await sending.catch(() => {});
    expect(tokens).toEqual(expected);
  });
});
