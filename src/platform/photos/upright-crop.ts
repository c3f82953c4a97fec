import { type ProfilePhotoFile } from '@/common/profile-photo';

export type CropAspect = [across: number, down: number];

/** What comes from a phone’s crop editor is cropped and upright already. */
export async function uprightCrop(
  file: ProfilePhotoFile,
  _aspect: CropAspect,
): Promise<ProfilePhotoFile> {
  return file;
}
