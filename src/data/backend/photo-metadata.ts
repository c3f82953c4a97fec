/** From its first byte to the one after its last. */
type Piece = readonly [start: number, end: number];

/**
 * A photo without what cameras and editors write into it: position, time, comments. The picture
 * itself is not decoded. Null when the bytes contradict `mimeType`.
 */
export function stripPhotoMetadata(
  bytes: Uint8Array,
  mimeType: string,
): Uint8Array<ArrayBuffer> | null {
  const pieces =
    mimeType === 'image/jpeg'
      ? keptOfJpeg(bytes)
      : mimeType === 'image/png'
        ? keptOfPng(bytes)
        : null;
  if (!pieces) return null;

  const stripped = new Uint8Array(pieces.reduce((sum, [start, end]) => sum + end - start, 0));
  let length = 0;
  for (const [start, end] of pieces) {
    stripped.set(bytes.subarray(start, end), length);
    length += end - start;
  }
  return stripped;
}

const MARKER_PREFIX = 0xff;
const START_OF_IMAGE = 0xd8;
const END_OF_IMAGE = 0xd9;
const START_OF_SCAN = 0xda;

/** RST0 to RST7, and TEM. */
const hasNoLength = (marker: number) => (marker >= 0xd0 && marker <= 0xd7) || marker === 0x01;

/** Comments and application segments, but for APP0 and APP14, which tell how to read the colours. */
const isMetadata = (marker: number) =>
  marker === 0xfe || marker === 0xef || (marker >= 0xe1 && marker <= 0xed);

function keptOfJpeg(bytes: Uint8Array): Piece[] | null {
  if (bytes.length < 4 || bytes[0] !== MARKER_PREFIX || bytes[1] !== START_OF_IMAGE) return null;
  const kept: Piece[] = [[0, 2]];
  for (let start = 2, end; start < bytes.length; start = end) {
    if (bytes[start] !== MARKER_PREFIX) return null;
    let at = start;
    while (bytes[at] === MARKER_PREFIX) at += 1;
    const marker = bytes[at];
    if (marker === undefined) return null;

    end = at + 1;
    if (marker === END_OF_IMAGE) return [...kept, [start, end]];
    if (!hasNoLength(marker)) {
      if (end + 2 > bytes.length) return null;
      const length = bytes[end]! * 256 + bytes[end + 1]!;
      end += length;
      if (length < 2 || end > bytes.length) return null;
    }
    if (marker === START_OF_SCAN) return [...kept, [start, bytes.length]];
    if (!isMetadata(marker)) kept.push([start, end]);
  }
  return kept;
}

const PNG_SIGNATURE = [137, 80, 78, 71, 13, 10, 26, 10];
const METADATA_CHUNKS = ['eXIf', 'tEXt', 'zTXt', 'iTXt', 'tIME'];

/** Length, type and CRC. */
const CHUNK_FRAME = 12;

function keptOfPng(bytes: Uint8Array): Piece[] | null {
  if (!PNG_SIGNATURE.every((byte, at) => bytes[at] === byte)) return null;
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const kept: Piece[] = [[0, PNG_SIGNATURE.length]];
  for (let start = PNG_SIGNATURE.length, end; start + CHUNK_FRAME <= bytes.length; start = end) {
    end = start + CHUNK_FRAME + view.getUint32(start);
    if (end > bytes.length) return null;
    const type = String.fromCharCode(...bytes.subarray(start + 4, start + 8));
    if (!METADATA_CHUNKS.includes(type)) kept.push([start, end]);
    if (type === 'IEND') return kept;
  }
  return null;
}
