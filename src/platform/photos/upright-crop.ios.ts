import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

import { type ProfilePhotoFile } from '@/common/profile-photo';
import { type CropAspect, middleArea } from '@/platform/photos/crop-area';

const LARGEST_WIDTH = 2048;

/** An iPhone’s editor cuts only squares, which would take the sides off a wide picture. */
export const hasCropEditor = ([across, down]: CropAspect) => across === down;

/** Cuts the middle out of what the editor could not crop. A JPEG, since that may be a HEIC file. */
export async function uprightCrop(
  file: ProfilePhotoFile,
  aspect: CropAspect,
): Promise<ProfilePhotoFile> {
  if (hasCropEditor(aspect)) return file;
  const whole = await ImageManipulator.manipulate(file.uri).renderAsync();
  const area = middleArea(whole, aspect);
  const cropped = await ImageManipulator.manipulate(whole)
    .crop(area)
    .resize({ width: Math.min(area.width, LARGEST_WIDTH) })
    .renderAsync();
  const { uri } = await cropped.saveAsync({ format: SaveFormat.JPEG, compress: 0.8 });
  return { uri, mimeType: 'image/jpeg' };
}
