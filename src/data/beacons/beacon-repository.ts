/*
 * Builds the object through which members create, read and confirm flyer submissions and post
 * typed events, by way of the backend's named calls. Four request helpers share the config, token
 * getter and HTTP client, and differ in which refused answers become which words. Confirmations
 * and typed posts are remembered as changes under keys, and reads of a beacon or of the member's
 * list use the same keys, so that they come after those changes. Rows are converted by the reading
 * and typed-beacon modules before they are returned.
 */
import { type BeaconPhoto } from '@/common/beacon-photo';
import { readAfterChanges, rememberChange } from '@/common/changes-under-way';
import { type SupabaseConfig, whenConfigured } from '@/data/backend/backend-config';
import {
  type AccessTokenGetter,
  type HttpClient,
  platformHttp,
} from '@/data/backend/backend-request';
import { createMemberRequests } from '@/data/backend/member-requests';
import { createOutcomeRequests, MEMBER_OUTCOMES } from '@/data/backend/outcome-requests';
import { type PhotoSource } from '@/data/backend/photo-source';
import { CONTRIBUTION_REFUSALS } from '@/data/backend/refusals';
import { asList, asRow, type Row } from '@/data/backend/row-fields';
import { privateObjectSource } from '@/data/backend/storage-request';
import { BeaconError } from '@/data/beacons/beacon-error';
import {
  BEACON_INBOX_BUCKET,
  beaconObjectPath,
  type BeaconPhotoUpload,
  createBeaconPhotoUpload,
} from '@/data/beacons/beacon-photo-upload';
import { type BeaconReading, toReading } from '@/data/beacons/beacon-reading';
import { type TimeSpan } from '@/data/beacons/row-values';
import {
  toTypedListing,
  toTypedResult,
  TYPED_REFUSALS,
  type TypedBeaconAnswer,
  type TypedBeaconListing,
  type TypedBeaconSubmission,
} from '@/data/beacons/typed-beacon';

export interface MyBeacon {
  id: string;
  captureMode: BeaconPhoto['captureMode'] | 'typed';
  createdAt: string;
  status: string;
}

/** One date of a flyer that lists several, as the member wants it listed. */
export interface ScheduleChoice extends TimeSpan {
  /**
   * Sent back as given, not counted anew, so it still names the right row of the flyer when other
   * dates are left out.
   */
  entry: number;
  title: string;
}

/** What a member confirms of a flyer that was read. */
export interface BeaconConfirmation extends TimeSpan {
  event: string;
  date: string;
  place: string;
  /**
   * False and absent make the same request, as the key is sent only when true.
   */
  weekly?: boolean;
  schedule?: ScheduleChoice[];
  venueId?: string;
}

/** All but the typed post fail with a `BeaconError`. */
export interface BeaconRepository {
  /** Resolves to the submission's id. */
  createSubmission(captureMode: BeaconPhoto['captureMode']): Promise<string>;
  uploadPhoto: BeaconPhotoUpload;
  /**
   * Resolves to null when the backend answers with an empty list.
   */
  readBeacon(submissionId: string, patienceMs?: number): Promise<BeaconReading | null>;
  confirmBeacon(
    submissionId: string,
    confirmation: BeaconConfirmation,
  ): Promise<'confirmed' | 'already-confirmed'>;
  photoSource(submissionId: string): Promise<PhotoSource>;
  listMine(): Promise<MyBeacon[]>;
  /** Never rejects. */
  submitTypedBeacon(submission: TypedBeaconSubmission): Promise<TypedBeaconAnswer>;
  listedAt(venueId: string, date: string): Promise<TypedBeaconListing[]>;
}

/** The list, for whoever waits for its changes. */
const MINE = 'my beacons';

/** What posting a typed event needs of it. */
export type TypedBeaconRepository = Pick<
  BeaconRepository,
  'submitTypedBeacon' | 'listedAt' | 'readBeacon'
>;

export const createDefaultBeaconRepository = whenConfigured(createSupabaseBeaconRepository);

