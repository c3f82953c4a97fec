/*
 * Stores members’ photos in a bucket and ties one of them to the profile. A photo is first
 * uploaded, which yields its path; setPhoto then makes that path the profile’s and returns the
 * previous one, which remove can delete. For showing a photo, source gives an address and token to
 * the image view. Paths are checked for their shape before a token is fetched for them, and
 * failures come back as outcomes, false or null.
 */
import {
  PROFILE_PHOTO_MAX_BYTES,
  PROFILE_PHOTO_TYPES,
  type ProfilePhotoFile,
} from '@/common/profile-photo';
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';
import {
  createOutcomeRequests,
  MEMBER_OUTCOMES,
  type OutcomeResult,
} from '@/data/backend/outcome-requests';
import { stripPhotoMetadata } from '@/data/backend/photo-metadata';
import { type PhotoSource } from '@/data/backend/photo-source';
import { CONTRIBUTION_REFUSALS, type ContributionRefusal } from '@/data/backend/refusals';
import {
  privateObjectSource,
  refusesToken,
  removeObject,
  uploadObject,
} from '@/data/backend/storage-request';
import { isMemberRef, isPhotoPath } from '@/data/members/member-refs';
import { NAME_PROFILE_NOT_OPEN, PROFILE_REQUIRED } from '@/data/members/member-refusals';
import { secureRandomValues } from '@/platform/crypto/secure-random';

const BUCKET = 'member-photos';

/** Megabytes take their time over a weak connection. */
const UPLOAD_TIME_LIMIT_MS = 120_000;

type UploadFailure = 'too-large' | 'unsupported' | 'refused' | 'needs-account' | 'failed';

type PhotoUpload = OutcomeResult<'uploaded', { path: string }> | OutcomeResult<UploadFailure>;

export type PhotoSetting =
  | OutcomeResult<'saved', { previous: string | null }>
  | OutcomeResult<
      'invalid' | 'not-open' | 'profile-required' | ContributionRefusal | 'needs-account' | 'failed'
    >;

/** Nothing here rejects. */
export interface ProfilePhotoRepository {
  /** Stores the picture, without its metadata, under a new name in the member’s folder. */
  upload(memberRef: string, file: ProfilePhotoFile): Promise<PhotoUpload>;
  /** Makes an uploaded picture the profile’s; null takes the photo away. */
  setPhoto(path: string | null): Promise<PhotoSetting>;
  remove(path: string): Promise<boolean>;
  /** Sends nothing: the image view does. */
  source(path: string): Promise<PhotoSource | null>;
}

/**
 * A value from 0 up to but not including 1: the largest 32-bit number divided by 2 ** 32 stays
 * below 1. Without a secure source it throws, which upload turns into 'failed'.
 */
function secureRandom(): number {
  const fill = secureRandomValues();
  if (!fill) throw new Error('This build has no secure random source.');
  return fill(new Uint32Array(1))[0]! / 2 ** 32;
}

/**
 * Joins 32 hexadecimal digits, the form isPhotoPath wants after the slash. The source must stay
 * below 1, since 1 * 16 would give the two digits '10'.
 */
export function newPhotoName(random: () => number = secureRandom): string {
  return Array.from({ length: 32 }, () => Math.floor(random() * 16).toString(16)).join('');
}

/** Google hands out account pictures at 96 pixels, and larger ones on request. */
export function fullerProviderPicture(url: string): string {
  // Only an address on an lh host that ends in a size such as =s96-c is changed; replace returns
  // all others as they are.
  return url.replace(/^(https:\/\/lh\d+\.googleusercontent\.com\/.*)=s\d+-c$/, '$1=s512-c');
}

/**
 * Returns the picture ready to send, or the word of the outcome when it cannot be sent. The file
 * is read through the same HTTP client as the backend.
 */
async function readPicture(http: HttpClient, { uri, mimeType }: ProfilePhotoFile) {
  const file = await http(uri);
  if (!file.ok) return 'failed';
  // The type that came with the file goes first; an empty one falls back to the header without its
  // parameters, so 'IMAGE/JPG; q=1' ends up as 'image/jpeg' after the next step.
  const named = mimeType || file.headers.get('content-type')?.split(';')[0]!.trim() || '';
  const type = named.toLowerCase().replace(/^image\/jpg$/, 'image/jpeg');
  const whole = new Uint8Array(await file.arrayBuffer());
  if (!PROFILE_PHOTO_TYPES.includes(type)) return 'unsupported';
  // Measured again on the real bytes, because the fileSize checked in upload is optional and only
  // stated.
  if (whole.length > PROFILE_PHOTO_MAX_BYTES) return 'too-large';
  const bytes = stripPhotoMetadata(whole, type);
  // Without a result from stripPhotoMetadata the file is not sent at all, so a picture never goes
  // out with its metadata merely because it could not be parsed.
  return bytes ? { type, bytes } : 'unsupported';
}

