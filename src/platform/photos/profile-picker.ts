/*
 * Lets the member choose one photo from the library and hands it on through uprightCrop as a
 * square. toProfilePick reduces the library's answer to one file or a cancellation.
 */
import { type ImagePickerOptions, launchImageLibraryAsync } from 'expo-image-picker';

import { type ProfilePhotoFile } from '@/common/profile-photo';
import { uprightCrop } from '@/platform/photos/upright-crop';

export type ProfilePick =
  { kind: 'photo'; file: ProfilePhotoFile } | { kind: 'cancelled' } | { kind: 'failed' };

export interface ProfilePicker {
  choose(): Promise<ProfilePick>;
}

/**
 * pickBusinessPhoto spreads these too and replaces only `allowsEditing` and `aspect`, so a change
 * to the others reaches business photos as well.
 */
export const PROFILE_PICKER_OPTIONS: ImagePickerOptions = {
  mediaTypes: ['images'],
  allowsEditing: true,
  aspect: [1, 1],
  allowsMultipleSelection: false,
  quality: 0.8,
  base64: false,
  exif: false,
};

interface LibraryAnswer {
  canceled: boolean;
  assets: readonly ProfilePhotoFile[] | null;
}

export function toProfilePick({ canceled, assets }: LibraryAnswer): ProfilePick {
  const picked = assets?.[0];
  if (canceled || !picked) return { kind: 'cancelled' };
  // A missing or empty type is taken for JPEG, not refused.
  const mimeType = picked.mimeType?.toLowerCase() || 'image/jpeg';
  return {
    kind: 'photo',
    file: { uri: picked.uri, mimeType, fileSize: picked.fileSize ?? undefined },
  };
}

/** One square photo from the phone’s library. Never rejects. */
export const systemProfilePicker: ProfilePicker = {
  async choose() {
    try {
      const pick = toProfilePick(await launchImageLibraryAsync(PROFILE_PICKER_OPTIONS));
      // A crop that rejects ends as "failed" here, while pickBusinessPhoto goes on with the
      // uncropped file.
      return pick.kind === 'photo' ? { ...pick, file: await uprightCrop(pick.file, [1, 1]) } : pick;
    } catch {
      return { kind: 'failed' };
    }
  },
};
