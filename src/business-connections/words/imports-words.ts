/*
 * Holds the fixed words of the import screens: a label for each status an imported announcement
 * can have, and the copy for setting up a place, reading flyers, managing imports and answering
 * what is missing. Sentences that need a count or a name are built in the line words, which take
 * their general button label from here. The preview of an unpublished event takes its banner from
 * here too. There is no logic, so choosing between related sentences is left to the screens.
 */
import { type ImportItemStatus } from '@/data/business/imports-records';

/**
 * `dismissed` and `not-event` share one label, so the words can't tell them apart: the first is an
 * announcement that was set aside, the second a status of its own. Code that has to distinguish
 * them must compare the status. The record type demands a label for each status, so a new one
 * can't reach a screen without words.
 */
export const ITEM_STATUS_LABEL: Record<ImportItemStatus, string> = {
  published: 'On Saltmere',
  'needs-detail': 'Needs a detail',
  'waiting-place': 'Waiting for your place',
  ready: 'Ready - lists on the next check',
  'already-listed': 'Already on Saltmere',
  withdrawn: 'No longer listed',
  dismissed: 'Not an event',
  suppressed: 'Removed by you',
  'test-held': 'Test post - not listed',
  'not-event': 'Not an event',
  past: 'Already happened',
};

/**
 * Some entries lean on others and have to change with them. `placeOtherVenue` sends the member to
 * “Different places” in “Change place”, which are the opening words of `placeOrganizer` and the
 * label `changePlace`. `allDay` and `noSetTime` say the same for an answer and for a choice.
 * Entries ending in `Closed` are for when connecting isn't open, and so don't invite the member to
 * connect. `setupDisclosure` and the flyer texts state what is read, published and sent to an AI
 * service; a change in that behaviour has to change them too.
 */
