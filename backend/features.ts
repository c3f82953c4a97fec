import { type Feature } from './feature';
import { beaconCredit } from './features/beacons/beacon-credit';
import { beaconInbox } from './features/beacons/beacon-inbox';
import { beacons } from './features/beacons/beacons';
import { sampleFlyers } from './features/beacons/sample-flyers';
import { typedBeacons } from './features/beacons/typed-beacons';
import { businessDashboard } from './features/business/dashboard';
import { firstBusinesses } from './features/business/first-businesses';
import { businessMedia } from './features/business/media';
import { businessPages } from './features/business/pages';
import { businessPublishing } from './features/business/publishing';
import { capabilities } from './features/capabilities';
import { categoryPreference } from './features/category-preference';
import { communitySignals } from './features/community/community-signals';
import { confirmations } from './features/community/confirmations';
import { hiding } from './features/community/hiding';
import { eventTimes } from './features/community/time-reports';
import { eventSources } from './features/event-sources';
import { eventListings } from './features/events';
import { localFacebook } from './features/facebook/connecting';
import { firstPages } from './features/facebook/first-pages';
import { pageService } from './features/facebook/page-service';
import { friends } from './features/friends/friendships';
import { memberPhotos } from './features/friends/member-photos';
import { otherMembers } from './features/friends/other-members';
import { ownProfiles } from './features/friends/profiles';
import { legalPages } from './features/legal-pages';
import { map } from './features/map';
import { favorites } from './features/marks/favorites';
import { going } from './features/marks/going';
import { thumbsUp } from './features/marks/thumbs-up';
import { movies } from './features/movies';
import { nearby } from './features/nearby';
import { firstNotes } from './features/notes/first-notes';
import { notes } from './features/notes/notes';
import { notifications } from './features/notifications';
import { people } from './features/people';
import { pictures } from './features/pictures';
import { places } from './features/places';
import { reports } from './features/reports';
import { signIn } from './features/sign-in';
import { terms } from './features/terms';
import { tickets } from './features/tickets';
import { firstVaduvodus } from './features/vaduvodus/first-vaduvodus';
import { ownVaduvodus } from './features/vaduvodus/owning';
import { vaduvoduPlans } from './features/vaduvodus/plans';
import { sentVaduvodus } from './features/vaduvodus/sending';
import { weather } from './features/weather';

/** In the order in which their rows are made: marks stand on events, events on places. */
export const FEATURES: readonly Feature[] = [
  signIn,
  terms,
  people,
  places,
  eventListings,
  favorites,
  thumbsUp,
  going,
  ownProfiles,
  memberPhotos,
  friends,
  otherMembers,
  categoryPreference,
  beaconCredit,
  beacons,
  typedBeacons,
  beaconInbox,
  communitySignals,
  hiding,
  reports,
  eventTimes,
  confirmations,
  notifications,
  notes,
  firstNotes,
  eventSources,
  tickets,
  nearby,
  capabilities,
  ownVaduvodus,
  sentVaduvodus,
  vaduvoduPlans,
  firstVaduvodus,
  businessPages,
  businessMedia,
  businessPublishing,
  businessDashboard,
  firstBusinesses,
  pageService,
  localFacebook,
  firstPages,
  weather,
  movies,
  legalPages,
  map,
  pictures,
  sampleFlyers,
];
