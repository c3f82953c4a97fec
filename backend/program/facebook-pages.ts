/*
 * Plans Facebook Pages with their posts, and for each post what a reading of it should yield. A
 * page holds its posts, and a post may hold an announcement, whose missing fields stand for
 * details that the post does not give. Posts are dated back from now and events by an offset from
 * the first reading, so the two have to be combined to see how far ahead a post was written. The
 * pages also cover awkward cases: no posts, an unreadable page, repeated news and lost pictures.
 */
import { type ImportsCatalog } from '@/data/business/imports-records';
import { type EventCategory } from '@/data/events/event';

/** What the service makes of a post. A detail that is left out is missing. */
interface Announcement {
  /**
   * Missing for news that names no event yet: "secret" has a category and nothing else.
   */
  title?: string;
  /** Days from the day on which the Page was first read. */
  on?: number;
  /**
   * Local time on a 24-hour clock, while the words of the post say it their own way: "7 PM" there
   * is "19:00" here.
   */
  at?: string;
  /**
   * Tells an event that has no set time from one whose time is unknown. "records" lasts all day
   * and sets this; "gumbo" sets neither this nor a time.
   */
  untimed?: true;
  /** A venue that the post names. */
  venue?: string;
  /**
   * The one required field, so even the vaguest announcement has it.
   */
  category: EventCategory;
  /** Its details stand in its picture, not in its words. */
  onFlyer?: true;
  /**
   * Marks a post that is only a trial, although its title, day and time are all complete.
   */
  test?: true;
}

/**
 * Words and pictures are both optional: "flyer" and "lost" have pictures only. A list of pictures
 * may name the same one twice, as "shanty" does.
 */
export interface PlannedPost {
  key: string;
  /**
   * Counted back, so larger is older, whereas the day of an event counts forward. "knots" was
   * posted 15 days ago for day -9, so it looked 6 days ahead when written but is over by the first
   * reading.
   */
  daysAgo: number;
  /** "{day}" stands for the day of its announcement. */
  words?: string;
  /** Paths of this backend’s pictures, or whole addresses. */
  pictures?: string[];
  /**
   * The preview of a shared link, which can add what the words leave out: "records" mentions the
   * twelve tables only here.
   */
  link?: { title: string; description: string };
  /**
   * Left out when the post is about no event, as in "thanks" and "menu". Two posts may announce
   * the same one: "supper" and "supper-again" agree on title, day and time.
   */
  announces?: Announcement;
}

/**
 * A page without a venue of its own relies on its posts to name one: the Brass Herons do so in
 * "green". A post can also name another place than the page's, as "away" does.
 */
export interface PlannedPage {
  name: string;
  /**
   * The Page's own wording, free text such as "Musician/band", unlike the fixed event categories
   * of its announcements.
   */
  category: string;
  /** The venue at the Page’s own address. */
  venue?: string;
  about?: string;
  catalog?: ImportsCatalog;
  /**
   * Set on a page that is listed but can't be read; its list of posts is empty.
   */
  unreadable?: true;
  /** Facebook offers it to nobody any more. */
  unlisted?: true;
  /**
   * Newest first, and required, so a page without posts needs an empty list.
   */
  posts: PlannedPost[];
}

