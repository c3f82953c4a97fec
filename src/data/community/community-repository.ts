/*
 * Reads and changes what members say about posted events, and the name that a member's own posts
 * carry. Requests go out through one `call` that holds the member's token, and the rows that come
 * back pass through converters that let odd fields fall back. Sending a photo takes two steps in a
 * fixed order: the backend first gives an id, and the upload then uses it. Reading the credit and
 * saving it share one key among the changes under way, so a read that starts during a save waits
 * for it.
 */
import { type BeaconPhoto } from '@/common/beacon-photo';
import { readAfterChanges, rememberChange } from '@/common/changes-under-way';
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';
import { readInParts } from '@/data/backend/in-parts';
import { createMemberRequests } from '@/data/backend/member-requests';
import { SIGNAL_REFUSALS } from '@/data/backend/refusals';
import { nonBlank } from '@/data/backend/row-fields';
import { BeaconError } from '@/data/beacons/beacon-error';
import {
  type BeaconPhotoUpload,
  createBeaconPhotoUpload,
} from '@/data/beacons/beacon-photo-upload';

/**
 * Both the type of `mySighting` and the check in `toSignals` come from this list, so a new word
 * has to be added here before it is let through.
 */
const SIGHTINGS = ['none', 'pending', 'counted', 'not-counted'] as const;

/** What members say about an event that one of them posted. */
export interface CommunitySignals {
  eventId: string;
  /** The name that the poster lets be shown. */
  postedBy: string | null;
  spotted: number;
  notHappening: number;
  iPosted: boolean;
  /** Where the member's own photo of the event stands. */
  mySighting: (typeof SIGHTINGS)[number];
  iReportedNotHappening: boolean;
}

/** Whether what a member posts carries a name, and which. */
export interface BeaconCreditChoice {
  showName: boolean;
  displayName: string | null;
}

/** What whoever reads waits for. */
const CREDIT = 'beacon credit';

export interface CommunityRepository {
  /** Signed out too. */
  readSignals(eventIds: readonly string[]): Promise<CommunitySignals[]>;
  /** Reports it, or takes the report back. */
  setNotHappening(eventId: string, active: boolean): Promise<void>;
  /** Sends a photo that shows the event. */
  spot(eventId: string, photo: BeaconPhoto): Promise<void>;
  readMyCredit(): Promise<BeaconCreditChoice>;
  /** Resolves to the choice as saved. */
  setMyCredit(choice: BeaconCreditChoice): Promise<BeaconCreditChoice>;
}

export const createDefaultCommunityRepository = whenConfigured(
  (config, getAccessToken?: AccessTokenGetter) => {
    // Without a token getter there is no uploader either, and `spot` then refuses at once.
    const uploadPhoto = getAccessToken && createBeaconPhotoUpload(config, getAccessToken);
    return createSupabaseCommunityRepository(config, getAccessToken, uploadPhoto);
  },
);

export function createSupabaseCommunityRepository(
  config: SupabaseConfig,
  getAccessToken?: AccessTokenGetter,
  uploadPhoto?: BeaconPhotoUpload,
  http: HttpClient = platformHttp,
): CommunityRepository {
  const { call } = createMemberRequests(config, getAccessToken, http, {
    error: BeaconError,
    lostConnection: 'unchanged',
    refusals: [...SIGNAL_REFUSALS, { status: 400, word: 'incomplete', tellsStatus: true }],
  });

  return {
    // The ids go out in parts. Each part's rows are converted on their own, and an answer that is
    // no list throws.
    readSignals: (eventIds) =>
      readInParts(eventIds, async (event_ids) => {
        const answer = await call('community_beacon_signals', { event_ids }, 'everyone');
        return (await readRows(answer)).map(toSignals);
      }),

    async setNotHappening(event, active) {
      await call('set_not_happening', { event, active });
    },

    async spot(event, photo) {
      // Checked before the first request, so that no sighting is created for a photo that can't
      // follow it.
      if (!uploadPhoto) throw new BeaconError('needs-account');
      const name = 'create_beacon_sighting';
      const answer = await call(name, { event, capture_mode: photo.captureMode });
      const id: unknown = await answer.json();
      // The upload needs this id to know where the photo belongs, so an answer without a usable
      // one ends here.
      if (typeof id !== 'string' || !id) {
        throw new BeaconError('unavailable', `${name} returned no id`);
      }
      // Awaited, so `spot` resolves only after the upload has, and a failed upload rejects it too.
      await uploadPhoto(id, photo);
    },

    async readMyCredit() {
      // Handed over as a function, so that the request starts only after the waiting. A call made
      // right here would already be on its way and could bring back the choice from before a save.
      const answer = await readAfterChanges(CREDIT, () => call('my_beacon_credit', {}));
      return toCredit((await readRows(answer))[0]);
    },

    async setMyCredit({ showName, displayName }) {
      const choice = { show: showName, name: displayName ?? '' };
      // This call, by contrast, is already running when it is remembered: reads of the credit that
      // start from now on wait for it.
      const answer = await rememberChange(CREDIT, call('set_beacon_credit', choice));
      return toCredit((await readRows(answer))[0]);
    },
  };
}

type Row = Record<string, unknown>;

/**
 * Checks only that the answer is a list. An empty one passes, and what stands in the rows is left
 * to the converters.
 */
async function readRows(answer: Response): Promise<Row[]> {
  const rows: unknown = await answer.json();
  if (!Array.isArray(rows)) throw new BeaconError('unavailable', 'no list of rows');
  return rows;
}

/**
 * A flag counts only when it is exactly `true`, so 1 or 'true' reads as false. A row with
 * `spotted: 2`, `not_happening: null` and `my_sighting: 'lost'` gives 2, 0 and 'none'.
 */
function toSignals(row: Row): CommunitySignals {
  return {
    eventId: row.event_id as string,
    postedBy: nonBlank(row.posted_by),
    spotted: readCount(row.spotted),
    notHappening: readCount(row.not_happening),
    iPosted: row.i_posted === true,
    mySighting: SIGHTINGS.find((known) => known === row.my_sighting) ?? 'none',
    iReportedNotHappening: row.i_reported_not_happening === true,
  };
}

/**
 * An answer without rows arrives as undefined and gives a choice that shows no name, rather than
 * an error.
 */
function toCredit(row: Row | undefined): BeaconCreditChoice {
  return { showName: row?.show_name === true, displayName: nonBlank(row?.display_name) };
}

/**
 * Lets whole numbers through, negative ones too; 2.5, '3' and undefined all become 0.
 */
function readCount(value: unknown): number {
  return Number.isInteger(value) ? (value as number) : 0;
}
