/*
 * Chooses the words of the posted page from the path, the outcome and the hold. Each outcome has
 * its own case and there is no default, so a new outcome needs a case here before it has any
 * words.
 */
import { type ContributionPostedParams } from '@/beacon/contribution/posted-link';
import { BEACON_HOLD_COPY } from '@/beacon/lifecycle';
import { formatBeaconDay } from '@/beacon/when/beacon-days';

/**
 * Kept apart from PostedWords because it depends on repeated alone and can stand above any
 * outcome.
 */
export const EARLIER_TRY_STANDS =
  'Your earlier try had already gone through. If you changed anything after it, those changes weren’t saved.';

export interface PostedWords {
  title: string;
  sentence: string;
  /**
   * Set only for a held event.
   */
  note?: string;
  /** What is held has no page to open. */
  openLabel?: string;
  manageLabel: string;
}

export function postedWords({
  path,
  outcome,
  details,
  hold,
}: ContributionPostedParams): PostedWords {
  const business = path === 'business';
  const manageLabel = business ? 'Your business' : 'My Beacons';
  const day = formatBeaconDay(details.date);

  switch (outcome) {
    case 'live':
      return {
        title: business ? 'Your event is live' : 'Your Vedude is live',
        sentence: business
          ? `Everyone can see it now. Find it in the Feed on ${day}, and on your business page.`
          : `Everyone can see it now, as a Virevedur Ediviz. Find it in the Feed on ${day}.`,
        openLabel: 'Open event',
        manageLabel,
      };
    case 'held':
      // A missing hold counts as 'pending', in the title as in the sentence: both say that
      // publishing is under way. Another hold, such as 'held', gives 'Not live yet' and its own
      // copy.
      return {
        title: hold && hold !== 'pending' ? 'Not live yet' : 'Publishing your Vedude',
        sentence: BEACON_HOLD_COPY[hold ?? 'pending'],
        note: `Nobody else can see it until it's live. You'll find it in ${manageLabel}.`,
        manageLabel,
      };
    // The copy follows the outcome here, and hold is not looked at.
    case 'already-listed':
      return {
        title: 'Already on Saltmere',
        sentence: `${BEACON_HOLD_COPY['already-listed']} Nothing new was added.`,
        openLabel: 'Open existing event',
        manageLabel,
      };
  }
}
