/** What `require` gives for an image file: a number on phones, its address in the browser. */
export type BundledImage = number | { uri?: string; width?: number; height?: number };

/** For images with an @3x copy, which phones pick themselves. */
export function sharpImage(image: BundledImage): BundledImage {
  return image;
}
