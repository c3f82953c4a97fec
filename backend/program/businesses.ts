/*
 * Plans the businesses of the programme, who owns them, and a few of their events that are past,
 * postponed or cancelled. Owners are referred to by a checked key, but venues and businesses by
 * plain slugs, which the compiler does not compare with their tables.
 */
import { type BusinessFields } from '@/data/business/business-records';

import { type Listing } from './listing';

/**
 * Left without a type annotation so that its keys stay literal; the owner field below accepts just
 * these three.
 */
export const OWNERS = {
  nadia: { email: 'nadia.thibodeaux@saltmere.example', name: 'Nadia Thibodeaux' },
  owen: { email: 'owen.ladner@saltmere.example', name: 'Owen Ladner' },
  imogen: { email: 'imogen.saucier@saltmere.example', name: 'Imogen Saucier' },
};

interface PlannedBusiness {
  /**
   * One owner may hold several businesses: owen has two.
   */
  owner: keyof typeof OWNERS;
  /** Its usual place, whose logo and photo it shows. */
  venue?: string;
  /**
   * What a business leaves out is simply absent: Saltgrass Clay has neither phone nor hours, and
   * hours take free labels such as "Tue–Thu" or "Hours".
   */
  fields: BusinessFields;
}

/** By slug. */
export const BUSINESSES: Record<string, PlannedBusiness> = {
  'tidewrack-brewing': {
    owner: 'nadia',
    venue: 'tidewrack-brewing',
    fields: {
      name: 'Tidewrack Brewing Company',
      category: 'restaurant-bar',
      description: 'Twelve taps in an old net shed, with a yard for dogs and food trucks.',
      phone: '(228) 555-0142',
      website: 'https://tidewrack-brewing.example',
      hours: { 'Tue–Thu': '4–10 PM', 'Fri–Sat': 'noon–midnight', Sun: 'noon–8 PM' },
    },
  },
  'live-oak-social': {
    owner: 'owen',
    venue: 'live-oak-social',
    fields: {
      name: 'Live Oak Social',
      category: 'restaurant-bar',
      description: 'Brunch, wine and a band under three old oaks.',
      phone: '228-555-0177',
      website: 'https://live-oak-social.example',
      facebookUrl: 'https://www.facebook.com/liveoaksocial.example',
      hours: { Hours: 'Wed–Sun, 10 AM–10 PM' },
    },
  },
  'captain-elbys': {
    owner: 'owen',
    venue: 'captain-elbys-landing',
    fields: {
      name: 'Captain Elby’s Landing',
      category: 'music-venue',
      description: 'Oysters and music on the deck, where the shrimp boats tie up.',
    },
  },
  'saltgrass-clay': {
    owner: 'imogen',
    fields: { name: 'Saltgrass Clay Studio', category: 'arts-culture', presence: 'multiple' },
  },
};

/**
 * Spread first into each event below, so a field written after it would win. At 18:00 for 3 hours,
 * they end at 21:00.
 */
const AT_TIDEWRACK = { place: 'tidewrack-brewing', at: '18:00', hours: 3 };
/**
 * The slug of the business, which here equals that of its venue. The two can differ:
 * "captain-elbys" has the venue "captain-elbys-landing".
 */
const business = 'tidewrack-brewing';

/** What is no longer on, so many days from now. */
export const EVENTS_OFF: (Listing & { on: number })[] = [
  {
    ...AT_TIDEWRACK,
    key: 'satsuma-sour-release',
    on: -12,
    title: 'Satsuma Sour Release',
    category: 'food-deals',
    text: 'The first keg is tapped at six.',
    more: { business },
  },
  {
    ...AT_TIDEWRACK,
    key: 'homebrew-swap',
    on: 9,
    title: 'Homebrew Swap',
    category: 'community',
    more: { business, status: 'postponed' },
  },
  {
    ...AT_TIDEWRACK,
    key: 'yard-games-open',
    on: 16,
    title: 'Yard Games Open',
    category: 'sports',
    more: { business, status: 'cancelled' },
  },
];
