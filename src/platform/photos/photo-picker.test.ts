/*
 * Checks how the picker's answers become outcomes, first through toPickOutcome and checkPhoto with
 * plain objects, then through systemPicker with the launch and permission calls mocked. The mocked
 * calls start without answers, so the last test sets them in the order in which takePhoto and
 * choosePhoto use them.
 */
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  PermissionStatus,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';

import { BEACON_MAX_BYTES } from '@/common/beacon-photo';
import { checkPhoto, systemPicker, toPickOutcome } from '@/platform/photos/photo-picker';

// The rest of the library stays real, as PermissionStatus is needed for its values.
jest.mock('expo-image-picker', () => ({
  ...jest.requireActual('expo-image-picker'),
  launchCameraAsync: jest.fn(),
  launchImageLibraryAsync: jest.fn(),
  requestCameraPermissionsAsync: jest.fn(),
}));

const size = { width: 30, height: 40 };
const pick = (...assets: { uri?: string; mimeType?: string; fileSize?: number }[]) =>
  toPickOutcome(
    { canceled: false, assets: assets.map((asset) => ({ uri: 'file:///a', ...size, ...asset })) },
    'library',
  );
const notTaken = (reason: string) => ({ kind: 'unsupported', reason });

// In the second row the query goes first, or its "gif" would be taken for the ending; then "JPG"
// is put in lower case. In the third, an empty type counts as none.
it.each([
  ['reported', { mimeType: 'IMAGE/PNG' }, 'image/png'],
  ['the file’s ending', { uri: 'file:///a.b/Flyer.JPG?x=1.gif' }, 'image/jpeg'],
  ['the ending when none is reported', { uri: 'file:///a.heic', mimeType: '' }, 'image/heic'],
])('takes a photo by its type: %s', (_, asset, mimeType) => {
  // The second asset is there to be ignored: only the first is read.
  expect(pick(asset, { mimeType: 'image/gif' })).toEqual({
    kind: 'photo',
    photo: { uri: 'file:///a', ...size, ...asset, mimeType, captureMode: 'library' },
  });
});

// The address without a dot yields no ending at all. With both faults the type is named, because
// it is checked before the size.
it.each([
  ['a type that is not taken', { uri: 'file:///a.jpg', mimeType: 'image/gif' }, 'type'],
  ['an unknown ending', { uri: 'content://media/images/42' }, 'type'],
  ['too many bytes', { mimeType: 'image/png', fileSize: BEACON_MAX_BYTES + 1 }, 'size'],
  ['both', { mimeType: 'image/tiff', fileSize: BEACON_MAX_BYTES + 1 }, 'type'],
])('refuses %s', (_, asset, reason) => {
  expect(pick(asset)).toEqual(notTaken(reason));
});

it('takes the largest photo, and none where none was chosen', () => {
  const photo = {
    uri: 'file:///a',
    mimeType: 'image/png',
    captureMode: 'camera',
    ...size,
  } as const;
  // Exactly the limit still passes; one byte more, as above, does not.
  expect(checkPhoto({ ...photo, fileSize: BEACON_MAX_BYTES }).kind).toBe('photo');
  expect(pick()).toEqual({ kind: 'cancelled' });
  expect(toPickOutcome({ canceled: true, assets: null }, 'camera')).toEqual({ kind: 'cancelled' });
});

it('opens the camera only where it may, and never rejects', async () => {
  const permission = { granted: false, canAskAgain: false, expires: 'never' } as const;
  // The first takePhoto uses up the refusal, and the second gets the grant and so reaches the
  // camera that fails.
  jest
    .mocked(requestCameraPermissionsAsync)
    .mockResolvedValueOnce({ ...permission, status: PermissionStatus.DENIED })
    .mockResolvedValueOnce({ ...permission, granted: true, status: PermissionStatus.GRANTED });
  expect(await systemPicker.takePhoto()).toEqual({ kind: 'denied', canAskAgain: false });
  expect(launchCameraAsync).not.toHaveBeenCalled();

  jest.mocked(launchCameraAsync).mockRejectedValue(new Error('no camera'));
  jest.mocked(launchImageLibraryAsync).mockRejectedValue(new Error('no photos'));
  expect(await systemPicker.takePhoto()).toEqual({ kind: 'failed' });
  expect(await systemPicker.choosePhoto()).toEqual({ kind: 'failed' });
});
