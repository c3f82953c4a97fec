/*
 * Turns a camera picture into a PickOutcome: the file is loaded to learn its size in bytes, and
 * checkPhoto then judges it with the rest.
 */
import { platformHttp } from '@/data/backend/backend-request';
import { type CameraPicture } from '@/platform/camera/camera-service';
import { checkPhoto, type PickOutcome } from '@/platform/photos/photo-picker';

export type MeasurePhoto = (uri: string) => Promise<number>;

export const measurePhotoBytes: MeasurePhoto = async (uri) => {
  const file = await platformHttp(uri);
  // An error status does not reject by itself, so without this the body of the error answer would
  // be measured as the photo.
  if (!file.ok) throw new Error(`photo unreadable: ${file.status}`);
  return (await file.arrayBuffer()).byteLength;
};

export async function toCameraOutcome(
  picture: CameraPicture,
  measure = measurePhotoBytes,
): Promise<PickOutcome> {
  // The measuring is awaited inside the try, so an unreadable file ends as 'failed' and not as a
  // rejected promise.
  try {
    const { uri, width, height, format } = picture;
    const mimeType = format === 'png' ? 'image/png' : 'image/jpeg';
    return checkPhoto({
      uri,
      mimeType,
      captureMode: 'camera',
      width,
      height,
      fileSize: await measure(uri),
    });
  } catch {
    return { kind: 'failed' };
  }
}
