/*
 * Opens the phone's camera or photo library and turns whatever happens into a PickOutcome, so
 * callers branch on its kind instead of catching errors. Both ways in pass the library's answer to
 * toPickOutcome, which settles the type and leaves the last word to checkPhoto. Only the camera
 * asks for permission first.
 */
import {
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';

import { BEACON_IMAGE_TYPES, BEACON_MAX_BYTES, type BeaconPhoto } from '@/common/beacon-photo';

export type PickOutcome =
  | { kind: 'photo'; photo: BeaconPhoto }
  | { kind: 'cancelled' }
  /** The camera may not be used; `canAskAgain` is false once only the system's settings help. */
  | { kind: 'denied'; canAskAgain: boolean }
  | { kind: 'unsupported'; reason: 'type' | 'size' }
  | { kind: 'failed' };

export interface PhotoPicker {
  takePhoto(): Promise<PickOutcome>;
  choosePhoto(): Promise<PickOutcome>;
}

export const PICKER_OPTIONS: ImagePickerOptions = {
  mediaTypes: ['images'],
  allowsEditing: false,
  allowsMultipleSelection: false,
  quality: 1,
  base64: false,
  exif: false,
};

/** The phone's own camera and photos. Never rejects. */
export const systemPicker: PhotoPicker = {
  async takePhoto() {
    try {
      // Asked before each launch, so a refusal ends here with its own outcome and the camera is
      // never opened.
      const { granted, canAskAgain } = await requestCameraPermissionsAsync();
      if (!granted) return { kind: 'denied', canAskAgain };
      // The await has to stay inside the try: a launch that rejects becomes "failed" only because
      // it is awaited here.
      return toPickOutcome(await launchCameraAsync(PICKER_OPTIONS), 'camera');
    } catch {
      return { kind: 'failed' };
    }
  },

  async choosePhoto() {
    try {
      return toPickOutcome(await launchImageLibraryAsync(PICKER_OPTIONS), 'library');
    } catch {
      return { kind: 'failed' };
    }
  },
};

interface PickerAnswer {
  canceled: boolean;
  assets:
    | readonly {
        uri: string;
        mimeType?: string;
        width: number;
        height: number;
        fileSize?: number;
      }[]
    | null;
}

export function toPickOutcome(
  { canceled, assets }: PickerAnswer,
  captureMode: BeaconPhoto['captureMode'],
): PickOutcome {
  const picked = assets?.[0];
  if (canceled || !picked) return { kind: 'cancelled' };
  const { uri, width, height, fileSize } = picked;
  // With `||` and not `??`, an empty type also falls back to the ending. A reported type wins over
  // the ending, even when it is one that gets refused.
  const mimeType = picked.mimeType?.toLowerCase() || typeByEnding(uri);
  if (!mimeType) return { kind: 'unsupported', reason: 'type' };
  return checkPhoto({ uri, mimeType, captureMode, width, height, fileSize });
}

/** Whether the backend takes a photo like this. One of unknown size is measured there. */
export function checkPhoto(photo: BeaconPhoto): PickOutcome {
  if (!BEACON_IMAGE_TYPES.includes(photo.mimeType)) return { kind: 'unsupported', reason: 'type' };
  // The limit itself is allowed. The type is checked first, so a photo with both faults is refused
  // for its type.
  if ((photo.fileSize ?? 0) > BEACON_MAX_BYTES) return { kind: 'unsupported', reason: 'size' };
  return { kind: 'photo', photo };
}

const TYPES_BY_ENDING = new Map([
  ['jpg', 'image/jpeg'],
  ['jpeg', 'image/jpeg'],
  ['png', 'image/png'],
  ['webp', 'image/webp'],
  ['heic', 'image/heic'],
  ['heif', 'image/heif'],
]);

function typeByEnding(uri: string): string | undefined {
  return TYPES_BY_ENDING.get(uri.split('?')[0]!.split('.').at(-1)!.toLowerCase());
}
