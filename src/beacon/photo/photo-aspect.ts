/**
 * Gives width over height, or 0.75 when a side is missing or not positive.
 */
export const DEFAULT_PHOTO_ASPECT = 0.75;

export function photoAspect(width?: number | null, height?: number | null): number {
  return width && height && width > 0 && height > 0 ? width / height : DEFAULT_PHOTO_ASPECT;
}
