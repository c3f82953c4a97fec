/*
 * Runs pickBusinessPhoto against a fake photo library and a fake image manipulator, and checks
 * both ways a picture can go: cut by code for a wide shape, or handed on as picked for a square
 * one. libraryHolds fills both fakes, so each test calls it before it picks.
 */
import { ImageManipulator } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';

import { LOGO_ASPECT, pickBusinessPhoto, WIDE_ASPECT } from '@/platform/photos/business-picker';

jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));
jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: jest.fn() },
  SaveFormat: { JPEG: 'jpeg' },
}));

function libraryHolds(mimeType: string, size: { width: number; height: number }) {
  const assets = [{ uri: 'file:///picked', mimeType, ...size }];
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets });
  // The same context answers both calls of manipulate, the one that renders the whole picture and
  // the one that cuts it. Its rendered size matters, since the cut is measured from that and not
  // from the picked asset.
  const context = {
    crop: jest.fn().mockReturnThis(),
    resize: jest.fn().mockReturnThis(),
    renderAsync: async () => ({ ...size, saveAsync: async () => ({ uri: 'file:///cut' }) }),
  };
  jest.mocked(ImageManipulator.manipulate).mockReturnValue(context as never);
  return context;
}

describe('on an iPhone', () => {
  // The second row shows the rounding: 1001 / 16 = 62.5625 a unit, times 9 is 563.06, so 563 high,
  // starting at (1333 − 563) / 2 = 385. The first is scaled down to 2048; the others are narrower
  // and keep their width.
  it.each([
    [4032, 3024, { originX: 0, originY: 378, width: 4032, height: 2268 }, 2048],
    [1001, 1333, { originX: 0, originY: 385, width: 1001, height: 563 }, 1001],
    [3000, 900, { originX: 700, originY: 0, width: 1600, height: 900 }, 1600],
  ])('a cover is the middle of a whole %i × %i picture', async (width, height, area, kept) => {
    const { crop, resize } = libraryHolds('image/heic', { width, height });

    expect(await pickBusinessPhoto(WIDE_ASPECT)).toEqual({
      uri: 'file:///cut',
      mimeType: 'image/jpeg',
    });
    expect(launchImageLibraryAsync).toHaveBeenLastCalledWith(
      expect.objectContaining({ allowsEditing: false }),
    );
    expect(crop).toHaveBeenCalledWith(area);
    expect(resize).toHaveBeenCalledWith({ width: kept });
  });

  it('a logo is what the owner cut in the editor', async () => {
    libraryHolds('image/png', { width: 800, height: 800 });

    expect(await pickBusinessPhoto(LOGO_ASPECT)).toEqual({
      uri: 'file:///picked',
      mimeType: 'image/png',
    });
    expect(launchImageLibraryAsync).toHaveBeenLastCalledWith(
      expect.objectContaining({ allowsEditing: true }),
    );
  });
});
