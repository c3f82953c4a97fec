import { stripPhotoMetadata } from '@/data/backend/photo-metadata';
import { phonePhoto } from '@test/photo-samples';

import { type Measurement } from './measure';

// Nothing after the start of the scan is read, so any bytes do for the rest.
const photo = new Uint8Array(5 * 1024 * 1024).fill(0x55);
photo.set(phonePhoto());

export const measurement: Measurement = {
  name: 'Stripping the metadata of a JPEG of 5 MB',
  run: () => stripPhotoMetadata(photo, 'image/jpeg'),
  reference: { name: 'copying its bytes', run: () => photo.slice() },
  aim: 2,
};
