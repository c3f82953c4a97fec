/*
 * Pins down the deck's words, picture choice and drawn wave by calling plain functions with fixed
 * inputs. No component is rendered, so a failure points at a rule and not at layout. The tables
 * put cases on both sides of each limit, and changing a limit means changing its pair of rows.
 */
import { type DiscoveryDay } from '@/data/events/day-windows';
import { ALL_CATEGORIES } from '@/discovery/categories';
import { deckArtFit, deckHeadStacked, deckPicture } from '@/feed/deck/deck-rules';
import { deckTitle, feedDeckSubtitle } from '@/feed/deck/deck-words';
import { TITLE_WAVE, titleWaveSegments } from '@/feed/masthead/title-wave';

/**
 * Fills in just the three fields these cases need; the cast hides that the rest of the day is
 * undefined.
 */
const day = (weekdayLabel: string, isToday = false, isTomorrow = false) =>
  ({ weekdayLabel, isToday, isTomorrow }) as DiscoveryDay;

describe('the deck’s words', () => {
  // No selection and a full one share a title; a single category is named, and two are summed up.
  it.each([
    ['high-tides', ALL_CATEGORIES, 'High Tides'],
    ['categories', ALL_CATEGORIES, 'Top picks'],
    ['categories', [], 'Top picks'],
    ['categories', ['food-deals'], 'Top Food & Drink'],
    ['categories', ['food-deals', 'sports'], 'Top picks in your categories'],
  ] as const)('%s with %j is titled %s', (lens, categories, title) =>
    expect(deckTitle(lens, categories)).toBe(title),
  );

  it.each([
    ['high-tides', day('Monday', true), "Today's standout picks"],
    ['high-tides', day('Friday'), "Friday's standout picks"],
    ['going-out', day('Friday'), 'Music, shows, food and drink, nights out · Fri'],
    ['categories', day('Tuesday', false, true), 'Tomorrow'],
  ] as const)('%s says the day', (lens, when, subtitle) =>
    expect(feedDeckSubtitle(lens, when)).toBe(subtitle),
  );
});

describe('the deck’s pictures and head', () => {
  // Both limits belong to 'fill': 1.25 and 2 fill, while 2.01 and an unknown aspect show the
  // picture whole.
  it.each([
    [1.24, 'whole'],
    [1.25, 'fill'],
    [2, 'fill'],
    [2.01, 'whole'],
    [undefined, 'whole'],
  ] as const)('shows an aspect of %s %s', (aspect, fit) => expect(deckArtFit(aspect)).toBe(fit));

  it('falls back from the deck picture to the event’s art', () => {
    const event = { deckImageUrl: 'https://pictures.example/a.png' };
    expect(deckPicture(event, 'venue-logo')).toBe('deck-hero');
    expect(deckPicture(event, 'venue-logo', true)).toBe('venue-logo');
    expect(deckPicture({}, 'generated')).toBe('generated');
  });

  // A width of 0 does not stack, even with an aside of 213.
  it('puts the aside below a title that leaves it no room', () => {
    expect(deckHeadStacked(400, 200)).toBe(false);
    expect(deckHeadStacked(400, 213)).toBe(true);
    expect(deckHeadStacked(0, 213)).toBe(false);
  });

  // At width 41 the usable length is 41 - 3 = 38, which steps of 2 divide into 19 bars. Since
  // slice(1) shifts the index by one, segments[index] is the bar before.
  it('draws the wave without gaps, and none where there is no room', () => {
    expect(titleWaveSegments(TITLE_WAVE.thickness)).toEqual([]);
    const segments = titleWaveSegments(41);
    expect(segments).toHaveLength(19);
    segments.slice(1).forEach(({ left }, index) => {
      const before = segments[index]!;
      expect(left).toBeLessThan(before.left + before.width);
    });
  });
});
