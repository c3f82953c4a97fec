import { type BeaconPhoto } from '@/common/beacon-photo';
import { type SupabaseConfig } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  type HttpClient,
  platformHttp,
  refusalBody,
} from '@/data/backend/backend-request';
import { refusesToken, uploadObject } from '@/data/backend/storage-request';
import { BeaconError, type BeaconFailure } from '@/data/beacons/beacon-error';

/** Where photos wait until they are looked at. */
export const BEACON_INBOX_BUCKET = 'beacon-inbox';

/** Photos are large, and connections in a crowd are weak. */
const TIME_LIMIT_MS = 300_000;

/** The id may come from a link, so it is encoded. */
export function beaconObjectPath(submissionId: string): string {
  return `${encodeURIComponent(submissionId)}/original`;
}

/** Sends the one photo of a submission. Sending it again after a lost answer succeeds. */
export type BeaconPhotoUpload = (
  submissionId: string,
  photo: Pick<BeaconPhoto, 'uri' | 'mimeType'>,
) => Promise<void>;

export function createBeaconPhotoUpload(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): BeaconPhotoUpload {
  return async (submissionId, { uri, mimeType }) => {
    const token = await getAccessToken().catch(connectionLost);
    if (!token) throw new BeaconError('needs-account');
    const photo = await readPhoto(http, uri);
    const answer = await uploadObject(config, http, {
      place: `${BEACON_INBOX_BUCKET}/${beaconObjectPath(submissionId)}`,
      token,
      type: mimeType,
      bytes: photo,
      timeLimitMs: TIME_LIMIT_MS,
    }).catch(connectionLost);
    if (answer.ok) return;
    const word = await storageWord(answer);
    if (word !== 'already-there') throw new BeaconError(word, `upload ${answer.status}`);
  };
}

function connectionLost(): never {
  throw new BeaconError('unavailable', 'network');
}

async function readPhoto(http: HttpClient, uri: string): Promise<ArrayBuffer> {
  try {
    const file = await http(uri);
    if (file.ok) return await file.arrayBuffer();
  } catch {
    // Said below.
  }
  throw new BeaconError('unavailable', 'photo unreadable');
}

/** The first that an answer meets, by its code or by what it says. */
const STORAGE_WORDS: readonly {
  code: string;
  says?: RegExp;
  word: BeaconFailure | 'already-there';
}[] = [
  { code: '409', says: /duplicate|already exists/, word: 'already-there' },
  { code: '413', says: /too large|maximum allowed size/, word: 'too-large' },
  { code: '415', says: /mime type/, word: 'unsupported-type' },
];

/** The storage may answer 400 and name the status that it means only in the body. */
async function storageWord(answer: Response): Promise<BeaconFailure | 'already-there'> {
  if (await refusesToken(answer)) return 'needs-account';
  const { statusCode = answer.status, error = '', message = '' } = await refusalBody(answer);
  const code = String(statusCode);
  const reason = `${error} ${message}`.toLowerCase();
  const met = STORAGE_WORDS.find((line) => line.code === code || line.says?.test(reason));
  return met?.word ?? 'unavailable';
}
