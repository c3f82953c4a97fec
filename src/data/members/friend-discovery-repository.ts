/*
 * Reads and saves the member's own search options, searches others by name and fetches friends'
 * about lines, each through one database function. The methods share one `call`, whose defaults
 * end a missing token, a lost connection or an unlisted refusal in `failed`. Each method adds its
 * own reader, which gives null for a body it can't use, and the refusals it tells apart.
 */
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';
import {
  createOutcomeRequests,
  oneOfWords,
  type OutcomeResult,
} from '@/data/backend/outcome-requests';
import { CONTRIBUTION_REFUSALS, type ContributionRefusal } from '@/data/backend/refusals';
import { nonBlank, readableRows, type Row } from '@/data/backend/row-fields';
import { type FoundMember, isMemberRelation } from '@/data/members/member-records';
import { isMemberRef, isPhotoPath } from '@/data/members/member-refs';
import { DAILY_LIMIT, PROFILE_REQUIRED } from '@/data/members/member-refusals';
import { ABOUT_MAX } from '@/data/members/member-text';

export const BIO_MAX = ABOUT_MAX;
export const SEARCH_MIN = 3;
export const SEARCH_MAX = 40;

export interface ProfileOptions {
  bio: string | null;
  /** Others can find this member by name. */
  discoverable: boolean;
  /** The backend offers this member the search by name. */
  open: boolean;
}

export type MemberSearchResult = Required<FoundMember>;

export type OptionsSaveOutcome =
  'saved' | 'bio-invalid' | 'profile-required' | 'not-open' | ContributionRefusal | 'failed';

/** Finding members by name, and being found. Nothing here rejects. */
export interface FriendDiscoveryRepository {
  readOptions(): Promise<
    OutcomeResult<'found', { options: ProfileOptions }> | OutcomeResult<'none' | 'failed'>
  >;
  saveOptions(bio: string, discoverable: boolean): Promise<OutcomeResult<OptionsSaveOutcome>>;
  searchMembers(
    text: string,
  ): Promise<
    | OutcomeResult<'found', { members: MemberSearchResult[] }>
    | OutcomeResult<'limit' | 'profile-required' | 'not-open' | 'failed'>
  >;
  /** About lines by member ref; none when they can't be read. */
  friendBios(): Promise<ReadonlyMap<string, string>>;
}

/**
 * Status and message must both fit: a 403 with `friends-c2-not-open` doesn't match and ends in
 * `failed`.
 */
const NOT_OPEN = { status: 403, message: 'friends-v1-not-open', word: 'not-open' } as const;

/**
 * Expects text that is trimmed already. Both bounds are included: 3 and 40 characters pass, 2 and
 * 41 don't.
 */
export function isSearchable(trimmed: string): boolean {
  return trimmed.length >= SEARCH_MIN && trimmed.length <= SEARCH_MAX;
}

/**
 * Only a literal true switches a flag on. A missing value or the text 'true' counts as false, and
 * a bio that isn't text as null.
 */
function toOptions({ bio, discoverable, open }: Row): ProfileOptions {
  return {
    bio: typeof bio === 'string' ? bio : null,
    discoverable: discoverable === true,
    open: open === true,
  };
}

/**
 * Null drops the row from the results. Ref, name and relation must be sound, and the handle must
 * be null or text that isn't empty, so a row without the field is dropped too. A bad photo path
 * costs only the photo.
 */
function toSearchResult(row: Row): MemberSearchResult | null {
  const { member_ref: memberRef, handle, display_name: displayName, relation } = row;
  if (!isMemberRef(memberRef) || typeof displayName !== 'string') return null;
  if (!isMemberRelation(relation)) return null;
  if (handle !== null && (typeof handle !== 'string' || handle === '')) return null;
  const photo = isPhotoPath(row.photo) ? row.photo : null;
  return { memberRef, handle, displayName, relation, nickname: nonBlank(row.nickname), photo };
}

function toBio({ member_ref, bio }: Row): [string, string] | null {
  return typeof member_ref === 'string' && typeof bio === 'string' ? [member_ref, bio] : null;
}

/**
 * Lets a reader see only arrays; any other body gives null. The `const` type parameter keeps
 * `outcome: 'found'` a literal type, which the result types depend on.
 */
const whenList =
  <const Result>(read: (rows: unknown[]) => Result) =>
  (body: unknown) =>
    Array.isArray(body) ? read(body) : null;

export const createDefaultFriendDiscoveryRepository = whenConfigured(
  createSupabaseFriendDiscoveryRepository,
);

export function createSupabaseFriendDiscoveryRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): FriendDiscoveryRepository {
  // A missing token is an ordinary failure here: these result types have no `needs-account`,
  // unlike those of the friends repository.
  const { call } = createOutcomeRequests(config, getAccessToken, http, {
    noToken: 'failed',
    lostConnection: 'failed',
    refusals: [],
    otherwise: 'failed',
  });

  return {
    readOptions() {
      // No rows means that there are no options to show, which is `none`. A null first row is
      // unreadable instead, and rows after the first are ignored.
      const read = whenList((rows) => {
        if (rows.length === 0) return { outcome: 'none' } as const;
        if (rows[0] === null) return null;
        return { outcome: 'found', options: toOptions(rows[0] as Row) } as const;
      });
      return call('my_profile_options', {}, { read });
    },

    // The bio is sent as given. The backend judges it, and its 400 with `bio-invalid` becomes the
    // outcome.
    saveOptions: (bio, discoverable) =>
      call(
        'set_my_profile_options',
        { new_bio: bio, discoverable },
        {
          read: oneOfWords('saved'),
          refusals: [
            { status: 400, message: 'bio-invalid', word: 'bio-invalid' },
            PROFILE_REQUIRED,
            NOT_OPEN,
            ...CONTRIBUTION_REFUSALS,
          ],
        },
      ),

    async searchMembers(text) {
      const query = text.trim();
      // Trimming comes before the length check: ' ab ' has four characters but leaves two, so it
      // gives an empty result and nothing is sent.
      if (!isSearchable(query)) return { outcome: 'found', members: [] };
      const read = whenList((rows) => ({
        outcome: 'found',
        members: readableRows(rows, toSearchResult),
      }));
      const refusals = [DAILY_LIMIT, PROFILE_REQUIRED, NOT_OPEN];
      return call('search_members', { query }, { read, refusals });
    },

    async friendBios() {
      const read = whenList((rows) => ({ outcome: 'listed', bios: readableRows(rows, toBio) }));
      const answer = await call('my_friend_bios', {}, { read });
      // A failure gives an empty map, just as no bios would. If a ref came twice, its last bio
      // would stay.
      return new Map(answer.outcome === 'listed' ? answer.bios : []);
    },
  };
}
