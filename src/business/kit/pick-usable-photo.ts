import { readBusinessPhoto } from '@/data/business/business-photos';
import { reasonText } from '@/data/business/reason-words';
import { type BusinessPhoto, pickBusinessPhoto } from '@/platform/photos/business-picker';
import { type CropAspect } from '@/platform/photos/crop-area';

/** For a photo that is uploaded later: by then, it would be too late to choose another. */
export async function pickUsablePhoto(
  aspect: CropAspect,
  onUnusable: (problem: string) => void,
): Promise<BusinessPhoto | null> {
  const photo = await pickBusinessPhoto(aspect);
  if (!photo || (await readBusinessPhoto(photo))) return photo;
  onUnusable(reasonText('image-invalid'));
  return null;
}
