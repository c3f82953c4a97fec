import { type EventCategory } from '@/data/events/event';
import { type SymbolNames } from '@/design/Symbol';

export const CATEGORY_SYMBOLS: Readonly<Record<EventCategory, SymbolNames>> = {
  'live-music': { ios: 'music.note', android: 'music_note', web: 'music_note' },
  'food-deals': { ios: 'fork.knife', android: 'restaurant', web: 'restaurant' },
  nightlife: { ios: 'moon.stars', android: 'nightlife', web: 'nightlife' },
  'trivia-and-games': { ios: 'puzzlepiece', android: 'extension', web: 'extension' },
  sports: { ios: 'sportscourt', android: 'sports', web: 'sports' },
  'markets-and-festivals': { ios: 'storefront', android: 'storefront', web: 'storefront' },
  'arts-and-culture': { ios: 'paintpalette', android: 'palette', web: 'palette' },
  'classes-and-workshops': { ios: 'graduationcap', android: 'school', web: 'school' },
  'kids-and-family': {
    ios: 'figure.2.and.child.holdinghands',
    android: 'family_restroom',
    web: 'family_restroom',
  },
  community: { ios: 'person.3', android: 'groups', web: 'groups' },
  other: { ios: 'calendar', android: 'event', web: 'event' },
};

export function categorySymbol(category: string): SymbolNames {
  return Object.hasOwn(CATEGORY_SYMBOLS, category)
    ? CATEGORY_SYMBOLS[category as EventCategory]
    : CATEGORY_SYMBOLS.other;
}
