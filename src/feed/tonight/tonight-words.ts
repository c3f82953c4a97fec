/*
 * Holds the wording of the Tonight page: the section headings, the texts for an empty evening and
 * the summary line. Sections and texts are tied to the names in the rules by their types, so a
 * name changed there must be changed here as well. The functions pick a sentence from the facts
 * they are given and keep nothing.
 */
import { type SymbolNames } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import {
  type CategorySelection,
  categorySelectionLabel,
  isAllCategories,
  isNoCategories,
} from '@/discovery/categories';
import { NO_CATEGORIES_WORDS } from '@/discovery/category-words';
import { type TonightEmptyKind, type TonightList } from '@/feed/tonight/tonight-rules';

export interface TonightSection {
  /**
   * Becomes part of the test ids, as in tonight-section-on-now.
   */
  key: string;
  title: string;
  note?: string;
  icon: SymbolNames;
  /**
   * The property of TonightSections whose events stand under this heading.
   */
  list: TonightList;
}

/**
 * The order here is the order on the page.
 */
export const TONIGHT_SECTIONS: readonly TonightSection[] = [
  {
    key: 'on-now',
    title: 'On now',
    icon: icon('dot.radiowaves.left.and.right', 'sensors'),
    list: 'onNow',
  },
  {
    key: 'later-tonight',
    title: 'Later tonight',
    icon: icon('moon.stars', 'nightlight'),
    list: 'laterTonight',
  },
  {
    key: 'tonight-time-not-listed',
    title: 'Tonight, time not listed',
    note: 'Listed for tonight with no start time. Check the event before you go.',
    icon: icon('clock', 'schedule'),
    list: 'tonightTimeNotListed',
  },
  {
    key: 'today-time-not-listed',
    title: 'Today, time not listed',
    note: 'Listed for today with no start time. Check the event before you go.',
    icon: icon('calendar', 'calendar_today'),
    list: 'todayTimeNotListed',
  },
  {
    key: 'earlier-this-evening',
    title: 'Earlier this evening',
    note: 'Listed for earlier this evening, with no end time given.',
    icon: icon('clock.arrow.circlepath', 'history'),
    list: 'earlierThisEvening',
  },
];

/**
 * Each title has to end in a full stop, because tonightSummary cuts off the last character.
 */
export const TONIGHT_EMPTY_TITLES: Record<TonightEmptyKind, string> = {
  'not-yet': 'Nothing is listed for tonight yet.',
  everything: 'That’s everything for tonight.',
  nothing: 'Nothing is listed for tonight.',
};

export function tonightEmptyBody(kind: TonightEmptyKind, selection: CategorySelection): string {
  // Brings its own leading space, so the sentence closes up when it is empty: "Nothing in Live
  // Music for this evening" or "Nothing for this evening".
  const among = isAllCategories(selection) ? '' : ` in ${categorySelectionLabel(selection)}`;
  switch (kind) {
    case 'not-yet':
      return `Nothing${among} for this evening has been published yet. Check back later, or browse the rest of the week.`;
    case 'everything':
      return `Nothing else${among} is listed for the rest of tonight.`;
    case 'nothing':
      return `Nothing${among} for this evening has been published.`;
  }
}

interface TonightFacts {
  needsLocation: boolean;
  failed: boolean;
  selection: CategorySelection;
  empty: TonightEmptyKind | null;
  /** Null while the events load. */
  count: number | null;
}

/**
 * Without a location or after a failure the count may be null too, so both are checked before it.
 */
export function tonightSummary({ needsLocation, failed, selection, empty, count }: TonightFacts) {
  if (needsLocation) return 'No location yet';
  if (failed) return "Couldn't load tonight";
  if (count === null) return 'Looking at tonight…';
  // Stands before the empty kind, since the missing categories and not the hour explain the empty
  // list.
  if (isNoCategories(selection)) return NO_CATEGORIES_WORDS.title;
  // The summary line has no full stop: "Nothing is listed for tonight." loses its last character.
  return empty ? TONIGHT_EMPTY_TITLES[empty].slice(0, -1) : `${count} to choose from tonight`;
}
