import { type BusinessPhoto } from '@/platform/photos/business-picker';

/** Drafts share some five megabytes of storage, and are written at every letter. */
const MOST_BYTES = 400_000;

async function asJpeg(file: Blob): Promise<Blob> {
  const picture = await createImageBitmap(file);
  const canvas = new OffscreenCanvas(picture.width, picture.height);
  const context = canvas.getContext('2d')!;
  context.fillStyle = 'white';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(picture, 0, 0);
  picture.close();
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.8 });
}

function toDataUrl(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}

/** The picker’s blob address dies with the page, so the draft holds the picture itself. */
export async function keepPhoto(photo: BusinessPhoto): Promise<BusinessPhoto> {
  try {
    const picked = await (await fetch(photo.uri)).blob();
    const file = picked.size > MOST_BYTES ? await asJpeg(picked) : picked;
    return { uri: await toDataUrl(file), mimeType: file.type };
  } catch {
    return photo;
  }
}

export const findKeptPhoto = (photo: BusinessPhoto) => photo;

export function dropKeptPhoto(_photo: BusinessPhoto | null): void {}
