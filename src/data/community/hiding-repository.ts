/*
 * Hides a member from the signed-in one, shows them again and lists who is hidden. Members are
 * named by the id of an event throughout, and the `eventId` in the list is what `showMember`
 * takes. All three methods share one key among the changes under way, so a list asked for during a
 * change is read only after it.
 */
import { readAfterChanges, rememberChange } from '@/common/changes-under-way';
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';
import { MemberRequestError } from '@/data/backend/member-request-error';
import { createMemberRequests } from '@/data/backend/member-requests';

/** A member whose contributions the signed-in member does not want to see. */
export interface HiddenBeaconMember {
  /** One of the hidden member's events, by which they are shown again. */
  eventId: string;
  eventTitle: string;
  postedBy: string | null;
  hiddenAt: string;
}

export type HideFailure = 'needs-account' | 'own-beacon' | 'not-hideable' | 'unavailable';

export class HideError extends MemberRequestError<HideFailure> {
  override name = 'HideError';
}

export function isHideError(value: unknown): value is HideError {
  return value instanceof HideError;
}

/** The list, for whoever waits for its changes. */
const HIDDEN = 'hidden members';

/** Members are named by an event that they posted. */
export interface BeaconHidingRepository {
  hideMember(eventId: string): Promise<'hidden' | 'already-hidden'>;
  showMember(eventId: string): Promise<'shown' | 'not-hidden'>;
  listHidden(): Promise<HiddenBeaconMember[]>;
}

export const createDefaultBeaconHidingRepository = whenConfigured(
  createSupabaseBeaconHidingRepository,
);

export function createSupabaseBeaconHidingRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): BeaconHidingRepository {
  // These rules look at the status alone, so any 400 is told as the member's own event.
  const { ask } = createMemberRequests(config, getAccessToken, http, {
    error: HideError,
    lostConnection: 'unavailable',
    refusals: [
      { status: 401, word: 'needs-account' },
      { status: 400, word: 'own-beacon' },
      { status: 404, word: 'not-hideable' },
    ],
  });

  return {
    async hideMember(event) {
      // Only 'already-hidden' is told apart; any other answer, null included, counts as hidden.
      const said = await rememberChange(HIDDEN, ask('hide_beacon_member', { event }));
      return said === 'already-hidden' ? said : 'hidden';
    },
    async showMember(event) {
      // The same the other way round: whatever isn't 'not-hidden' counts as shown.
      const said = await rememberChange(HIDDEN, ask('show_beacon_member', { event }));
      return said === 'not-hidden' ? said : 'shown';
    },
    async listHidden() {
      // Asked through a function, so that the request starts only after the changes that it waits
      // for.
      const rows = await readAfterChanges(HIDDEN, () => ask('my_hidden_beacon_members', {}));
      // Rejects instead of giving an empty list, which would look as if nobody were hidden.
      if (!Array.isArray(rows)) throw new HideError('unavailable', 'no list of hidden members');
      // Unreadable rows drop out one by one, so the list can be shorter than the answer.
      return rows.map(toHiddenMember).filter((member) => member !== null);
    },
  };
}

/**
 * A null row is read as an empty one and dropped, as is one without an id or a title. A blank name
 * becomes null, but any other is kept as it came: ' Roz ' keeps its spaces.
 */
function toHiddenMember(row: unknown): HiddenBeaconMember | null {
  const { event_id, event_title, posted_by, hidden_at } = (row ?? {}) as Record<string, unknown>;
  if (typeof event_id !== 'string' || typeof event_title !== 'string') return null;
  return {
    eventId: event_id,
    eventTitle: event_title,
    postedBy: typeof posted_by === 'string' && posted_by.trim() !== '' ? posted_by : null,
    hiddenAt: typeof hidden_at === 'string' ? hidden_at : '',
  };
}
