import { type BeaconDateReason, type BeaconHold } from '@/data/beacons/beacon-reading';

import { type MemberCall, type State, type Table } from '../../feature';
import { type DrawnSample } from '../../program/sample-flyers';
import { raised } from '../../refusal';
import { storedFiles } from '../../storage';

export interface TimeColumns {
  start_time: string | null;
  end_time: string | null;
}

export interface ListedDate extends TimeColumns {
  title: string;
  date: string;
}

export interface ConfirmedDetails extends TimeColumns {
  event: string;
  date: string;
  place: string;
  venue_id: string | null;
  recurrence_days?: string[];
  recurrence_text?: string;
  schedule?: (ListedDate & { entry: number })[];
}

/** A Vedude, from a flyer or typed. */
export interface Submission {
  id: string;
  member_id: string;
  capture_mode: 'camera' | 'library' | 'typed';
  created_at: string;
  status: 'received' | 'reading' | 'needs-info' | 'ready' | 'confirmed' | 'live' | 'unusable';
  /** When its present step began; null while its photo hasn't come. */
  since: number | null;
  /** Set by tests: the clock moves it no further. */
  paused: boolean;
  /** Which of the backend's own flyers its photo is. */
  sample: DrawnSample | null;
  facts: Record<string, any> | null;
  details: ConfirmedDetails | null;

  hold: BeaconHold | null;
  date_reason: BeaconDateReason | null;
  closer_look: boolean;
  event_id: string | null;
  published_dates: string[];
  /** Days on which the same event was listed already. */
  linked_dates: string[];

  /** What only a typed one has. */
  client_key: string | null;
  description: string | null;
  category: string | null;
  link: string | null;
  distinct_from_listed: boolean;
}

export const submissions: Table<Submission> = {
  name: 'beacon_submissions',
  columns: {},
  key: ['id'],
};

type Known = Pick<Submission, 'id' | 'member_id' | 'capture_mode'> & Partial<Submission>;

export function addSubmission(state: State, known: Known): Submission {
  const submission: Submission = {
    created_at: state.now().toISOString(),
    status: 'received',
    since: null,
    paused: false,
    sample: null,
    facts: null,
    details: null,
    hold: null,
    date_reason: null,
    closer_look: false,
    event_id: null,
    published_dates: [],
    linked_dates: [],
    client_key: null,
    description: null,
    category: null,
    link: null,
    distinct_from_listed: false,
    ...known,
  };
  state.rows(submissions).push(submission);
  return submission;
}

export function ownSubmissions(call: MemberCall): Submission[] {
  return call.rows(submissions).filter(({ member_id }) => member_id === call.member.id);
}

export const inboxPlace = (id: string) => `beacon-inbox/${id}/original`;

/** The photo of a submission or a sighting, once it has come. */
export function inboxPhoto(state: State, id: string): Buffer | undefined {
  const bytes = state.rows(storedFiles).find(({ place }) => place === inboxPlace(id))?.bytes;
  return Buffer.isBuffer(bytes) ? bytes : undefined;
}

const MOST_A_DAY = 20;

export function refuseOverDailyLimit(call: MemberCall): void {
  const dayAgo = call.now().getTime() - 86_400_000;
  const recent = ownSubmissions(call).filter(({ created_at }) => Date.parse(created_at) > dayAgo);
  if (recent.length >= MOST_A_DAY) throw raised(429, 'Too many Beacons today');
}
