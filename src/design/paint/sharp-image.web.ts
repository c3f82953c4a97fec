import { type BundledImage } from '@/design/paint/sharp-image';

/** The browser is given the address of the smallest copy. The sharpest lies beside it. */
export function sharpImage(image: BundledImage): BundledImage {
  if (typeof image === 'number') return image;
  return { ...image, uri: image.uri?.replace(/(\.\w+)$/, '@3x$1') };
}
