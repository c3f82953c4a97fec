/*
 * Holds the sentences a member sees when a post is stopped, refused or left undecided. The form
 * says the first itself, and the posting code picks from the others by what went wrong.
 */
import { LINK_PROBLEM } from '@/beacon/typed/draft-problems';
import { POSTING_RESTRICTED_NOTE } from '@/cards/community/community-words';
import { type TypedBeaconRefusal } from '@/data/beacons/typed-beacon';

/**
 * For a signed-in member when there is no repository to post through.
 */
export const POSTING_UNAVAILABLE = 'Posting isn’t available right now. Your details are saved.';

/**
 * Said before anything is sent; 'terms-required' below is for a refusal by the backend.
 */
export const TERMS_FIRST = 'Accept the Saltmere Terms of Use to post this. Your details are saved.';

/**
 * By now the backend holds the post, and only the reading of the listings failed.
 */
export const LISTED_UNKNOWN =
  'Your Vedude is saved, but Saltmere couldn’t check what’s listed there. Try again.';

/**
 * Typed as a full record, so a new kind of refusal does not compile until it has a sentence. After
 * 'key-taken' the draft gets a new client key, so trying again sends a different one.
 */
export const POST_REFUSALS: Record<TypedBeaconRefusal, string> = {
  'needs-account': 'Your sign-in has run out. Sign in again to post this. Your details are saved.',
  'daily-limit':
    'You’ve sent a lot of Beacons today. You can send more tomorrow. Your details are saved.',
  'terms-required': 'Accept the Saltmere Terms of Use, then post again.',
  'posting-restricted': POSTING_RESTRICTED_NOTE,
  incomplete: 'Add what’s happening, a day and a place, then post.',
  'venue-unavailable': 'That place can’t be chosen right now. Choose another, or type the place.',
  'invalid-link': LINK_PROBLEM,
  'description-too-long': 'Shorten the description, then post.',
  'invalid-category': 'Choose a category, then post.',
  'key-taken': 'That didn’t go through. Please try again.',
  unavailable:
    'That didn’t go through. Check your connection and try again. Your details are saved.',
};
