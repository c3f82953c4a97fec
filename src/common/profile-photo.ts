/** A picture that is to become a member’s photo: on the phone, or at their sign-in provider. */
export interface ProfilePhotoFile {
  uri: string;
  mimeType?: string;
  /** In bytes. */
  fileSize?: number;
}

export const PROFILE_PHOTO_TYPES: readonly string[] = ['image/jpeg', 'image/png'];

export const PROFILE_PHOTO_MAX_BYTES = 5 * 1024 * 1024;
