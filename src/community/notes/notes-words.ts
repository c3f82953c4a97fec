/*
 * Holds the fixed wording of the community section and its composer, with two labels built from a
 * name and a table that turns each way a post can fail into a sentence.
 */
import { CONTRIBUTION_RESTRICTED } from '@/community/failure-words';
import { type AddCommentFailure } from '@/data/community/event-comments-repository';

export const COMMUNITY_TITLE = 'Community';
export const COMMUNITY_KICKER = 'From Saltmere locals';
export const COMMUNITY_SUBTITLE = 'Local notes, updates and confirmations.';
export const COMMUNITY_SIGN_IN =
  'Know something useful about this event? Sign in to add a local note.';
export const COMMUNITY_COMPOSER_LABEL = 'Add a local note';
export const COMMUNITY_PLACEHOLDER = 'Parking, timing, what to expect…';
export const COMMUNITY_POST = 'Post';
export const COMMUNITY_THANKS = 'Thanks — your note is live.';
export const COMMUNITY_CANCEL = 'Cancel';
export const POSTING_AS_MEMBER = 'Posting as “A Saltmere member”';
export const PROMPT_WHO = 'Know who’s playing?';
export const PROMPT_WHO_PLACEHOLDER = 'Who’s playing? Name the band or performer…';
/**
 * Takes the place of the 'unavailable' sentence when a reply is refused, since there it is the
 * answered note that is missing and not the event.
 */
export const NOTE_GONE = 'That note isn’t here anymore.';

export const replyingToLabel = (who: string) => `Replying to ${who}`;
export const showNameLabel = (name: string) => `Show my name (${name})`;

/**
 * The record type makes a new failure without words a type error. 'terms-required' is left out
 * because it asks for acceptance of the terms instead of showing a problem; 'too-long' is added
 * because the composer finds it before anything is sent.
 */
export const COMMUNITY_PROBLEM: Readonly<
  Record<Exclude<AddCommentFailure, 'terms-required'> | 'too-long', string>
> = {
  invalid: 'Notes are one line of up to 500 characters.',
  'too-long': 'That’s over 500 characters — trim it a little.',
  duplicate: 'You already posted that note.',
  'not-open': 'Local notes open here soon.',
  restricted: CONTRIBUTION_RESTRICTED,
  'rate-limited': 'That’s the most notes for today. Try again tomorrow.',
  unavailable: 'This event can’t take notes right now.',
  'needs-account': 'Sign in to add a local note.',
  failed: 'Couldn’t post that. Try again.',
};
