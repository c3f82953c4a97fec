/**
 * Holds the wording of the profile editor: labels, hints, photo notes, the outcomes of saving and
 * the problems under fields. The limits in these texts are typed out as numbers, while the checks
 * take theirs from member-text, so a changed limit has to be changed here too.
 */
export const NAME_GROUP_HINT = 'Your real name. People can search for it when discovery is on.';
export const FIRST_NAME_LABEL = 'First name';
export const LAST_NAME_LABEL = 'Last name (optional)';
export const NICKNAME_LABEL = 'Nickname (optional)';
export const NICKNAME_HINT =
  'Shown on your comments and to other members instead of your real name. It doesn’t hide your real name from search while discovery is on.';
export const USERNAME_LABEL = 'Username (optional)';
export const USERNAME_HINT =
  'A unique @username people can look up exactly. Separate from your nickname.';
export const ABOUT_LABEL = 'About you (optional)';
export const ABOUT_HINT = 'One line. Only your friends see it.';
export const ABOUT_PLACEHOLDER = 'Coast music fan, always at the Friday shows';
export const FIND_ME_LABEL = 'Let people find me';
/**
 * Stands under the switch while it is on; FIND_ME_OFF replaces it as soon as the draft changes,
 * before anything is saved.
 */
export const FIND_ME_ON = 'People can find you by your name, your nickname, or your @username.';
export const FIND_ME_OFF =
  'People who don’t know you can’t find you by your name, nickname or @username. Your friends and requests stay, and you can still send requests.';
/**
 * For a saved profile whose nameConfirmed is false.
 */
export const SPLIT_NOTE =
  'Saltmere split the name you gave before into first and last. Check it’s right.';
/**
 * Appears only when no profile is saved yet and the sign-in offered a name.
 */
export const PREFILL_NOTE = 'Filled in from your sign-in. Change anything you like.';
export const NOT_LIVE = 'The new profile isn’t live yet. Nothing was changed.';

export const PHOTO_LABEL = 'Profile photo';
export const PHOTO_CHOOSE = 'Choose a photo';
/**
 * Replaces PHOTO_CHOOSE whenever the card has a photo to show, saved or just picked.
 */
export const PHOTO_REPLACE = 'Choose another';
export const PHOTO_USE_PROVIDER = (provider: string) => `Use my ${provider} photo`;
export const PHOTO_REMOVE = 'Remove photo';
export const PHOTO_HINT =
  'Friends, people with a request, and people who can find you see it. Location and other camera details are removed first.';
/**
 * Takes the place of PHOTO_HINT once the chosen file is the provider's own picture.
 */
export const PHOTO_PROVIDER_NOTE = (provider: string) =>
  `Your ${provider} photo. Saving keeps a copy on Saltmere so friends can see it.`;
export const PHOTO_PICK_FAILED = 'That photo couldn’t be opened. Try another.';
export const PHOTO_UNSUPPORTED = 'Choose a JPEG or PNG photo.';
export const PHOTO_TOO_LARGE = 'That photo is over 5 MB. Choose a smaller one.';
/**
 * This and PHOTO_REFUSED tell the member that the profile did save, so they are true only after
 * that step has succeeded.
 */
export const PHOTO_SAVE_FAILED =
  'Your profile saved, but the photo didn’t. Check your connection and try again.';
export const PHOTO_REFUSED = 'Your profile saved, but Saltmere couldn’t keep that photo right now.';

export const SAVE_TERMS_REQUIRED = 'Accept the Saltmere Terms of Use, then save again.';
/**
 * Promises that saving goes on by itself after acceptance, whereas SAVE_TERMS_REQUIRED asks for
 * another press of Save; the two aren't interchangeable.
 */
export const SAVE_AFTER_TERMS =
  'Accept the Saltmere Terms of Use to finish. Your profile saves as soon as you do.';
export const SAVE_RESTRICTED = "This account can't change its profile right now.";
export const SAVE_FAILED = "Your profile didn't save. Check your connection and try again.";
export const SAVE_NEEDS_ACCOUNT = 'Your sign-in has ended. Sign in again on Account, then save.';

/**
 * Comes before NAME_REFUSED: an empty first name gets this line even if the last name breaks a
 * rule.
 */
export const FIRST_NAME_MISSING = 'Add your first name.';
/**
 * "In all" because the first and last name are checked together.
 */
export const NAME_REFUSED = 'Keep your name to 40 characters in all, with no @.';
export const NICKNAME_REFUSED = 'Keep your nickname to 40 characters, with no @.';
export const NICKNAME_RESERVED = 'That nickname reads as Saltmere’s own. Choose another.';
export const USERNAME_SHAPE = 'Use 3 to 20 letters, numbers or underscores.';
export const USERNAME_RESERVED = 'That username is kept for Saltmere. Choose another.';
export const USERNAME_TAKEN = 'That username is taken. Try another.';
/**
 * One text for whatever aboutProblem finds and for a refusal of "bio-invalid".
 */
export const ABOUT_REFUSED = 'Keep it to one line of up to 160 characters.';

export const LIKED_SWITCH_LABEL = 'Show upcoming events I like on my profile';
export const LIKED_SWITCH_ON =
  'Other Saltmere members who can see your profile see the upcoming events you’ve given a Thumbs Up. Your Favorites stay private.';
/**
 * Shown while the switch is off.
 */
export const LIKED_SWITCH_OFF =
  'Off: only you see them. Turning this off never removes a Thumbs Up, and your Favorites always stay private.';
