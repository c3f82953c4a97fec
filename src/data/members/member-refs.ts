/** Members know each other by opaque refs, never by the ids of their accounts. */
export const MEMBER_REF_PATTERN = /^[0-9a-f]{32}$/;

export const BLOCK_REF_PATTERN = MEMBER_REF_PATTERN;

/** The owner’s ref, then the photo’s own name. */
const PHOTO_PATH_PATTERN = /^[0-9a-f]{32}\/[0-9a-f]{32}$/;

export function isMemberRef(value: unknown): value is string {
  return typeof value === 'string' && MEMBER_REF_PATTERN.test(value);
}

export function isPhotoPath(value: unknown): value is string {
  return typeof value === 'string' && PHOTO_PATH_PATTERN.test(value);
}
