import { launchImageLibraryAsync } from 'expo-image-picker';

import { type CropAspect } from '@/platform/photos/crop-area';
import { PROFILE_PICKER_OPTIONS, toProfilePick } from '@/platform/photos/profile-picker';
import { hasCropEditor, uprightCrop } from '@/platform/photos/upright-crop';

/** A logo, a cover or an event’s photo, on the phone. */
export interface BusinessPhoto {
  uri: string;
  /** In lower case. */
  mimeType: string;
}

export const LOGO_ASPECT: CropAspect = [1, 1];
export const WIDE_ASPECT: CropAspect = [16, 9];

/** Null when the member cancels or the picker fails. The file may still be no picture. */
export async function pickBusinessPhoto(aspect: CropAspect): Promise<BusinessPhoto | null> {
  try {
    const pick = toProfilePick(
      await launchImageLibraryAsync({
        ...PROFILE_PICKER_OPTIONS,
        allowsEditing: hasCropEditor(aspect),
        aspect,
      }),
    );
    if (pick.kind !== 'photo') return null;
    const { uri, mimeType = 'image/jpeg' } = await uprightCrop(pick.file, aspect).catch(
      () => pick.file,
    );
    return { uri, mimeType };
  } catch {
    return null;
  }
}
