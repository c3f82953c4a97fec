import { type Feature } from './feature';
import { beaconCredit } from './features/beacon-credit';
import { businessPages } from './features/business-pages';
import { categoryPreference } from './features/category-preference';
import { communitySignals } from './features/community-signals';
import { confirmations } from './features/confirmations';
import { eventSources } from './features/event-sources';
import { eventListings } from './features/events';
import { favorites } from './features/favorites';
import { going } from './features/going';
import { hiding } from './features/hiding';
import { legalPages } from './features/legal-pages';
import { nearby } from './features/nearby';
import { people } from './features/people';
import { pictures } from './features/pictures';
import { places } from './features/places';
import { reports } from './features/reports';
import { signIn } from './features/sign-in';
import { terms } from './features/terms';
import { thumbsUp } from './features/thumbs-up';
import { tickets } from './features/tickets';
import { eventTimes } from './features/time-reports';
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
  categoryPreference,
  beaconCredit,
  communitySignals,
  hiding,
  reports,
  eventTimes,
  confirmations,
  eventSources,
  tickets,
  nearby,
  businessPages,
  weather,
  legalPages,
  pictures,
];
