/*
 * Holds the sentences for finding people and for the options about being found, including one note
 * for each way a save of those options can end.
 */
import { BIO_MAX, type OptionsSaveOutcome } from '@/data/members/friend-discovery-repository';

export const DISCOVERABLE_LABEL = 'Let other Saltmere members find me';
export const DISCOVERABLE_HINT =
  'Members can find you by your display name. Never by email or phone.';
export const BIO_LABEL = 'About you (only your friends see this)';

export const FIND_PEOPLE_TITLE = 'Find people';
export const FIND_PEOPLE_HINT = 'Search by name, nickname, or @username.';
/**
 * Shown in place of `FIND_PEOPLE_HINT` while the search by name is not open.
 */
export const FIND_PEOPLE_USERNAME_HINT = 'Search by their exact @username.';
/**
 * Also the answer when the only match was the member who is searching, as results leave oneself
 * out.
 */
export const FIND_PEOPLE_NONE = 'No one found by that name, nickname or username.';
export const FIND_PEOPLE_LIMIT = 'That’s a lot of searching for one day. Try again tomorrow.';
export const FIND_PEOPLE_FAILED = 'Searching didn’t work. Check your connection and try again.';

export const OPTIONS_FINISH_AFTER_TERMS =
  'Accept the Saltmere Terms of Use to finish. This saves as soon as you do.';

/**
 * The `Record` type demands a note for every outcome, so a new outcome fails the type check until
 * it has its words here.
 */
export const OPTIONS_SAVE_NOTES: Record<OptionsSaveOutcome, string> = {
  saved: 'Saved.',
  'bio-invalid': `Keep it to one line of up to ${BIO_MAX} characters.`,
  'terms-required': 'Accept the Saltmere Terms of Use, then save again.',
  'posting-restricted': 'This account can’t change its profile right now.',
  'not-open': 'This isn’t available yet.',
  'profile-required': 'Choose your name and handle first.',
  failed: 'That didn’t save. Check your connection and try again.',
};
