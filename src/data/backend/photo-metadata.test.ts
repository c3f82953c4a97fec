import { gps } from 'exifr';
import { decode } from 'jpeg-js';

import { jpegSegment, phonePhoto } from '@test/photo-samples';

import { stripPhotoMetadata } from './photo-metadata';

function strip(bytes: number[], type: string) {
  const stripped = stripPhotoMetadata(Uint8Array.from(bytes), type);
  return stripped && [...stripped];
}

describe('a JPEG', () => {
  const START = [0xff, 0xd8];
  const END = [0xff, 0xd9];
  const EXIF = jpegSegment(0xe1, [1, 2]);

  test('loses its position and keeps its picture', async () => {
    const photo = phonePhoto();
    const stripped = Buffer.from(stripPhotoMetadata(photo, 'image/jpeg')!);
    expect((await gps(photo)).latitude).toBeCloseTo(30.367);
    expect(await gps(stripped)).toBeUndefined();
    expect(decode(stripped).data.equals(decode(photo).data)).toBe(true);
  });

  test('keeps all but metadata, and everything from the first scan on', () => {
    const jfif = [0xff, 0xff, ...jpegSegment(0xe0, [7])];
    const others = [...jpegSegment(0xee, [8]), 0xff, 0xd3, ...jpegSegment(0xdb, [9])];
    const metadata = [0xff, ...EXIF, ...[0xed, 0xef, 0xfe].flatMap((m) => jpegSegment(m, [3]))];
    const scan = [...jpegSegment(0xda, [1]), 4, 5, ...EXIF, ...END, 6];
    const file = [...START, ...jfif, ...metadata, ...others, ...scan];
    expect(strip(file, 'image/jpeg')).toEqual([...START, ...jfif, ...others, ...scan]);
  });

  test('may end without a scan', () => {
    expect(strip([...START, ...END, 1], 'image/jpeg')).toEqual([...START, ...END]);
    expect(strip([...START, ...EXIF], 'image/jpeg')).toEqual(START);
  });

  test.each([
    ['three bytes', [0xff]],
    ['no marker', [1, 2]],
    ['an end among fill bytes', [0xff, 0xff]],
    ['half a length', [0xff, 0xe0, 0]],
    ['a length of 1', [0xff, 0xe0, 0, 1, ...END]],
    ['a scan header cut short', [0xff, 0xda, 0, 9, 1]],
  ])('is refused with %s', (_what, rest) => {
    expect(strip([...START, ...rest], 'image/jpeg')).toBeNull();
  });

  test('is refused under another type', () => {
    for (const type of ['image/jpg', 'image/png', 'image/heic']) {
      expect(strip([...START, ...END], type)).toBeNull();
    }
  });
});

describe('a PNG', () => {
  const SIGNATURE = [137, 80, 78, 71, 13, 10, 26, 10];
  const chunks = (...types: string[]) =>
    types.flatMap((type) => [0, 0, 0, 1, ...Buffer.from(type), 5, 1, 2, 3, 4]);

  test('loses its texts, time and Exif, and what follows its end', () => {
    const all = chunks('IHDR', 'tEXt', 'iCCP', 'eXIf', 'zTXt', 'text', 'iTXt', 'tIME', 'IEND');
    expect(strip([...SIGNATURE, ...all, 9], 'image/png')).toEqual([
      ...SIGNATURE,
      ...chunks('IHDR', 'iCCP', 'text', 'IEND'),
    ]);
  });

  test.each([
    ['no chunks', []],
    ['no end', chunks('IHDR', 'IDAT')],
    ['a length past its end', [255, 255, 255, 255, ...chunks('IEND').slice(4)]],
  ])('is refused with %s', (_what, rest) => {
    expect(strip([...SIGNATURE, ...rest], 'image/png')).toBeNull();
  });
});
