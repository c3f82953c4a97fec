/*
 * Keeps the sentences that the friends pages show, apart from the components that choose between
 * them. Most are fixed strings picked by the outcome of a read or an action. The two functions at
 * the end build the texts of a confirm dialog from the member it is about.
 */
import { shownName } from '@/data/members/member-names';
import { type MemberCard } from '@/data/members/member-records';
import { type ConfirmCopy } from '@/platform/dialogs/dialogs';

/**
 * Title and body are shown together, above the button that leads to creating a profile.
 */
export const FRIENDS_NEEDS_PROFILE_TITLE = 'Create your Saltmere profile first';
export const FRIENDS_NEEDS_PROFILE_BODY =
  'Friends uses your profile - your name, and an optional @username - so the people you add know it’s you.';
export const FRIENDS_SIGNED_OUT_TITLE = 'Sign in to add friends';
export const FRIENDS_SIGNED_OUT_BODY =
  "Friends needs a Saltmere account, so the people you add know it's really you. Browsing Saltmere never does.";
export const FRIENDS_UNAVAILABLE = "Friends isn't available in this build.";
export const FRIENDS_LOAD_FAILED = "Couldn't load Friends. Check your connection and try again.";
export const FRIENDS_LISTS_FAILED =
  "Couldn't load your friends and requests. Check your connection and try again.";
/**
 * Serves two cases: the profile read and the read of the lists can both end for want of an
 * account.
 */
export const FRIENDS_NEEDS_ACCOUNT =
  'Your sign-in has ended. Sign in again on Account to see Friends.';

export const ACTION_FAILED = "That didn't go through. Check your connection and try again.";
export const ACTION_NEEDS_ACCOUNT =
  'Your sign-in has ended. Sign in again on Account, then try again.';
/**
 * Also what is shown when blocking a member is answered with "limit".
 */
export const LOOKUP_LIMIT =
  "You've looked up as many new handles as Saltmere allows in a day. Try again tomorrow.";
export const REQUEST_LIMIT =
  "You've sent as many friend requests as Saltmere allows in a day. Try again tomorrow.";
export const REQUEST_GONE = 'That request is no longer there.';
export const MEMBER_GONE = 'No one has that handle any more.';
export const ALREADY_ASKED_YOU = 'They had already asked you, so you are friends now.';

// Of the older profile form.
export const PROFILE_TERMS_REQUIRED = 'Accept the Saltmere Terms of Use, then save again.';
export const PROFILE_FINISH_AFTER_TERMS =
  'Accept the Saltmere Terms of Use to finish. Your profile saves as soon as you do.';
export const PROFILE_RESTRICTED = "This account can't set up a profile right now.";
export const PROFILE_SAVE_FAILED = "Your profile didn't save. Check your connection and try again.";
export const PROFILE_NEEDS_ACCOUNT = 'Your sign-in has ended. Sign in again on Account, then save.';

/**
 * Just the fields that the texts need, so any record with these three will do.
 */
type Member = Pick<MemberCard, 'displayName' | 'nickname' | 'handle'>;

export function removeFriendCopy(member: Member): ConfirmCopy {
  const name = shownName(member);
  const who = member.handle ? `${name} (@${member.handle})` : name;
  return {
    title: `Remove ${name}?`,
    message: `You and ${who} won't be friends any more. Saltmere doesn't notify them.`,
    confirmLabel: 'Remove',
  };
}

export function blockMemberCopy(member: Member): ConfirmCopy {
  const name = shownName(member);
  const whom = member.handle ? `@${member.handle}` : name;
  return {
    title: `Block ${name}?`,
    message: `You won't be friends, any requests between you end, and neither of you can find or ask the other. ${whom} isn't told. You can unblock them on this page later.`,
    confirmLabel: 'Block',
  };
}
