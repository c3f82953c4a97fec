/**
 * Holds the wording for making, sharing, copying and reopening a link, and two tables that turn a
 * state into a sentence. SentPanel picks from one by the link's standing, and useLinkMaking picks
 * from the other by what kept a link from being made. The keys of the second table are also the
 * type of those problems, so they act as program values and not just as text.
 */
export const VADUVODU_CREATE_LINK = 'Create share link';
export const VADUVODU_SEND_AS_NEW = 'Create a new share link';
export const VADUVODU_CREATING_LINK = 'Creating link';
export const VADUVODU_CREATE_LINK_HINT =
  'Creates a link for these events and opens the share sheet';
export const VADUVODU_SEND_AS_NEW_HINT =
  'Creates a second Vaduvodu with a new link and opens the share sheet';
/**
 * The number is written out here, while createLink compares with VADUVODU_MOST_EVENTS. A change to
 * that limit has to be made in this sentence too.
 */
export const VADUVODU_TOO_MANY =
  'A Vaduvodu holds up to 100 events. Take some out, then try again.';
export const VADUVODU_LINK_READY = 'Link ready';
export const VADUVODU_LINK_READY_BODY =
  "Share it or copy it whenever you're ready. Nothing goes out until you do.";
/**
 * Also the title of SentPanel when sentOnLabel has no label for the time.
 */
export const VADUVODU_LINK_CREATED = 'Link created';
export const VADUVODU_SHARED_STATE =
  "Anyone with this link can open it. Saltmere can't tell whether it reached them.";
export const VADUVODU_SHARE_LINK = 'Share link';
export const VADUVODU_SHARE_LINK_HINT = 'Opens the share sheet with this link';
export const VADUVODU_COPY_LINK = 'Copy link';
export const VADUVODU_LINK_COPIED = 'Link copied';
export const VADUVODU_COPY_LINK_HINT = 'Copies this link so you can paste it anywhere';
export const VADUVODU_COPY_FAILED = "Couldn't copy the link. Try Share link instead.";
export const VADUVODU_READY_OPEN_THIS = 'Open this Vaduvodu';
export const VADUVODU_READY_OPEN_THIS_HINT =
  'Opens it in My Vaduvodus, to change it or see who is in';
export const VADUVODU_MANAGE_NOTE = 'Open it any time to change it or stop sharing it.';
export const VADUVODU_READY_FRIEND_NOTE =
  "To send it to a friend in Saltmere, change it, or see who's in, open it in My Vaduvodus.";
export const OPEN_MY_VADUVODUS_LABEL = 'Open My Vaduvodus';
export const MY_VADUVODUS_HINT =
  'Opens the Vaduvodus you made links for, to send one to a friend or see who is in';
/**
 * Shown when the saved Vaduvodu can be edited but saving its name was refused, so another try from
 * here makes sense.
 */
export const VADUVODU_NAME_NOT_SAVED =
  "Your link is ready, but its name didn't save. Tap Name it to try again.";
/**
 * Shown when the Vaduvodu couldn't be identified or can't be edited. It is also what gets told
 * once the screen has closed, whatever the cause, since there is no "Name it" to tap then.
 */
export const VADUVODU_NAME_NOT_SAVED_MINE =
  "Your link is ready, but its name didn't save. You can name it in My Vaduvodus.";
/**
 * Stands in while the link's standing is null, so it says nothing about whether the link still
 * opens.
 */
export const VADUVODU_SENT_BODY =
  'You already created a link for these events. Creating another makes a new one.';
export const VADUVODU_SENT_OPEN = 'Open in My Vaduvodus';
export const VADUVODU_SENT_OPEN_HINT =
  'Opens the Vaduvodu you made, to share it again, send it to a friend or change it';
export const VADUVODU_SENT_GONE_NOTE =
  'The Vaduvodu you made with these events is no longer in My Vaduvodus.';
export const VADUVODU_PLAN_NOT_BOOKING =
  "A Vaduvodu is a plan to share. It doesn't book or reserve anything, or mark anyone as going.";

/**
 * Indexed by VaduvoduStanding, so a new standing needs an entry here. `stopped` and `changed` are
 * worked out in standingOf. A link made of three events whose Vaduvodu now lists two, with no
 * notices and none unavailable, counts as `changed`, because 2 is not 3.
 */
export const VADUVODU_SENT_STANDING_BODY = {
  active:
    'You already created a link for these events, and it still works. Creating another makes a new one.',
  changed:
    'You already created a link for these events. What it shows has changed since; creating another makes a new one.',
  expired:
    'You already created a link for these events. It has expired; creating another makes a new one.',
  unavailable:
    'You already created a link for these events. Nothing in it can be shared anymore; creating another makes a new one.',
  stopped:
    'You already created a link for these events, then stopped sharing it, so it no longer opens. Creating another makes a new one.',
} as const;

/**
 * `name` is set before anything is sent, `nothing` and `too-many` come from createLink before it
 * asks the backend, and `sign-in` can come from either side. The backend's other refusals are
 * passed on unchanged, so their spelling has to match these keys. `failed` also covers whatever
 * was thrown on the way.
 */
export const SEND_PROBLEM_TEXT = {
  name: "Saltmere can't use that name. Change it or clear it, then try again.",
  'sign-in': 'Sign in to create a share link. Your events stay right here.',
  nothing: "This Vaduvodu doesn't have any available events to share.",
  'too-many': VADUVODU_TOO_MANY,
  unavailable:
    'One or more of these events can no longer be shared. Remove the ones marked as over, then try again.',
  limit: "You've made a lot of links today. Try again tomorrow.",
  failed: "Couldn't create your link. Your events are still here.",
} as const;

/**
 * Taken from the table, so a problem can't be added without a text for it. Of those createLink
 * returns, only `failed` makes makeLink keep the time of the attempt, and the next one then looks
 * for a lost link first.
 */
export type VaduvoduSendProblem = keyof typeof SEND_PROBLEM_TEXT;
