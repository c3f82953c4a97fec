/*
 * Holds a pair of symbol names for each event category and finds the pair for any string, with the
 * calendar for a category it doesn't know.
 */
import { type EventCategory } from '@/data/events/event';
import { type SymbolNames } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';

/**
 * The record type makes a new category fail to compile until it has its symbols here.
 */
export const CATEGORY_SYMBOLS: Readonly<Record<EventCategory, SymbolNames>> = {
  'live-music': icon('music.note', 'music_note'),
  'food-deals': icon('fork.knife', 'restaurant'),
  nightlife: icon('moon.stars', 'nightlife'),
  'trivia-and-games': icon('puzzlepiece', 'extension'),
  sports: icon('sportscourt', 'sports'),
  'markets-and-festivals': icon('storefront', 'storefront'),
  'arts-and-culture': icon('paintpalette', 'palette'),
  'classes-and-workshops': icon('graduationcap', 'school'),
  'kids-and-family': icon('figure.2.and.child.holdinghands', 'family_restroom'),
  community: icon('person.3', 'groups'),
  other: icon('calendar', 'event'),
};

/**
 * Asks for an own key, because a plain lookup of a word such as "constructor" would find something
 * inherited and never reach the fallback.
 */
export function categorySymbol(category: string): SymbolNames {
  return Object.hasOwn(CATEGORY_SYMBOLS, category)
    ? CATEGORY_SYMBOLS[category as EventCategory]
    : CATEGORY_SYMBOLS.other;
}