const UPLOAD_REFUSALS: Partial<Record<number, UploadFailure>> = {
  403: 'refused',
  413: 'too-large',
  415: 'unsupported',
};

/** The storage may answer 400 and name the status that it means only in the body. */
async function uploadFailure(answer: Response): Promise<UploadFailure> {
  // Asked first, so that a refused token is reported as needing an account and not as a refused
  // photo.
  if (await refusesToken(answer)) return 'needs-account';
  const said = await answer.text().catch(() => '');
  const isRefused = /row-level security|403|unauthori[sz]ed/i.test(said);
  // A status in the table decides before the text does. A 400 is not in it, so there the wording
  // counts, and an unreadable body leaves 'failed'.
  return UPLOAD_REFUSALS[answer.status] ?? (isRefused ? 'refused' : 'failed');
}

/**
 * May name the function before its declaration, because function declarations are hoisted.
 */
export const createDefaultProfilePhotoRepository = whenConfigured(
  createSupabaseProfilePhotoRepository,
);

export function createSupabaseProfilePhotoRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
  newName: () => string = newPhotoName,
): ProfilePhotoRepository {
  const { call } = createOutcomeRequests(config, getAccessToken, http, MEMBER_OUTCOMES);
  // Turns a failed fetch of the token into null, for remove and source. upload does not use it,
  // since there null would tell an offline member that they need an account.
  const memberToken = () => getAccessToken().catch(() => null);

  async function upload(memberRef: string, file: ProfilePhotoFile): Promise<PhotoUpload> {
    if (!isMemberRef(memberRef)) return { outcome: 'failed' };
    // Spares a token and a read when the file already says it is too large; an unknown size counts
    // as 0 and passes on to readPicture.
    if ((file.fileSize ?? 0) > PROFILE_PHOTO_MAX_BYTES) return { outcome: 'too-large' };
    // Out of reach it rejects, and nobody has signed out.
    const token = await getAccessToken();
    if (!token) return { outcome: 'needs-account' };
    const picture = await readPicture(http, file);
    if (typeof picture === 'string') return { outcome: picture };

    const path = `${memberRef}/${newName()}`;
    // Sends the entire buffer behind the bytes, so the array from stripPhotoMetadata has to span
    // its whole buffer.
    const answer = await uploadObject(config, http, {
      place: `${BUCKET}/${path}`,
      token,
      type: picture.type,
      bytes: picture.bytes.buffer,
      timeLimitMs: UPLOAD_TIME_LIMIT_MS,
    });
    return answer.ok ? { outcome: 'uploaded', path } : { outcome: await uploadFailure(answer) };
  }

  return {
    // Catches whatever rejects on the way, such as the token, the file, the photo’s name or the
    // request.
    upload: (memberRef, file) => upload(memberRef, file).catch(() => ({ outcome: 'failed' })),

    async setPhoto(photo) {
      if (photo !== null && !isPhotoPath(photo)) return { outcome: 'invalid' };
      return call(
        'set_my_profile_photo',
        { photo },
        {
          // Null is a valid answer, meaning that there was no photo before. Anything that is
          // neither null nor a photo path is not taken as saved.
          read: (previous) =>
            previous === null || isPhotoPath(previous) ? { outcome: 'saved', previous } : null,
          refusals: [
            NAME_PROFILE_NOT_OPEN,
            ...CONTRIBUTION_REFUSALS,
            { status: 400, message: 'photo-invalid', word: 'invalid' },
            PROFILE_REQUIRED,
          ],
        },
      );
    },

    async remove(path) {
      // A path of the wrong shape gives false before any token is fetched, so no address is ever
      // built from it.
      const token = isPhotoPath(path) && (await memberToken());
      if (!token) return false;
      return removeObject(config, http, { place: `${BUCKET}/${path}`, token }).then(
        (answer) => answer.ok,
        () => false,
      );
    },

    async source(path) {
      const token = isPhotoPath(path) && (await memberToken());
      return token ? privateObjectSource(config, { place: `${BUCKET}/${path}`, token }) : null;
    },
  };
}
