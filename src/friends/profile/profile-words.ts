/**
 * Holds the wording of the profile screens in one place, so that the screens and the helpers that
 * choose a sentence share it. All are fixed strings except MEMBER_FRIENDS_SINCE, which builds its
 * sentence from a month and year.
 */
export const MY_PROFILE_TITLE = 'Your profile';
export const MY_PROFILE_SUBTITLE = 'How you appear to people on Saltmere.';
export const MEMBER_PROFILE_TITLE = 'Profile';
export const PROFILE_EDIT_TITLE = 'Edit profile';
export const PROFILE_CREATE_TITLE = 'Create your profile';
export const PROFILE_EDIT_SUBTITLE = 'Your name, photo and how people find you.';

export const PROFILE_SIGNED_OUT =
  'Sign in to have a Saltmere profile. Browsing Saltmere never needs one.';
export const PROFILE_UNAVAILABLE = "Profiles aren't available in this build.";
export const PROFILE_LOAD_FAILED =
  "Couldn't load your profile. Check your connection and try again.";
/**
 * Serves one's own page through ProfileUnread and another member's through WHY_NO_PROFILE, so the
 * wording has to suit both.
 */
export const PROFILE_NEEDS_ACCOUNT = 'Your sign-in has ended. Sign in again on Account.';

export const PROFILE_NONE_TITLE = 'Set up your Saltmere profile';
export const PROFILE_NONE_BODY =
  'Your profile is how friends know you here: your name, a photo, and a line about you.';
export const PROFILE_FINDABLE = 'People can find you';
export const PROFILE_HIDDEN = 'Hidden from search';
export const PROFILE_ABOUT = 'About';
export const PROFILE_NO_PHOTO_HINT =
  'Add a photo so friends recognize you. Until then they see your initial.';

/**
 * WHY_NO_PROFILE uses it for 'not-found' and for 'profile-required', so a reader cannot tell the
 * two apart.
 */
export const MEMBER_NOT_FOUND = "This profile isn't available.";
export const MEMBER_LIMIT = 'That’s a lot of looking for one day. Try again tomorrow.';
export const MEMBER_LOAD_FAILED =
  "Couldn't load this profile. Check your connection and try again.";
/**
 * Expects the text ready made, as memberFacts builds it: "February 2026" gives "Friends since
 * February 2026".
 */
export const MEMBER_FRIENDS_SINCE = (monthAndYear: string) => `Friends since ${monthAndYear}`;
export const MEMBER_REQUESTED = 'Request sent';
export const MEMBER_ASKED_YOU = 'Wants to be your friend';
export const MEMBER_SELF = 'This is you';

export const LIKED_TITLE = 'Upcoming events I like';
export const LIKED_SHARED = 'Shared on your profile';
export const LIKED_PRIVATE = 'Visible only to you · Turn on sharing';
export const LIKED_EMPTY =
  'Give an upcoming event a Thumbs Up and it shows here. Past events drop off by themselves.';
