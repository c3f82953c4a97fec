import { encode } from 'jpeg-js';

/** A JPEG segment: its marker, its length, its data. */
export function jpegSegment(marker: number, data: ArrayLike<number>): number[] {
  const length = data.length + 2;
  return [0xff, marker, length >> 8, length & 0xff, ...Array.from(data)];
}

const short = (value: number) => [value >> 8, value & 0xff];
const long = (value: number) => [...short(value >>> 16), ...short(value & 0xffff)];
const entry = (tag: number, type: number, count: number, value: number[]) => [
  ...short(tag),
  ...short(type),
  ...long(count),
  ...value,
];
const rationals = (...values: number[]) => values.flatMap((value) => [...long(value), ...long(1)]);

/** Big-endian Exif: the orientation, and a position of 30° 22′ north, 89° 5′ west. */
function exif(orientation: number): number[] {
  const [gpsAt, numbersAt] = [38, 92];
  return [
    ...Buffer.from('Exif\0\0MM\0*'),
    ...long(8),
    ...short(2),
    ...entry(0x0112, 3, 1, [...short(orientation), 0, 0]),
    ...entry(0x8825, 4, 1, long(gpsAt)),
    ...long(0),
    ...short(4),
    ...entry(1, 2, 2, [...Buffer.from('N\0\0\0')]),
    ...entry(2, 5, 3, long(numbersAt)),
    ...entry(3, 2, 2, [...Buffer.from('W\0\0\0')]),
    ...entry(4, 5, 3, long(numbersAt + 24)),
    ...long(0),
    ...rationals(30, 22, 0, 89, 5, 0),
  ];
}

/**
 * A photo as a phone writes it, position and all. As stored, its left half is red and its right
 * half blue; orientation 6 turns the red to the top.
 */
export function phonePhoto({ orientation = 1 } = {}): Buffer {
  const [width, height] = [96, 64];
  const data = Buffer.alloc(width * height * 4);
  for (let pixel = 0; pixel < width * height; pixel += 1) {
    data.set(pixel % width < width / 2 ? [220, 30, 30, 255] : [30, 30, 220, 255], pixel * 4);
  }
  const plain = encode({ width, height, data }, 90).data;
  const segment = Buffer.from(jpegSegment(0xe1, exif(orientation)));
  return Buffer.concat([plain.subarray(0, 2), segment, plain.subarray(2)]);
}