// prettier-ignore
export const FACEBOOK_PAGES: Record<string, PlannedPage> = {
  'lantern-and-line': {
    name: 'Lantern & Line',
    category: 'Bar',
    venue: 'lantern-and-line',
    about: 'A harbor bar with a small stage and a long porch.',
    posts: [
      { key: 'shanty', daysAgo: 1, words: 'Sea Shanty Singalong, {day} at 7 PM. Song sheets provided, voices not.', pictures: ['venues/lantern-and-line', 'logos/lantern-and-line', 'venues/lantern-and-line'], announces: { title: 'Sea Shanty Singalong', on: 1, at: '19:00', category: 'live-music' } },
      { key: 'gumbo', daysAgo: 2, words: 'The Porch Gumbo Cook-Off is back on {day}! Bring a pot, a ladle and a thick skin. Last year eleven cooks took part, the judges needed a second round, and we ran out of rice before the band had tuned. This year there is more rice, a prize for the best roux, and a table for those who only came to eat. Sign up at the bar.', announces: { title: 'Porch Gumbo Cook-Off', on: 4, category: 'food-deals' } },
      { key: 'thanks', daysAgo: 4, words: 'Thank you for a wonderful weekend.', pictures: ['lost/weekend', 'http://lantern-and-line.example/weekend.jpg'] },
      { key: 'records', daysAgo: 6, words: 'Record Swap on the porch, all day on {day}.', link: { title: 'Record Swap: how to get a crate', description: 'Tables are free, but there are only twelve.' }, announces: { title: 'Porch Record Swap', on: 6, untimed: true, category: 'markets-and-festivals' } },
      { key: 'flyer', daysAgo: 8, pictures: ['logos/lantern-and-line'], announces: { title: 'Lighthouse Keepers’ Ball', on: 12, at: '20:00', category: 'nightlife', onFlyer: true } },
      { key: 'knots', daysAgo: 15, words: 'Knot-tying night on {day} at 6 PM.', announces: { title: 'Knot-Tying Night', on: -9, at: '18:00', category: 'classes-and-workshops' } },
      { key: 'lost', daysAgo: 21, pictures: ['lost/sunset'] },
    ],
  },
  'brass-herons': {
    name: 'The Brass Herons',
    category: 'Musician/band',
    about: 'Nine horns and a bass drum.',
    catalog: 'development',
    posts: [
      { key: 'green', daysAgo: 2, words: 'Second Line Rehearsal at Breakwater Green, {day}, 5:30 PM.', announces: { title: 'Second Line Rehearsal', on: 3, at: '17:30', venue: 'breakwater-green', category: 'live-music' } },
      { key: 'secret', daysAgo: 5, words: 'Big show coming. Watch this space.', announces: { category: 'live-music' } },
    ],
  },
  'live-oak-social': {
    name: 'Live Oak Social',
    category: 'Restaurant',
    venue: 'live-oak-social',
    posts: [
      { key: 'supper', daysAgo: 1, words: 'Long Table Supper on {day} at 6:30 PM.', pictures: ['venues/live-oak-social'], announces: { title: 'Long Table Supper', on: 19, at: '18:30', category: 'food-deals' } },
      { key: 'supper-again', daysAgo: 1, words: 'A few seats are left at the Long Table Supper, {day}, 6:30 PM.', announces: { title: 'Long Table Supper', on: 19, at: '18:30', category: 'food-deals' } },
      { key: 'cellar', daysAgo: 2, words: 'Cellar Sale on {day}.', announces: { title: 'Cellar Sale', on: 11, category: 'markets-and-festivals' } },
      { key: 'soon', daysAgo: 3, words: 'Something is coming to the garden, at 7 PM.', announces: { at: '19:00', category: 'other' } },
      { key: 'away', daysAgo: 4, words: 'We pour at Old Depot Green on {day} from 4 PM.', announces: { title: 'Wine on the Green', on: 13, at: '16:00', venue: 'old-depot-green', category: 'food-deals' } },
      { key: 'picnic', daysAgo: 5, words: 'Picnic Under the Oaks, {day} at noon.', announces: { title: 'Picnic Under the Oaks', on: 24, at: '12:00', category: 'community' } },
      { key: 'rained', daysAgo: 7, words: 'Garden Cinema on {day} is called off.', announces: { title: 'Garden Cinema', on: 8, at: '20:00', category: 'arts-and-culture' } },
      { key: 'hiring', daysAgo: 9, words: 'We are hiring. Come by on {day}.', announces: { title: 'We Are Hiring', on: 2, category: 'other' } },
      { key: 'private', daysAgo: 11, words: 'Closed for the Ladner wedding on {day} from 3 PM.', announces: { title: 'Ladner Wedding', on: 15, at: '15:00', category: 'other' } },
      { key: 'test', daysAgo: 13, words: 'TEST, please ignore: {day} at 9 AM.', announces: { title: 'Test Event', on: 5, at: '09:00', category: 'other', test: true } },
      { key: 'menu', daysAgo: 16, words: 'The new menu is here.' },
      { key: 'tasting', daysAgo: 22, words: 'Muscadine Tasting on {day} at 5 PM.', announces: { title: 'Muscadine Tasting', on: -14, at: '17:00', category: 'food-deals' } },
    ],
  },
  'captain-elbys': { name: 'Captain Elby’s Landing', category: 'Seafood restaurant', venue: 'captain-elbys-landing', posts: [] },
  'harbor-merchants': { name: 'Harbor Merchants’ Circle', category: 'Community', unreadable: true, posts: [] },
  'oak-cart': { name: 'Live Oak Coffee Cart', category: 'Café', unlisted: true, posts: [] },
};
