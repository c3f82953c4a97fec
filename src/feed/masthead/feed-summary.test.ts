/*
 * Checks which words feedSummary picks and in which order its conditions win. Cases that leave out
 * arguments rely on the defaults: no failure, a known place and nothing ended.
 */
import { type Event } from '@/data/events/event';
import { feedSummary } from '@/feed/masthead/feed-summary';

/**
 * Empty objects will do, because feedSummary reads just the length.
 */
const events = (count: number) => Array.from({ length: count }, () => ({}) as Event);
const text = (line: string) => ({ kind: 'line', text: line });

describe('feedSummary', () => {
  // The first row also has no place and no events, which proves that a failure outranks both.
  it.each([
    [
      'a failed load before anything else',
      feedSummary(null, 0, true, 'none'),
      "Couldn't load events",
    ],
    ['no place', feedSummary(null, 0, false, 'none'), 'No location yet'],
    ['a place being found', feedSummary(null, 0, false, 'finding'), 'Finding what’s on near you…'],
    ['events under way', feedSummary(null, 0), 'Looking for what’s on…'],
    ['an empty day', feedSummary([], 0), 'Nothing on this day — try another'],
    ['a day ahead', feedSummary(events(4), 0), '4 to choose from'],
    ['a day partly over', feedSummary(events(4), 0, false, 'known', 3), '1 to choose from'],
    ['a day all over', feedSummary(events(3), 0, false, 'known', 3), '3 happened today'],
  ])('says %s', (_, summary, line) => expect(summary).toEqual(text(line)));

  // The two counts overlap: 5 - 1 = 4 are left today, and the 2 on now are among them.
  it('counts what is on now apart from what is left today', () => {
    expect(feedSummary(events(5), 2, false, 'known', 1)).toEqual({
      kind: 'live',
      now: '2 happening now',
      today: '4 happening today',
    });
  });
});
