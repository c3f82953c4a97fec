import { File, Paths } from 'expo-file-system';

import { newClientKey } from '@/platform/crypto/client-key';
import { type BusinessPhoto } from '@/platform/photos/business-picker';

/** A copy for a draft: the picker’s file lies in the cache, which the system may empty. */
export async function keepPhoto(photo: BusinessPhoto): Promise<BusinessPhoto> {
  try {
    const picked = new File(photo.uri);
    const kept = new File(Paths.document, `draft-${newClientKey()}${picked.extension}`);
    await picked.copy(kept);
    return { ...photo, uri: kept.uri };
  } catch {
    return photo;
  }
}

const KEPT_NAME = /draft-[\da-f-]{36}[^/]*$/;

/** An update of the app may move its folder, and a stored draft names the one of before. */
export function findKeptPhoto(photo: BusinessPhoto): BusinessPhoto {
  const [name] = KEPT_NAME.exec(photo.uri) ?? [];
  return name ? { ...photo, uri: new File(Paths.document, name).uri } : photo;
}

export function dropKeptPhoto(photo: BusinessPhoto | null): void {
  try {
    if (photo) new File(photo.uri).delete();
  } catch {
    // It is gone already.
  }
}
