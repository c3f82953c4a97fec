/*
 * Holds the wording of the card for planning with friends and of its explainer. The promise and
 * the way events are counted come from the draft's own words, so they read the same in both
 * places.
 */
import { VADUVODU_PROMISE, vaduvoduEventCount } from '@/vaduvodu/draft/draft-words';

export const PLAN_WITH_FRIENDS_TITLE = 'Plan with friends';
export const PLAN_WITH_FRIENDS_LINE = VADUVODU_PROMISE;
export const PLAN_WITH_FRIENDS_ADD = 'Add to your Vaduvodu';
export const PLAN_WITH_FRIENDS_SEND = 'Send this event';
export const PLAN_WITH_FRIENDS_SEND_HINT = "Opens the share sheet with this event's link";
export const PLAN_WITH_FRIENDS_EXPLAINER_TOGGLE = 'Going, Saved or Vaduvodu?';
export const PLAN_WITH_FRIENDS_EXPLAINER_SHOW_HINT = 'Shows what each one does';
export const PLAN_WITH_FRIENDS_EXPLAINER_HIDE_HINT = 'Hides it again';

export const PLAN_WITH_FRIENDS_EXPLAINER = [
  { term: 'Going', meaning: 'counts you in. Others, friends too, see at most a total, never who.' },
  { term: 'Saved', meaning: 'your own private list. Only you see what you save.' },
  {
    term: 'Vaduvodu',
    meaning: 'a set of ideas to share with someone. Nothing is shared until you share its link.',
  },
] as const;

/**
 * The count appears from two up: 0 and 1 both give 'Open your Vaduvodu'. The joint is a dot in the
 * visible label and a comma in the one read aloud.
 */
const openWords = (count: number, joint: string) =>
  count > 1 ? `Open your Vaduvodu${joint}${vaduvoduEventCount(count)}` : 'Open your Vaduvodu';

export const planWithFriendsOpenLabel = (count: number) => openWords(count, ' · ');
export const planWithFriendsOpenAccessibilityLabel = (count: number) => openWords(count, ', ');
