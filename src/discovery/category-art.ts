/*
 * Gives each event category, and the choice of all of them, an icon, a glow colour and a short
 * line of text, as constants built when the module loads.
 */
import { type ImageRequireSource } from 'react-native';

import { type EventCategory } from '@/data/events/event';

export interface CategoryArt {
  /**
   * Holds what `require` returns, not a path. Metro resolves assets while bundling and needs
   * literal strings, so the paths below can't be put together from the category key.
   */
  icon: ImageRequireSource;
  /** "#" and six digits: callers append two digits of alpha. */
  glow: string;
  descriptor: string;
}

/**
 * Kept apart from `CATEGORY_ART`, whose keys are the single categories only.
 */
export const ALL_CATEGORIES_ART: CategoryArt = {
  icon: require('@assets/discovery/category-all.svg'),
  glow: '#7FA6D6',
  descriptor: 'See everything',
};

/**
 * The `Record` type makes the compiler reject a missing or unknown key, so a new `EventCategory`
 * needs its entry here. Six digits matter in `glow`: '#1A98B4' with '80' appended is a valid
 * colour at about half opacity, while a short '#19B' would turn into five digits, which is no
 * colour.
 */
export const CATEGORY_ART: Record<EventCategory, CategoryArt> = {
  'live-music': {
    icon: require('@assets/discovery/category-live-music.svg'),
    glow: '#1A98B4',
    descriptor: 'Concerts & shows',
  },
  'food-deals': {
    icon: require('@assets/discovery/category-food-deals.svg'),
    glow: '#EE522E',
    descriptor: 'Bars, bites & tastings',
  },
  nightlife: {
    icon: require('@assets/discovery/category-nightlife.svg'),
    glow: '#F5A21A',
    descriptor: 'Clubs & late night',
  },
  'trivia-and-games': {
    icon: require('@assets/discovery/category-trivia-and-games.svg'),
    glow: '#4D58D4',
    descriptor: 'Trivia, bingo & games',
  },
  sports: {
    icon: require('@assets/discovery/category-sports.svg'),
    glow: '#F07F1C',
    descriptor: 'Games & tournaments',
  },
  'markets-and-festivals': {
    icon: require('@assets/discovery/category-markets-and-festivals.svg'),
    glow: '#E3364F',
    descriptor: 'Local markets & fairs',
  },
  'arts-and-culture': {
    icon: require('@assets/discovery/category-arts-and-culture.svg'),
    glow: '#8A4ED6',
    descriptor: 'Art, theater & more',
  },
  'classes-and-workshops': {
    icon: require('@assets/discovery/category-classes-and-workshops.svg'),
    glow: '#226FE6',
    descriptor: 'Learn & create',
  },
  'kids-and-family': {
    icon: require('@assets/discovery/category-kids-and-family.svg'),
    glow: '#179A92',
    descriptor: 'Family fun, all ages',
  },
  community: {
    icon: require('@assets/discovery/category-community.svg'),
    glow: '#1C8753',
    descriptor: 'Local causes & meetups',
  },
  other: {
    icon: require('@assets/discovery/category-other.svg'),
    glow: '#6F8199',
    descriptor: 'Even more to explore',
  },
};
