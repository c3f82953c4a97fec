/*
 * Holds the picker's wording as constants, keyed by the same values the code branches on, so that
 * components look a text up instead of choosing it. `PICKER_COPY` is indexed by the target's kind,
 * `PICKER_NOTHING_COPY` by searching or browsing and then by scope.
 */
import { VADUVODU_MOST_EVENTS } from '@/vaduvodu/draft/draft-rules';

export const PICKER_PLAN_DAYS = "Your plan's days";
export const PICKER_ALL_UPCOMING = 'All upcoming';
export const PICKER_IN_THIS_VADUVODU = 'In this Vaduvodu';
/**
 * Built from the constant that the selection checks against, so the note can't name a different
 * limit.
 */
export const PICKER_CAP_NOTE = `A Vaduvodu holds up to ${VADUVODU_MOST_EVENTS} events.`;

/**
 * A new target kind needs an entry here with all four texts, since the title, line and hints are
 * read by kind.
 */
export const PICKER_COPY = {
  draft: {
    title: 'Add to your Vaduvodu',
    line: 'Upcoming events around here. Tap one to add it, and again to take it out.',
    checkedHint: 'Takes it out of your Vaduvodu',
    uncheckedHint: 'Adds it to your Vaduvodu',
  },
  saved: {
    title: 'Add to this Vaduvodu',
    line: 'Upcoming events around here. Choose some, then Add. Nothing changes until then.',
    checkedHint: 'No longer chosen to add',
    uncheckedHint: 'Chooses it to add to this Vaduvodu',
  },
} as const;

/** `widen` leads to all upcoming events. */
export const PICKER_NOTHING_COPY = {
  browsing: {
    all: {
      title: 'Nothing coming up around here',
      body: "Saltmere hasn't found anything coming up nearby.",
      widen: null,
    },
    plan: {
      title: "Nothing else on your plan's days",
      body: 'Nothing more is coming up around here on those days.',
      widen: 'See all upcoming',
    },
  },
  searching: {
    all: {
      title: 'Nothing matches that',
      body: 'No upcoming event around here says that.',
      widen: null,
    },
    plan: {
      title: 'Nothing matches that',
      body: "No event on your plan's days says that.",
      widen: 'Search all upcoming',
    },
  },
} as const;
