/** A photo that shows an event, ready to send. */
export interface BeaconPhoto {
  /** On the phone. */
  uri: string;
  /** In lower case. */
  mimeType: string;
  captureMode: 'camera' | 'library';
  width: number;
  height: number;
  /** In bytes, where it is known. */
  fileSize?: number;
}

export const BEACON_IMAGE_TYPES: readonly string[] = [
  'image/jpeg',
  'image/png',
  'image/webp',
  'image/heic',
  'image/heif',
];

export const BEACON_MAX_BYTES = 20 * 1024 * 1024;
