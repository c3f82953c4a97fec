import { type ProfilePhotoFile } from '@/common/profile-photo';
import { type CropAspect } from '@/platform/photos/crop-area';

export const hasCropEditor = (_aspect: CropAspect) => true;

/** What comes from Android’s crop editor is cropped and upright already. */
export async function uprightCrop(
  file: ProfilePhotoFile,
  _aspect: CropAspect,
): Promise<ProfilePhotoFile> {
  return file;
}
