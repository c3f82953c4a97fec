import { type Feature } from './feature';
import { eventListings } from './features/events';
import { people } from './features/people';
import { places } from './features/places';
import { signIn } from './features/sign-in';
import { terms } from './features/terms';

/** In the order in which their rows are made. */
export const FEATURES: readonly Feature[] = [signIn, terms, people, places, eventListings];
