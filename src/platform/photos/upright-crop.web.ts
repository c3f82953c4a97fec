import {
  PROFILE_PHOTO_MAX_BYTES,
  PROFILE_PHOTO_TYPES,
  type ProfilePhotoFile,
} from '@/common/profile-photo';
import { type CropAspect, middleArea } from '@/platform/photos/crop-area';

/** Even a PNG of this size stays below the limit in bytes. */
const LARGEST_SIDE = 1024;

export const hasCropEditor = (_aspect: CropAspect) => false;

/**
 * The browser has no crop editor, and hands on the file as the camera wrote it. Its orientation
 * would go with the Exif data, so the picture is drawn anew. Rejects when it can't be decoded.
 */
export async function uprightCrop(
  file: ProfilePhotoFile,
  aspect: CropAspect,
): Promise<ProfilePhotoFile> {
  const { uri, mimeType = '', fileSize = 0 } = file;
  // The upload refuses these, and says why.
  if (!PROFILE_PHOTO_TYPES.includes(mimeType) || fileSize > PROFILE_PHOTO_MAX_BYTES) return file;

  const picked = await (await fetch(uri)).blob();
  URL.revokeObjectURL(uri);
  const picture = await createImageBitmap(picked, { imageOrientation: 'from-image' });
  const { originX, originY, width, height } = middleArea(picture, aspect);
  const scale = Math.min(1, LARGEST_SIDE / Math.max(width, height));
  const canvas = new OffscreenCanvas(Math.round(width * scale), Math.round(height * scale));
  const context = canvas.getContext('2d')!;
  context.imageSmoothingQuality = 'high';
  context.drawImage(picture, originX, originY, width, height, 0, 0, canvas.width, canvas.height);
  picture.close();

  const cropped = await canvas.convertToBlob({ type: mimeType, quality: 0.8 });
  return { uri: URL.createObjectURL(cropped), mimeType: cropped.type, fileSize: cropped.size };
}
