import { type EventCategory } from '@/data/events/event';

import { type SceneName } from '../pictures/scenes';
import { type MEMBERS } from './people';

/** One entry of the invented programme, before it has a day. */
export interface Listing {
  /** Names it for good: its id comes from this. */
  key: string;
  /** In place of that id, where the app itself names the event. */
  id?: string;
  title: string;
  category: EventCategory;
  also?: EventCategory[];
  /** A venue; or a town, when nothing more is known. */
  place: string;
  /** Local time. Without it, the listing gives none. */
  at?: string;
  hours?: number;
  text?: string;
  price?: string;
  deal?: string;
  tickets?: string;
  /** Width over height of its flyer. */
  flyer?: number;
  /** What the flyer shows, where its category alone would miss the point. */
  art?: SceneName;
  /** What only a few listings have, in the words of the table. */
  more?: ListingExtras;
}

interface ListingExtras {
  tonight?: true;
  /** Its flyer's address leads nowhere. */
  lostFlyer?: true;
  /** It has one size of its flyer only, or no known shape. */
  plainFlyer?: true;
  deckPicture?: 'event' | 'performer' | 'organizer' | 'venue';
  business?: string;
  awaitingConfirmation?: true;
  /** A find on social media, by the name of who posted it. */
  postedBy?: string;
  facebook?: true;
  /** Posted by a member. */
  beacon?: { by: keyof typeof MEMBERS; evidence: 'photo' | 'typed'; link?: string };
  communityStart?: { at: string; supporters: number; against?: number };
  status?: 'cancelled' | 'postponed';
  statusMessage?: string;
  /** One that was added after the app was built. */
  newCategory?: string;
  /** Days until tickets go on sale; "over" when there are none any more. */
  sale?: number | 'over';
}

/** Every week, on these days: 0 is Sunday. */
export interface WeeklyListing extends Listing {
  days: number[];
  /** Who plays, in turn: the name is the title. */
  acts?: readonly Act[];
}

/** The name, and what one would say about them. */
export type Act = readonly [name: string, about: string];

export interface SingleListing extends Listing {
  /** Days from now, or the weekday that comes after so many weeks. */
  on: number | { weekday: number; week: number };
  /** Runs over several days. */
  untilDay?: number;
}