export function createSupabaseBeaconRepository(
  config: SupabaseConfig,
  getAccessToken: AccessTokenGetter,
  http: HttpClient = platformHttp,
): BeaconRepository {
  const failures = { error: BeaconError, lostConnection: 'unavailable' } as const;
  const signedOut = { status: 401, word: 'needs-account' } as const;
  // Only a 401 has a word of its own here; other refused statuses end as 'unavailable'.
  const reading = createMemberRequests(config, getAccessToken, http, {
    ...failures,
    refusals: [signedOut],
  });
  const creating = createMemberRequests(config, getAccessToken, http, {
    ...failures,
    refusals: [{ status: 429, word: 'daily-limit' }, signedOut, ...CONTRIBUTION_REFUSALS],
  });
  // A 400 means that the confirmation itself was not accepted. With `tellsStatus` the error's
  // message becomes 'confirm_beacon 400' instead of the bare word.
  const confirming = createMemberRequests(config, getAccessToken, http, {
    ...failures,
    refusals: [
      signedOut,
      { status: 400, word: 'incomplete', tellsStatus: true },
      ...CONTRIBUTION_REFUSALS,
    ],
  });
  // Unlike the three above, this one resolves to an outcome instead of throwing, which lets
  // submitTypedBeacon keep its promise never to reject.
  const posting = createOutcomeRequests(config, getAccessToken, http, {
    ...MEMBER_OUTCOMES,
    lostConnection: 'unavailable',
    otherwise: 'unavailable',
  });

  // An empty list passes, since having no rows is a valid answer. A body such as {} or [null]
  // throws, so that a malformed answer is not mistaken for an empty list.
  async function readRows(name: string, body: Row): Promise<Row[]> {
    const rows = await reading.ask(name, body);
    if (Array.isArray(rows) && rows.every(asRow)) return rows;
    throw new BeaconError('unavailable', `${name} gave no rows`);
  }

  return {
    async createSubmission(captureMode) {
      const name = 'create_beacon_submission';
      const id = await creating.ask(name, { capture_mode: captureMode });
      if (typeof id === 'string' && id) return id;
      throw new BeaconError('unavailable', `${name} returned no id`);
    },

    uploadPhoto: createBeaconPhotoUpload(config, getAccessToken, http),

    async readBeacon(submission, patienceMs) {
      // Handed over as a function, so the request starts only when readAfterChanges calls it.
      const read = () => readRows('my_beacon_reading', { submission });
      // The key must be spelled exactly as in confirmBeacon, or the read would no longer come
      // after a confirmation under way.
      const [row] = await readAfterChanges(`beacon ${submission}`, read, patienceMs);
      return row ? toReading(row) : null;
    },

    async confirmBeacon(submission, confirmation) {
      const body = { submission, ...confirmationBody(confirmation) };
      // A confirmation changes both the list and this one beacon, so it is remembered under both
      // keys.
      const said = await rememberChange(
        [MINE, `beacon ${submission}`],
        confirming.ask('confirm_beacon', body),
      );
      // Refusals have thrown by now, so any other answer, null included, counts as confirmed.
      return said === 'already-confirmed' ? said : 'confirmed';
    },

    async photoSource(submissionId) {
      // A getter that rejects is reported as a lost connection; only a missing token means that an
      // account is needed.
      const token = await getAccessToken().catch(() => {
        throw new BeaconError('unavailable', 'network');
      });
      if (!token) throw new BeaconError('needs-account');
      const place = `${BEACON_INBOX_BUCKET}/${beaconObjectPath(submissionId)}`;
      return privateObjectSource(config, { place, token });
    },

    async listMine() {
      // readRows has checked that each row is an object; the types of the fields come from the
      // cast.
      return (await readAfterChanges(MINE, () => readRows('my_beacons', {}))).map(
        ({ id, capture_mode, created_at, status }) =>
          ({ id, captureMode: capture_mode, createdAt: created_at, status }) as MyBeacon,
      );
    },

    async submitTypedBeacon(submission) {
      const answer = await rememberChange(
        MINE,
        posting.call('submit_typed_beacon', typedBody(submission), {
          refusals: TYPED_REFUSALS,
          // A body that toTypedResult can't read gives null, which ends in the `otherwise` word,
          // 'unavailable'.
          read(body) {
            const result = toTypedResult(body);
            return result && { outcome: 'accepted' as const, result };
          },
        }),
      );
      return answer.outcome === 'accepted'
        ? { ok: true, result: answer.result }
        : { ok: false, refusal: answer.outcome };
    },

    // Lenient where readRows is strict: an unsound row is skipped, and an answer that is no list
    // gives an empty array.
    async listedAt(venue, date) {
      const rows = await reading.ask('typed_beacon_listed', { venue, event_date: date });
      return asList(rows).flatMap((row) => toTypedListing(row) ?? []);
    },
  };
}

/**
 * Keeps the rule that there is no end without a start: a null start with '22:00' as the end sends
 * null for both.
 */
function timeColumns({ startTime, endTime }: TimeSpan) {
  return { start_time: startTime, end_time: startTime === null ? null : endTime };
}

/**
 * The two time columns are sent even when null, while `weekly`, `schedule` and `venue` are left
 * out when they don't apply.
 */
function confirmationBody(confirmation: BeaconConfirmation): Row {
  const { event, date, place, weekly, schedule = [], venueId } = confirmation;
  const dates = schedule.map((each) => ({
    entry: each.entry,
    title: each.title,
    ...timeColumns(each),
  }));
  return {
    event_name: event,
    event_date: date,
    place_text: place,
    ...timeColumns(confirmation),
    ...(weekly && { weekly }),
    ...(dates.length > 0 && { schedule: dates }),
    ...(venueId && { venue: venueId }),
  };
}

/**
 * The client key goes along unchanged, which is what ties a repeated attempt to the first.
 * Optional values are sent as null instead of being left out, and the end is null because a typed
 * event has only a start.
 */
function typedBody(submission: TypedBeaconSubmission): Row {
  return {
    client_key: submission.clientKey,
    event_name: submission.event,
    event_date: submission.date,
    place_text: submission.place,
    start_time: submission.startTime,
    end_time: null,
    venue: submission.venueId,
    description: submission.description,
    category: submission.category,
    link: submission.link,
    distinct_from_listed: submission.distinctFromListed,
  };
}