export const IMPORTS_COPY = {
  loadingPage: 'Checking your Page…',
  pageLoadFailed: "Couldn't load this Page's imports. Try again.",
  pageNotFound: 'This Page isn’t connected to your Saltmere account.',
  pageDisconnected:
    'Saltmere no longer reads this Page. Connect it again to bring its events back.',
  pageDisconnectedClosed:
    'Saltmere no longer reads this Page. Connecting a Facebook Page isn’t open to every business yet.',
  connectAgain: 'Connect a Facebook Page',
  backToPages: 'Back to your Pages',

  placeStep: 'Last step',
  placeHeading: 'Where do your events happen?',
  placeBody:
    'Saltmere lists your events at the place you choose. This only says where they happen; it doesn’t change who owns or runs the place.',
  placeMatchesPage: 'Matches your Facebook Page’s address',
  placeSearchLabel: 'Search for your place',
  placeSearchPlaceholder: 'Name of your place',
  placeSearch: 'Search',
  placeSearchHint: 'Looks for places on Saltmere with this name',
  placeLoading: 'Looking for your place…',
  placeNoResults: 'No places on Saltmere match that. Try another name, or add your place.',
  placeSuggestionsFailed: "Couldn't load places. Try again.",
  placeOrganizer: 'Different places (we’re an organizer or band)',
  placeOrganizerBody: 'Each announcement then needs to say where it happens.',
  placeNew: 'My place isn’t on Saltmere yet',
  placeNewBody: 'Saltmere lists it by its name and city until Saltmere reviews the place.',
  placeNewName: 'Place name',
  placeNewStreet: 'Street address',
  placeNewCity: 'City',
  placeNewIncomplete: 'Add the place’s name, street and city.',
  placeChooseFirst: 'Choose where your events happen.',
  placeFinish: 'Finish setup',
  placeFinishHint: 'Saves this place, turns on automatic imports and starts your first import',
  setupDisclosure:
    'Finishing setup turns on automatic imports. Saltmere will read this Page’s posts and publish the events it finds, without asking you to approve each one. You can pause or disconnect at any time.',
  placeSave: 'Save place',
  placeSaveHint: 'Saves where this Page’s events happen',
  placeCancel: 'Keep the current place',
  placeSaved: 'Place saved.',
  placeWaiting: 'Waiting for Saltmere to confirm your place',
  placeOtherVenue:
    'This post names a different place. This Page imports events at its own place only; choose Different places in Change place to import events elsewhere.',
  placeWaitingBody:
    'Saltmere checks this once for your Page. Until then, announcements wait here; none of them is lost.',

  summaryChecking: 'Reading your last 30 days of posts…',
  summaryCheckingDetail:
    'Saltmere is reading captions and flyers, picking out events and skipping anything already listed.',
  summaryHeading: 'You’re all set',
  summaryFuture:
    'From now on, the events you announce on Facebook will appear in Saltmere automatically. There’s nothing to post twice.',
  summaryWaitingPlace:
    'Automatic imports are on. Saltmere confirms your place once for each Page; after that your events start appearing, and none are lost while you wait.',
  summaryStillChecking:
    'Saltmere is still checking your posts. That can take a few minutes; what it finds will show up on this Page’s screen.',
  summaryNextDetail: 'Next: add the missing details, so those announcements can be listed.',
  summaryNextNothing:
    'Keep posting on Facebook as you do now. Saltmere checks your Page regularly.',
  seeEvents: 'See your events',

  inSaltmereHeading: 'How it looks in Saltmere',
  inSaltmerePreviewNote:
    'Preview from Saltmere’s development catalog. Test events are never published publicly.',
  previewLoading: 'Opening the event…',
  previewFailed: "Couldn't open this event. Try again.",
  previewBanner: 'Preview - Saltmere’s development catalog',

  statusHeading: 'Status',
  connected: 'Connected',
  needsReconnect: 'Needs reconnecting',
  importsOn: 'Imports on',
  importsPaused: 'Imports paused',
  importsOff: 'Imports off',
  notCheckedYet: 'Not checked successfully yet',
  checkingNow: 'Checking your posts now…',
  failingLine: 'Saltmere couldn’t check your Page lately. It will keep trying.',
  pausedLine:
    'Saltmere isn’t checking this Page while imports are paused. Events already on Saltmere stay listed.',
  offLine: 'Imports are off. Turn them on and Saltmere starts checking this Page’s posts.',
  onLine: 'The events you post on this Facebook Page come to Saltmere automatically.',
  needsReconnectShort: 'Facebook needs this Page connected again.',
  organizerLine: 'Your events happen at different places.',
  noPlaceLine: 'You haven’t said where your events happen yet.',

  flyerOnLabel: 'Read my flyers',
  flyerOnBody:
    'Saltmere sends the images on this Page’s posts to an AI service that reads the event details printed on them. They’re used only to list your events, and you can turn this off at any time.',
  flyerOffLabel: 'Stop reading my flyers',
  flyerOffBody:
    'Saltmere reads the images on this Page’s posts for event details. Turning this off keeps your caption imports running.',
  flyerTurnedOn: 'Saltmere will read the flyers on this Page’s posts.',
  flyerTurnedOff: 'Saltmere won’t read this Page’s images any more.',

  attentionHeading: 'Needs your attention',
  attentionReconnect:
    'Facebook stopped accepting Saltmere’s access to this Page. Reconnect to keep imports going.',
  attentionReconnectClosed:
    'Facebook stopped accepting Saltmere’s access to this Page, and connecting a Facebook Page isn’t open to every business yet.',
  nothingNeeded: 'Nothing needs your attention.',
  recentHeading: 'Recent imports',
  noImportsYet:
    'No events yet. When one of your posts announces an event, it shows up here after Saltmere checks your Page.',
  removedHeading: 'Removed',

  testPost: 'Test post',
  addDetail: 'Add the detail',
  addDetailHint: 'Opens the questions for what this announcement is missing',
  openEvent: 'See it on Saltmere',
  openEventHint: 'Opens the event as Saltmere shows it',
  removeEvent: 'Remove from Saltmere',
  removeEventHint: 'Asks before taking this event down',
  dismiss: 'Not an event',
  dismissHint: 'Asks before setting this announcement aside',
  seePost: 'See the post on Facebook',

  actionsHeading: 'Manage',
  checkNow: 'Check now',
  checkNowBody:
    'Reads your Page’s recent posts now, instead of waiting for the next regular check.',
  checkRequested: 'Saltmere is checking your posts. What it finds shows up here when it’s done.',
  checkTooSoon: 'Saltmere checked just now. Try again in a couple of minutes.',
  pause: 'Pause imports',
  pauseBody: 'Stops checking your posts. Events already on Saltmere stay listed.',
  resume: 'Resume imports',
  resumeBody: 'Saltmere starts checking your Page’s posts again.',
  turnOn: 'Turn on imports',
  changePlace: 'Change place',
  changePlaceBody: 'Changes where Saltmere lists your events from now on.',
  reconnect: 'Reconnect',
  reconnectBody: 'Opens Facebook to connect this Page again.',
  disconnect: 'Disconnect',
  disconnectBody:
    'Stops imports and removes Saltmere’s access. You choose what happens to events already listed.',
  managedElsewhere: 'Imports for this Page are managed by another Saltmere account.',
  managedElsewhereBody: 'You can see what’s imported, but only that account can change it.',

  paused: 'Imports paused.',
  resumed: 'Imports resumed.',
  turnedOn: 'Imports are on.',
  removed: 'Removed from Saltmere.',
  dismissed: 'Set aside. Saltmere won’t ask about it again.',

  detailTitle: 'Needs a detail',
  detailLoading: 'Reading this announcement…',
  knownHeading: 'What Saltmere already knows',
  knownTitle: 'Name',
  knownDate: 'Date',
  knownTime: 'Time',
  knownPlace: 'Place',
  knownPosted: 'Posted',
  notGiven: 'Not given yet',
  allDay: 'No set time / all day',
  askTitle: 'What is it called?',
  askDate: 'What day is it?',
  askStart: 'When does it start?',
  askPlace: 'Where does it happen?',
  noSetTime: 'No set time / all day',
  save: 'Save',
  saveHint: 'Adds these details. Saltmere lists the event when nothing else is missing.',
  incomplete: 'Answer each question to save.',
  savedPublished: 'Saved. It’s on Saltmere now.',
  savedWaiting: 'Saved. It will be listed once Saltmere confirms your place.',
  savedLater: 'Saved. Saltmere lists it after its next check.',
  notWaiting: 'This announcement isn’t waiting for a detail anymore.',
  backToPage: 'Back to your Page',
} as const;
