import { readSupabaseConfig, type SupabaseConfig } from '@/data/backend/backend-config';
import { type HttpClient, platformHttp } from '@/data/backend/backend-request';
import { stripPhotoMetadata } from '@/data/backend/photo-metadata';
import { publicObjectUrl, uploadObject } from '@/data/backend/storage-request';
import { newClientKey } from '@/platform/crypto/client-key';
import { type BusinessPhoto } from '@/platform/photos/business-picker';

const BUCKET = 'business-media';

const ENDINGS = new Map([
  ['image/jpeg', 'jpg'],
  ['image/png', 'png'],
]);

const UPLOAD_TIME_LIMIT_MS = 120_000;

/** The picture without its metadata; null for a file that is gone, or is no JPEG or PNG. */
export async function readBusinessPhoto({ uri, mimeType }: BusinessPhoto, http = platformHttp) {
  if (!ENDINGS.has(mimeType)) return null;
  try {
    return stripPhotoMetadata(new Uint8Array(await (await http(uri)).arrayBuffer()), mimeType);
  } catch {
    return null;
  }
}

/** The photo’s public address, or null for every failure. Each upload has a new name. */
export async function uploadBusinessPhoto(
  businessId: string,
  photo: BusinessPhoto,
  token: string | null | undefined,
  config: SupabaseConfig | undefined = readSupabaseConfig(),
  http: HttpClient = platformHttp,
): Promise<string | null> {
  if (!config || !token) return null;
  const bytes = await readBusinessPhoto(photo, http);
  if (!bytes) return null;

  const name = `${encodeURIComponent(businessId)}/${newClientKey()}.${ENDINGS.get(photo.mimeType)}`;
  const place = `${BUCKET}/${name}`;
  const answer = await uploadObject(config, http, {
    place,
    token,
    type: photo.mimeType,
    bytes: bytes.buffer,
    timeLimitMs: UPLOAD_TIME_LIMIT_MS,
  }).catch(() => null);
  return answer?.ok ? publicObjectUrl(config, place) : null;
}
