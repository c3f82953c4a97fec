/*
 * Turns what is known of a submission into the stage, title and steps that a progress panel shows.
 * There are two sequences, one for reading the flyer and one for publishing the event. In both, a
 * stage is derived first, and the title and the step states are then looked up from it. The
 * functions are pure and keep no earlier stage.
 */
import {
  type BeaconEligibility,
  type BeaconHold,
  type BeaconReading,
} from '@/data/beacons/beacon-reading';

/**
 * The order matters: `readingSteps` takes a stage's index as a rank in `READING_STEPS`, so the two
 * lists must stay aligned.
 */
const READING_STAGES = ['sending', 'received', 'reading', 'ready'] as const;
export type ReadingStage = (typeof READING_STAGES)[number];

export type PublishingStage = 'confirming' | 'placing' | 'live' | 'closer-look' | 'held';

export interface ProgressStep {
  key: string;
  label: string;
  detail: string;
  state: 'done' | 'active' | 'upcoming';
}

/**
 * Sending outranks any reading at hand. No reading yet counts as 'received', and a status past
 * 'reading', such as 'confirmed' or 'live', counts as 'ready'.
 */
export function readingStageOf(sending: boolean, reading: BeaconReading | null): ReadingStage {
  if (sending) return 'sending';
  if (!reading || reading.status === 'received') return 'received';
  return reading.status === 'reading' ? 'reading' : 'ready';
}

const READING_TITLES: Record<ReadingStage, string> = {
  sending: 'Sending your photo…',
  received: 'Photo received',
  reading: 'Reading your flyer…',
  ready: 'Ready for you',
};

export const readingTitle = (stage: ReadingStage) => READING_TITLES[stage];

const READING_STEPS = [
  { key: 'photo', label: 'Photo received', detail: 'Your flyer is safely with Saltmere' },
  {
    key: 'prepare',
    label: 'Getting it ready to read',
    detail: 'Your original stays exactly as you sent it',
  },
  {
    key: 'read',
    label: 'Reading your flyer',
    detail: 'The event, the day, the time and the place',
  },
  { key: 'ready', label: 'Ready for you', detail: 'Then you give it a quick check' },
];
/**
 * Replaces the words of the first step while the photo is on its way, as "Photo received" would
 * not be true yet. The key stays the same.
 */
const STILL_SENDING = { label: 'Sending your photo', detail: 'Straight to Saltmere, privately' };

/** Each stage works on the step of its own rank; the last step is done as soon as it is reached. */
export function readingSteps(stage: ReadingStage): ProgressStep[] {
  // For 'reading' the index is 2, which gives done, done, active, upcoming. 'ready' takes 4, one
  // past the last rank, so that all four are done.
  const active = stage === 'ready' ? READING_STEPS.length : READING_STAGES.indexOf(stage);
  return READING_STEPS.map((step, rank) => ({
    ...step,
    ...(rank === 0 && stage === 'sending' && STILL_SENDING),
    state: rank < active ? 'done' : rank === active ? 'active' : 'upcoming',
  }));
}

interface PublishingFlags {
  live: boolean;
  closerLook: boolean;
  hold: BeaconHold | null;
}

/**
 * Never gives 'confirming', because these flags describe a Vedude that is already confirmed. The
 * order counts: live beats a closer look, which beats any hold.
 */
export function publishingStageOf({ live, closerLook, hold }: PublishingFlags): PublishingStage {
  if (live) return 'live';
  if (closerLook) return 'closer-look';
  // A 'place' hold is shown as held even though `isStillPublishing` counts it as unfinished, so
  // this stage can still turn live.
  return hold === null || hold === 'pending' ? 'placing' : 'held';
}

const PUBLISHING_TITLES: Record<PublishingStage, string> = {
  confirming: 'Publishing your Vedude…',
  placing: 'Adding it to Saltmere…',
  live: 'Your Vedude is live',
  'closer-look': 'Needs a closer look',
  held: 'Not live yet',
};

export const publishingTitle = (stage: PublishingStage) => PUBLISHING_TITLES[stage];

const PUBLISHING_STEPS = [
  {
    key: 'confirm',
    label: 'You confirmed the details',
    detail: 'What you checked is what Saltmere publishes',
  },
  {
    key: 'public',
    label: 'Checking it’s a public event',
    detail: 'Saltmere only publishes events open to the public',
  },
  { key: 'publish', label: 'Adding it to Saltmere', detail: 'On the Feed and the Map for its day' },
] as const;

/**
 * While placing, the public check and the adding are both active, as they run under one stage.
 */
const PUBLISHING_STATES = {
  confirming: { confirm: 'active', public: 'upcoming', publish: 'upcoming' },
  placing: { confirm: 'done', public: 'active', publish: 'active' },
  live: { confirm: 'done', public: 'done', publish: 'done' },
  'closer-look': { confirm: 'done', public: 'active', publish: 'upcoming' },
  held: { confirm: 'done', public: 'active', publish: 'upcoming' },
} as const;

export function publishingSteps(
  stage: PublishingStage,
  eligibility: BeaconEligibility | null,
): ProgressStep[] {
  // The public check is listed while confirming, and later only if an eligibility is known.
  // Placing with null therefore has two steps, done and active.
  const checksPublic = stage === 'confirming' || eligibility !== null;
  return PUBLISHING_STEPS.filter(({ key }) => key !== 'public' || checksPublic).map((step) => ({
    ...step,
    state:
      step.key === 'public' && eligibility === 'public'
        ? 'done'
        : PUBLISHING_STATES[stage][step.key],
  }));
}
