/*
 * Makes the token getter reject as a lost connection does and expects each repository to turn that
 * into its own named error. The four share one failure shape, `unavailable` with the message
 * `network`, so only the name differs by row.
 */
import { createBeaconPhotoUpload } from '@/data/beacons/beacon-photo-upload';
import { createSupabaseEventConfirmationRepository } from '@/data/community/confirmation-repository';
import { createSupabaseBeaconHidingRepository } from '@/data/community/hiding-repository';
import { createSupabaseReportRepository } from '@/data/community/report-repository';
import { FAKE_CONFIG, fakeBackend } from '@test/fake-backend';

const ID = '00000000-0000-4000-8000-000000000001';
const { asked, http } = fakeBackend();
const offline = [
  FAKE_CONFIG,
  () => Promise.reject(new TypeError('Failed to fetch')),
  http,
] as const;

it.each<[string, () => Promise<unknown>]>([
  ['ReportError', () => createSupabaseReportRepository(...offline).report(ID, 'content', 'other')],
  ['HideError', () => createSupabaseBeaconHidingRepository(...offline).listHidden()],
  [
    'EventConfirmationError',
    () => createSupabaseEventConfirmationRepository(...offline).myAnswer(ID),
  ],
  [
    'BeaconError',
    () => createBeaconPhotoUpload(...offline)(ID, { uri: 'file:///a', mimeType: 'image/png' }),
  ],
])('a connection lost while the token is fetched is a %s', async (name, request) => {
  await expect(request()).rejects.toMatchObject({
    name,
    failure: 'unavailable',
    message: 'network',
  });
  // The recorder is shared by all rows, so a request sent in any earlier row would show here too.
  expect(asked).toEqual([]);
});
