/*
 * Holds the words for connecting a Facebook Page: a label for each connection status, a notice for
 * each way that connecting or a request can end, and the fixed copy of the screens. The first
 * three are tables keyed by types from the code that produces those values, so a caller looks up
 * the value it received instead of choosing a sentence. A value added to one of those types fails
 * the type check until it has words here.
 */
import { type ConnectResult } from '@/business-connections/connect-links';
import { type ConnectionStatus } from '@/data/business/connection-records';
import { type ConnectionsFailure } from '@/data/business/page-service-request';

/**
 * Labels for display only. Decisions belong on the status itself, since the wording may change.
 */
export const STATUS_LABEL: Record<ConnectionStatus, string> = {
  active: 'Connected',
  needs_reconnect: 'Needs reconnecting',
  disconnected: 'Disconnected',
};

/**
 * `choose` has no notice, because it isn't an ending: the member still has to pick from the listed
 * Pages. A caller has to deal with it first, and the narrowed type then allows the lookup. The
 * sentences for `cancelled`, `expired` and `error` promise that nothing changed, so they fit only
 * where no connection was made or altered.
 */
export const RESULT_NOTICE: Record<Exclude<ConnectResult, 'choose'>, string> = {
  cancelled: "You didn't finish connecting. Nothing changed.",
  expired: 'That connection took too long and expired. Nothing changed. Try connecting again.',
  no_pages: "Facebook didn't list any Pages you manage.",
  error: 'Something went wrong while connecting to Facebook. Nothing changed. Try again.',
};

/**
 * `network` and `provider_unavailable` name different ends of the line: the first means that
 * Saltmere wasn't reached, the second that Facebook wasn't. Swapping them would send the member to
 * check a connection that works. `conflict` and `not_found` are worded without naming the thing
 * concerned, so they fit any request that can fail this way.
 */
export const FAILURE_NOTICE: Record<ConnectionsFailure, string> = {
  signed_out: 'Sign in again on Account to manage your connections.',
  bad_request: 'That didn’t go through. Try again.',
  forbidden:
    'Imports for this Page are managed by another Saltmere account, so only that account can change them.',
  not_found: 'That isn’t available anymore. Try again.',
  needs_reconnect: 'Facebook needs you to reconnect this Page.',
  conflict: 'That has already changed. Go back to your Page to see the latest.',
  rate_limited: "You've tried a lot just now. Wait a little, then try again.",
  provider_unavailable: "Couldn't reach Facebook. Try again.",
  not_configured: 'Connecting a Facebook Page isn’t available right now.',
  network: "Couldn't reach Saltmere. Check your connection and try again.",
  unexpected: 'Something went wrong. Try again.',
};

/**
 * `as const` keeps the exact strings as types and makes the object and its bullet list read-only
 * to the type checker. Some sentences occur more than once and have to be changed together:
 * `accountRowDetail` equals `introHeadline`, and `needsReconnectClosedLine` ends with the whole of
 * `connectClosed`. That closed line replaces `needsReconnectLine` where reconnecting can't be
 * offered, so it doesn't ask for it. The copy also makes promises, such as that Saltmere never
 * posts for the member and doesn't save the pictures; the behaviour has to keep to them.
 */
export const BUSINESS_CONNECTIONS_COPY = {
  title: 'Your Facebook Page',
  subtitle: 'For businesses and organizers',
  accountRowTitle: 'Connect your Facebook Page',
  accountRowTitleConnected: 'Your Facebook Page',
  accountRowDetail: 'Keep posting on Facebook. We’ll bring your events to Saltmere.',
  accountRowHint: 'Opens your Facebook Page’s events on Saltmere',

  introHeadline: 'Keep posting on Facebook. We’ll bring your events to Saltmere.',
  introBullets: [
    'Connect a Page you manage.',
    'Saltmere reads each post’s caption and picks out the event’s name, date, time and place. If you choose, it can read your flyers too.',
    'It skips anything already listed, then publishes your events automatically.',
    'Keep posting on Facebook as usual. There’s nothing to post twice, and Saltmere never posts for you.',
    'If something essential can’t be worked out, Saltmere asks you for just that.',
  ],
  intro:
    'Saltmere reads the public event announcements on these Pages. Keep posting on Facebook as usual. Saltmere never posts for you.',
  connectedHeading: 'Connected Pages',
  connectAnother: 'Connect another Page',
  openPage: 'Manage imports',
  openPageHint: 'Opens this Page’s imports: its place, its events and what needs your attention',
  noConnections: 'No Pages connected yet.',
  connect: 'Connect a Facebook Page',
  connectHint: 'Opens Facebook to choose a Page you manage',
  loadingConnections: 'Checking your connections…',
  connectionsFailed: "Couldn't load your connections. Try again.",
  tryAgain: 'Try again',

  signedOutTitle: 'Sign in to connect a Page',
  signedOutBody:
    'Your Facebook Page connects to your Saltmere account. Sign in on Account, then come back here.',
  signIn: 'Sign in',
  anonymousBody:
    'Connecting a Facebook Page needs a Saltmere account signed in with email or Google.',
  unavailable: 'Connecting a Facebook Page isn’t available in this version of Saltmere.',
  unsupportedBuild: "This version of Saltmere can't connect a Facebook Page.",
  connectClosed: 'Connecting a Facebook Page isn’t open to every business yet.',

  opening: 'Opening Facebook…',
  chooseHeading: 'Choose the Pages to connect',
  chooseBody: 'Facebook listed these Pages you manage. Choose the ones Saltmere should read.',
  cannotRead: 'Facebook didn’t give Saltmere permission to read this Page’s posts.',
  connectSelected: 'Connect selected',
  cancel: 'Cancel',
  discarded: 'Nothing was connected.',
  pendingExpired: 'That list of Pages expired. Connect again to choose.',

  previewPosts: 'Preview recent posts',
  hidePosts: 'Hide posts',
  reconnect: 'Reconnect',
  reconnectHint: 'Opens Facebook to connect this Page again',
  disconnectedLine: 'Saltmere no longer reads this Page.',
  needsReconnectLine:
    'Facebook stopped accepting Saltmere’s access to this Page. Reconnect to keep it working.',
  needsReconnectClosedLine:
    'Facebook stopped accepting Saltmere’s access to this Page. Connecting a Facebook Page isn’t open to every business yet.',
  connectedOn: 'Connected',
  lastChecked: 'Last checked',
  notCheckedYet: 'Not checked yet',

  postsLoading: 'Reading recent posts…',
  postsEmpty: 'No recent posts from this Page.',
  postsError: "Couldn't reach Facebook. Try again.",
  postsNeedsReconnect:
    'Facebook needs you to reconnect this Page before Saltmere can read its posts.',
  postsNotFound: 'This connection isn’t available anymore.',
  postsSignedOut: 'Sign in again to preview posts.',
  loadMore: 'Load more',
  loadMoreFailed: "Couldn't load more posts. Try again.",
  openOnFacebook: 'Open on Facebook',
  showMore: 'Show more',
  showLess: 'Show less',
  picturesNote: 'Facebook pictures are shown here for preview only. Saltmere doesn’t save them.',
  fixtureBanner: 'Fixture data - not from Facebook',
  noPostTime: 'Posting time not given',
  emptyPost: 'This post has no words or pictures Saltmere can show.',
  candidatesToggle: 'Preview event candidates',
  candidatesHide: 'Hide event candidates',
  candidatesBanner: 'Preview only - nothing is published',
  candidateUnknown: 'Unknown',
} as const;
